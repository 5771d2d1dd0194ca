import { SvgXml } from 'react-native-svg';

type Props = {
  xml: string;
  width: number | `${number}%`;
  height: number | `${number}%`;
  label?: string;
  /** Fills its place, cut where the shape differs. */
  cover?: boolean;
};

/** Draws an SVG text. Without a label it is decoration. */
export function Svg({ xml, width, height, label, cover }: Props) {
  return (
    <SvgXml
      xml={xml}
      width={width}
      height={height}
      preserveAspectRatio={cover ? 'xMidYMid slice' : undefined}
      accessible={!!label}
      accessibilityLabel={label}
      accessibilityRole={label ? 'image' : undefined}
      importantForAccessibility={label ? 'yes' : 'no-hide-descendants'}
    />
  );
}
