import { icons } from '#/assets/icons';
import { Svg } from '#/platform/svg';
import { colors } from '#/utils/colors';

export type IconName = keyof typeof icons;

type Props = { name: IconName; size?: number; color?: string };

/** A line drawing of the app's one family. What it means is told by the words beside it. */
export function Icon({ name, size = 24, color = colors.black }: Props) {
  const xml = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" fill="none" stroke="${color}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round">${icons[name]}</svg>`;
  return <Svg xml={xml} width={size} height={size} />;
}
