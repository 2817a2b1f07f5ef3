/** The address of a file on the device, which a picture can show. */
export const getFileAddress = (path: string) => (path.startsWith('/') ? `file://${path}` : path);

/** Form data with the file at `path` as its one part. The file is read when the form is sent. */
export async function makeFileForm(path: string, part: { field: string; name: string; type: string }) {
  const form = new FormData();
  // On a device, form data is given the file's address, in a browser the file's content.
  const file: unknown = { uri: getFileAddress(path), name: part.name, type: part.type };
  form.append(part.field, file as Blob);
  return form;
}
