/*
 * Encodes a value and draws it as a single SVG image, scaled to the size asked for.
 */
import qrcode from 'qrcode-generator';
import { Svg } from '#/platform/svg';
import { colors } from '#/utils/colors';

type Props = {
  value: string | number;
  size: number;
  color?: string;
  backgroundColor?: string;
  label?: string;
};

/** A text as a QR code, with the quiet zone that a reader needs. */
export function QrCode({
  value,
  size,
  color = colors.black,
  backgroundColor = colors.white,
  label = 'Código QR',
}: Props) {
  const quiet = 4;
  // Type 0 lets the library take the smallest code that holds the data; M is the error correction
  // level.
  const code = qrcode(0, 'M');
  code.addData(String(value));
  code.make();
  const count = code.getModuleCount();
  let path = '';
  for (let row = 0; row < count; row++) {
    for (let column = 0; column < count; column++) {
      // One unit square for each dark module, moved in by the quiet zone.
      if (code.isDark(row, column)) path += `M${column + quiet} ${row + quiet}h1v1h-1z`;
    }
  }
  // The margin counts on both sides: 21 modules give a side of 29.
  const side = count + 2 * quiet;
  const xml = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${side} ${side}" shape-rendering="crispEdges"><path d="M0 0h${side}v${side}H0z" fill="${backgroundColor}"/><path d="${path}" fill="${color}"/></svg>`;
  return <Svg xml={xml} width={size} height={size} label={label} />;
}
