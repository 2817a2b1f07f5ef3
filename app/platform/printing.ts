import { File, Paths } from 'expo-file-system';
import * as Print from 'expo-print';
import { expectReturn } from './ownWindow';

/**
 * Prints the PDF document at the address through the device's print dialog, if it is still wanted once it has been
 * fetched, and tells whether it did. Rejects when it can't be fetched.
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
