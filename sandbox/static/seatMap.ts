/** The theatre with numbered seats: ten rows of sixteen. A seat's id is its `codigoCadeiraSvg`. */
const rows = [...'ABCDEFGHIJ'];
const perRow = 16;
const numbers = Array.from({ length: perRow }, (_, i) => i + 1);

export const seats = rows.flatMap((row) => numbers.map((number) => `${row}-${number}`));

/** A seat's first child is its area. It is drawn as taken until somebody colours it. */
const seat = (row: string, number: number, y: number) => {
  const x = 30 + number * 34 + (number > perRow / 2 ? 34 : 0);
  return `<g id="${row}-${number}"><circle cx="${x}" cy="${y}" r="14" fill="#979797" stroke="#222"/><text x="${x}" y="${y + 4}" pointer-events="none">${number}</text></g>`;
};

const line = (row: string, index: number) => {
  const y = 110 + index * 38;
  return `<g id="fileira-${row}"><text x="34" y="${y + 5}" fill="#222">${row}</text></g>
${numbers.map((number) => seat(row, number, y)).join('')}`;
};

export const seatMap = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 680 520" font-family="sans-serif" font-size="12" text-anchor="middle">
<rect x="160" y="24" width="360" height="40" rx="8" fill="#222"/><text x="340" y="49" fill="#FFF" font-size="16">PALCO</text>
${rows.map(line).join('\n')}
</svg>`;
