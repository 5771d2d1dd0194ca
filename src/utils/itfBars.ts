/** Which two of each digit's five bars are wide. */
const wide = ['00110', '10001', '01001', '11000', '00101', '10100', '01100', '00011', '10010', '01010'];
const WIDE = 3;

/** The widths of bars and gaps in turn, a bar first. The digits come in pairs: one in the bars, one in the gaps. */
export function itfBars(value: string): number[] {
  const digits = value.length % 2 ? `0${value}` : value;
  const widths = [1, 1, 1, 1];
  for (let i = 0; i < digits.length; i += 2) {
    const [bars, gaps] = [wide[Number(digits[i])]!, wide[Number(digits[i + 1])]!];
    for (let n = 0; n < 5; n++) widths.push(bars[n] === '1' ? WIDE : 1, gaps[n] === '1' ? WIDE : 1);
  }
  return [...widths, WIDE, 1, 1];
}
