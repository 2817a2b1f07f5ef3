import { File, Paths } from 'expo-file-system';
import * as Print from 'expo-print';
import { expectReturn } from './ownWindow';

/**
 * Fetches the PDF document at the address, and opens the device's print dialog for it if it is still wanted
 * then. Returns whether the dialog was opened: the app never learns whether the worker prints. Rejects when
 * the document can't be fetched or the dialog can't be opened.
 */
export async function printPdf(url: string, isWanted = () => true) {
  // Given the address, the library fetches the file after `printAsync` has resolved. A failure ends the app.
  // The dialog reads the file whenever it likes, so it stays until the next document takes its place.
  const document = new File(Paths.cache, 'document.pdf');
  await File.downloadFileAsync(url, document, { idempotent: true });
  if (!isWanted()) return false;
  expectReturn();
  await Print.printAsync({ uri: document.uri });
  return true;
}
