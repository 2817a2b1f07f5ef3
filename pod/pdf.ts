/** A PDF document of typewritten lines on A5 pages. */

const PAGE = { width: 420, height: 595, margin: 30 };
const FONT_SIZE = 11;
const LEADING = 16;
const LINES_A_PAGE = Math.floor((PAGE.height - 2 * PAGE.margin) / LEADING);

/** How many characters fit on a line. */
export const LINE_LENGTH = 54;

/** The built-in typeface is only relied on for ASCII. */
const literal = (line: string) => `(${line.replace(/[^ -~]/g, '?').replace(/[()\\]/g, '\\$&')})`;

function pageContent(lines: string[]) {
  const start = `BT /F1 ${FONT_SIZE} Tf ${LEADING} TL ${PAGE.margin} ${PAGE.height - PAGE.margin} Td`;
  const content = [start, ...lines.map((line) => `${literal(line)} '`), 'ET'].join('\n');
  return `<< /Length ${content.length} >>\nstream\n${content}\nendstream`;
}

export function writePdf(lines: string[]): Buffer {
  const pages = Array.from({ length: Math.ceil(lines.length / LINES_A_PAGE) }, (_, index) => ({
    // Three objects come before the first page, and each page takes two.
    id: 4 + 2 * index,
    lines: lines.slice(index * LINES_A_PAGE, (index + 1) * LINES_A_PAGE),
  }));
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map(({ id }) => `${id} 0 R`).join(' ')}] >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Courier-Bold /Encoding /WinAnsiEncoding >>',
    ...pages.flatMap((page) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${PAGE.width} ${PAGE.height}] /Resources << /Font << /F1 3 0 R >> >> /Contents ${page.id + 1} 0 R >>`,
      pageContent(page.lines),
    ]),
  ];
  let file = '%PDF-1.4\n';
  let places = '0000000000 65535 f \n';
  for (const [index, object] of objects.entries()) {
    places += `${String(file.length).padStart(10, '0')} 00000 n \n`;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
  }
  const size = objects.length + 1;
  return Buffer.from(
    `${file}xref\n0 ${size}\n${places}trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`,
  );
}
