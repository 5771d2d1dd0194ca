/** The theatre with numbered seats: ten rows of sixteen. A seat's id is its `codigoCadeiraSvg`. */
const rows = [...'ABCDEFGHIJ'];
const perRow = 16;

export const seats = rows.flatMap((row) =>
  Array.from({ length: perRow }, (_, index) => `${row}${index + 1}`),
);

const place = (seat: string) => {
  const row = rows.indexOf(seat[0]!);
  const number = Number(seat.slice(1));
  return { x: 30 + number * 34 + (number > perRow / 2 ? 34 : 0), y: 110 + row * 38 };
};

export const seatMap = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 680 520" font-family="sans-serif" font-size="12" text-anchor="middle">
<rect x="160" y="24" width="360" height="40" rx="8" fill="#222"/><text x="340" y="49" fill="#FFF" font-size="16">PALCO</text>
${rows.map((row, index) => `<text x="34" y="${115 + index * 38}" fill="#222">${row}</text>`).join('')}
${seats
  .map((seat) => {
    const { x, y } = place(seat);
    return `<circle id="${seat}" cx="${x}" cy="${y}" r="14" fill="#FFF" stroke="#222"/><text x="${x}" y="${y + 4}" pointer-events="none">${seat.slice(1)}</text>`;
  })
  .join('\n')}
</svg>`;

/** The map of each venue, found by the event's `local.id`. */
export const seatMaps = {
  local: [{ id: 1, mapas: [{ descricao: 'Completo', sgvMapa: 'bilheteria/mapas/teatro.svg' }] }],
};
