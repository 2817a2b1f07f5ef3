import { File, Paths } from 'expo-file-system';
import * as Print from 'expo-print';

/** Prints the PDF document at the address through the device's print dialog. Rejects when it can't be fetched. */
export async function printPdf(url: string) {
  // Given the address, the library fetches it after it has answered, and ends the app when that fails.
  // The dialog reads the file whenever it likes, so it stays until the next document takes its place.
  const document = new File(Paths.cache, 'document.pdf');
  await File.downloadFileAsync(url, document, { idempotent: true });
  await Print.printAsync({ uri: document.uri });
}
