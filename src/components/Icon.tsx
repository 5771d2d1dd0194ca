import { icons } from '#/assets/icons';
import { Svg } from '#/platform/svg';
import { colors } from '#/utils/colors';

export type IconName = keyof typeof icons;

/** A line drawing of the app's one family. Without a label it is decoration. */
export function Icon({
  name,
  size = 24,
  color = colors.black,
  label,
}: {
  name: IconName;
  size?: number;
  color?: string;
  label?: string;
}) {
  const xml = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" fill="none" stroke="${color}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round">${icons[name]}</svg>`;
  return <Svg xml={xml} width={size} height={size} label={label} />;
}
