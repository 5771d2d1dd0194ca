import { Svg } from '#/platform/svg';
import { itfBars } from '#/utils/itfBars';

/** A number as an Interleaved 2 of 5 barcode, with the quiet zones that a reader needs. */
export function Barcode({
  value,
  width = 280,
  height = 72,
}: {
  value: string;
  width?: number;
  height?: number;
}) {
  const quiet = 10;
  const bars = itfBars(value);
  const length = bars.reduce((sum, size) => sum + size, 2 * quiet);
  // In the proportions of its place: a phone does not stretch a drawing.
  const tall = (length * height) / width;
  let x = quiet;
  let path = '';
  bars.forEach((size, i) => {
    if (i % 2 === 0) path += `M${x} 0h${size}v${tall}h-${size}z`;
    x += size;
  });
  const xml = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${length} ${tall}" shape-rendering="crispEdges"><path d="${path}" fill="#000"/></svg>`;
  return <Svg xml={xml} width={width} height={height} label={`Código de barras ${value}`} />;
}
