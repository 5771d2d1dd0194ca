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
  let x = quiet;
  let path = '';
  itfBars(value).forEach((size, i) => {
    if (i % 2 === 0) path += `M${x} 0h${size}v1h-${size}z`;
    x += size;
  });
  const xml = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${x + quiet} 1" preserveAspectRatio="none" shape-rendering="crispEdges"><path d="${path}" fill="#000"/></svg>`;
  return <Svg xml={xml} width={width} height={height} label={`Código de barras ${value}`} />;
}
