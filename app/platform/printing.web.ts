import { device, recordSent } from './handheld.web';

/** Prints the PDF document at the address: in the browser it shows on the printer's paper. */
export async function printPdf(url: string) {
  device.prints.push({ kind: 'PDF', payload: { url } });
  recordSent('printer', 'pdf', { url });
}
