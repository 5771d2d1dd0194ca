/*
 * Writes a small PDF by hand, with one page of text lines and a QR code for each ticket.
 * pageContent draws a page; ticketsPdf numbers the objects, joins them and notes where each begins
 * for the table at the end. Lengths and offsets are counted in characters, which holds because
 * each character becomes one byte.
 */
import qrcode from 'qrcode-generator';

export type Page = { lines: string[]; code: string };

/** Text of a PDF in its own encoding, which holds every Portuguese letter. */
const escaped = (text: string) => text.replace(/[\\()]/g, '\\$&');

function pageContent({ lines, code }: Page) {
  const qr = qrcode(0, 'M');
  qr.addData(code);
  qr.make();
  const count = qr.getModuleCount();
  // The code is 200 units wide however many modules it has: 25 modules are 8 units each.
  const size = 200 / count;
  let squares = '';
  for (let row = 0; row < count; row++) {
    for (let column = 0; column < count; column++) {
      if (!qr.isDark(row, column)) continue;
      // PDF heights grow upwards, so later rows lie lower.
      squares += `${(60 + column * size).toFixed(2)} ${(460 - row * size).toFixed(2)} ${size.toFixed(2)} ${size.toFixed(2)} re\n`;
    }
  }
  const text = lines.map((line) => `(${escaped(line)}) Tj T*`).join('\n');
  return `BT /F1 14 Tf 20 TL 40 560 Td\n${text}\nET\n${squares}f`;
}

/** A PDF with a page for each ticket, as the bytes of a Latin-1 text. */
export function ticketsPdf(pages: Page[]): Uint8Array<ArrayBuffer> {
  // Objects 1 to 3 are the catalog, the page list and the font. Page i is object 4 + 2i and its
  // content the one after.
  const first = 4;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, i) => `${first + 2 * i} 0 R`).join(' ')}] >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
    ...pages.flatMap((page, i) => {
      const content = pageContent(page);
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 320 600] /Resources << /Font << /F1 3 0 R >> >> /Contents ${first + 2 * i + 1} 0 R >>`,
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
  const rows = places.map((place) => `${String(place).padStart(10, '0')} 00000 n \n`).join('');
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${rows}trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${index}\n%%EOF`;
  return Uint8Array.from(file, (character) => character.charCodeAt(0) & 255);
}
