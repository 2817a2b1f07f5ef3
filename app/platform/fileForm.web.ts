/** The browser's files are known by an address already. */
export const getFileAddress = (path: string) => path;

/** Form data with the file at `path`, an address that the browser can read, as its one part. */
export async function makeFileForm(path: string, part: { field: string; name: string; type: string }) {
  const content = await (await fetch(path)).blob();
  const form = new FormData();
  form.append(part.field, new File([content], part.name, { type: part.type }));
  return form;
}
