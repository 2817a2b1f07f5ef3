import { make } from './elements';

interface PrintedLine {
  lineType?: string;
  arg1?: string;
  arg2?: string;
  arg3?: boolean;
}

export interface Print {
  kind: string;
  payload: unknown;
}

const withoutMarkup = (text = '') => text.replace(/<[^>]+>/g, '');

function showLine({ lineType, arg1, arg2, arg3 }: PrintedLine) {
  const texts = lineType === 'QR_CODE' ? [`▦ ${arg1}`] : [withoutMarkup(arg1), withoutMarkup(arg2)];
  const line = make('p', ...texts.map((text) => make(arg3 ? 'strong' : 'span', text)));
  return line;
}

/** The lines of a bill, when the print holds them. */
function linesOf(payload: unknown): PrintedLine[] | undefined {
  if (typeof payload !== 'object' || payload === null || !('payloadData' in payload)) return undefined;
  const { payloadData } = payload;
  const lines: unknown = typeof payloadData === 'string' ? JSON.parse(payloadData) : payloadData;
  return Array.isArray(lines) ? lines : undefined;
}

/** The browser's own viewer draws the page; the link opens it at full size. */
function showDocument(url: string) {
  const sheet = document.createElement('object');
  sheet.type = 'application/pdf';
  sheet.data = `${url}#toolbar=0&view=FitH`;
  const link = document.createElement('a');
  link.href = url;
  link.target = '_blank';
  link.append(new URL(url).pathname.split('/').at(-1) ?? url);
  sheet.ariaLabel = link.textContent;
  return make('article', sheet, link);
}

const isDocument = (payload: unknown): payload is { url: string } =>
  typeof payload === 'object' && payload !== null && 'url' in payload && typeof payload.url === 'string';

export function showPrint({ kind, payload }: Print) {
  if (isDocument(payload)) return showDocument(payload.url);
  const lines = linesOf(payload);
  return make('article', ...(lines ? lines.map(showLine) : [`${kind} ${JSON.stringify(payload, null, 1)}`]));
}
