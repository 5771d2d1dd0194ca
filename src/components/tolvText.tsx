import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { fonts } from '#/utils/fonts';
import { type Markup, parseMarkup } from '#/utils/markup';
import { theme } from '#/utils/theme';

type Props = {
  children?: ReactNode;
  style?: StyleProp<TextStyle>;
  numberOfLines?: number;
  /** A title, for those who listen to the screen. */
  heading?: boolean;
  /** Read out when it appears. */
  live?: boolean;
};

const look: Record<string, TextStyle> = {
  b: { fontFamily: fonts.MuliBold },
  i: { fontStyle: 'italic' },
  u: { textDecorationLine: 'underline' },
};

const draw = (pieces: Markup[]): ReactNode =>
  pieces.map((piece, i) =>
    typeof piece === 'string' ? (
      piece
    ) : (
      <Text key={i} style={look[piece.tag]}>
        {draw(piece.children)}
      </Text>
    ),
  );

/** Every text that is not a field. It may hold <b>, <i> and <u>. */
export function TolvText({ children, style, numberOfLines, heading, live }: Props) {
  const text = [children]
    .flat(9)
    .filter((piece) => typeof piece === 'string' || typeof piece === 'number')
    .join('');
  return (
    <Text
      style={[theme.text.body, style]}
      numberOfLines={numberOfLines}
      role={heading ? 'heading' : undefined}
      accessibilityLiveRegion={live ? 'polite' : undefined}
    >
      {/<\/?[biu]>/i.test(text) ? draw(parseMarkup(text.replaceAll('\n', '<br>'))) : text}
    </Text>
  );
}
