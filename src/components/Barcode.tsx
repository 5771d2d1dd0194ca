import { PixelRatio } from 'react-native';
import { Svg } from '#/platform/svg';
import { itfBars } from '#/utils/itfBars';

/** What a reader needs blank on either side, in widths of a narrow bar. */
const QUIET = 10;

type Props = { value: string; width?: number; height?: number };

/** A number as an Interleaved 2 of 5 barcode, as wide as its place with the quiet zones. */
export function Barcode({ value, width = 280, height = 72 }: Props) {
  const bars = itfBars(value);
  const length = bars.reduce((sum, size) => sum + size, 0);
  // In whole pixels of the screen, so that bars of one width are drawn equally wide.
  const across = PixelRatio.getPixelSizeForLayoutSize(width);
  const down = PixelRatio.getPixelSizeForLayoutSize(height);
  const narrow = Math.max(1, Math.floor(across / (length + 2 * QUIET)));
  let x = Math.floor((across - length * narrow) / 2);
  let path = '';
  bars.forEach((size, i) => {
    if (i % 2 === 0) path += `M${x} 0h${size * narrow}v${down}h-${size * narrow}z`;
    x += size * narrow;
  });
  const xml = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${across} ${down}" shape-rendering="crispEdges"><path d="${path}" fill="#000"/></svg>`;
  return <Svg xml={xml} width={width} height={height} label={`Código de barras ${value}`} />;
}
