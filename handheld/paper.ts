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

export function showPrint({ kind, payload }: Print) {
  const lines = linesOf(payload);
  return make('article', ...(lines ? lines.map(showLine) : [`${kind} ${JSON.stringify(payload, null, 1)}`]));
}
