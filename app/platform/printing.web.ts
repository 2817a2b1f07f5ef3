import { device, recordSent, takeNextPrint } from './handheld.web';

/** As on the device, but the document appears on the printer paper beside the handheld. */
export async function printPdf(url: string, isWanted = () => true) {
  const answer = await fetch(url, { cache: 'no-store' });
  if (!answer.ok) throw new Error(`The document's address answered ${answer.status}`);
  await answer.arrayBuffer();
  if (!isWanted()) return false;
  const outcome = takeNextPrint();
  if (outcome === 'Failure') throw new Error('The print dialog could not be opened');
  // The app never learns whether the printer has printed, so a silent one counts as success.
  if (outcome === 'Silence') return true;
  device.prints.push({ kind: 'PDF', payload: { url } });
  recordSent('printer', 'pdf', { url });
  return true;
}
