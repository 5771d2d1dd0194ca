/** A file name that every system takes: plain letters, digits and blanks, ending in ".pdf". */
export function pdfName(title: string | undefined, otherwise: string) {
  const plain = (title ?? '')
    .normalize('NFD')
    .replace(/[^A-Za-z0-9_\s]/g, '')
    .replace(/\s+/g, ' ')
    .trim();
  return `${plain || otherwise}.pdf`;
}
