import { type BadgeName, badges } from '#/assets/badges';
import { Svg } from '#/platform/svg';

type Props = {
  name: BadgeName;
  /** What it means, in words; without them it is decoration. */
  label?: string;
};

/** About how wide a bold letter stands at size 15. */
const widthOf = (letter: string) => (letter === 'I' ? 4 : /\d/.test(letter) ? 8 : 10.5);

export function Badge({ name, label }: Props) {
  const { text, color, ink = '#FFFFFF' } = { ink: undefined, ...badges[name] };
  const width = text.length < 3 ? 28 : [...text].reduce((sum, letter) => sum + widthOf(letter), 14);
  const xml = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} 28"><rect width="${width}" height="28" rx="5" fill="${color}"/><text x="${width / 2}" y="19.5" font-family="sans-serif" font-weight="bold" font-size="15" text-anchor="middle" fill="${ink}">${text}</text></svg>`;
  return <Svg xml={xml} width={width} height={28} label={label} />;
}
