import { SvgXml } from 'react-native-svg';

type Props = { xml: string; width: number | `${number}%`; height: number | `${number}%`; label?: string };

/** Draws an SVG text. Without a label it is decoration. */
export function Svg({ xml, width, height, label }: Props) {
  return (
    <SvgXml
      xml={xml}
      width={width}
      height={height}
      accessible={!!label}
      accessibilityLabel={label}
      accessibilityRole={label ? 'image' : undefined}
      importantForAccessibility={label ? 'yes' : 'no-hide-descendants'}
    />
  );
}
