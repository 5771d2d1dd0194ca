/*
 * Writes a small PDF by hand: each page has a bold title, lines of text and a QR code.
 * `pageContent` makes the drawing commands of one page, and `pdfOf` wraps them in numbered
 * objects, the table of their offsets and the trailer. Lengths and offsets count characters as
 * bytes, so the text must stay within Latin-1.
 */
import qrcode from 'qrcode-generator';

export type Page = { title: string; lines: string[]; code: string };

const WIDTH = 320;
const HEIGHT = 440;
const MARGIN = 24;
const QR = 216;

/** Text of a PDF in its own encoding, which holds every Portuguese letter. */
const escaped = (text: string) => text.replace(/[\\()]/g, '\\$&');

function pageContent({ title, lines, code }: Page) {
  const qr = qrcode(0, 'M');
  qr.addData(code);
  qr.make();
  const count = qr.getModuleCount();
  const size = QR / count;
  const left = (WIDTH - QR) / 2;
  // PDF measures upwards from the bottom left, so row 0 of the code hangs from 240 and later rows
  // are subtracted.
  const top = MARGIN + QR;
  let squares = '';
  for (let row = 0; row < count; row++) {
    for (let column = 0; column < count; column++) {
      if (!qr.isDark(row, column)) continue;
      const place = [left + column * size, top - (row + 1) * size, size, size];
      squares += `${place.map((value) => value.toFixed(2)).join(' ')} re\n`;
    }
  }
  const text = lines.map((line) => `(${escaped(line)}) Tj T*`).join('\n');
  return `BT /F2 12 Tf ${MARGIN} ${HEIGHT - 40} Td (${escaped(title)}) Tj
/F1 12 Tf 18 TL 0 -24 Td
${text}
ET
${squares}f`;
}

/** A PDF with a page for each ticket or slip, as the bytes of a Latin-1 text. */
export function pdfOf(pages: Page[]): Uint8Array<ArrayBuffer> {
  // Objects 1 to 4 are the catalog, the page tree and two fonts. Page `i` is then object 5 + 2i
  // and its content the next: the second page is 7, with content 8.
  const first = 5;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, i) => `${first + 2 * i} 0 R`).join(' ')}] >>`,
    ...['Helvetica', 'Helvetica-Bold'].map(
      (name) => `<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`,
    ),
    ...pages.flatMap((page, i) => {
      const content = pageContent(page);
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${WIDTH} ${HEIGHT}] /Resources << /Font << /F1 3 0 R /F2 4 0 R >> >> /Contents ${first + 2 * i + 1} 0 R >>`,
        `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
      ];
    }),
  ];
  let file = '%PDF-1.4\n';
  const places = objects.map((object, i) => {
    const place = file.length;
    file += `${i + 1} 0 obj\n${object}\nendobj\n`;
    return place;
  });
  const index = file.length;
  // Each entry has to be exactly 20 bytes, hence the padding and the space before the line break.
  const rows = places.map((place) => `${String(place).padStart(10, '0')} 00000 n \n`).join('');
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${rows}trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${index}\n%%EOF`;
  return Uint8Array.from(file, (character) => character.charCodeAt(0) & 255);
}
