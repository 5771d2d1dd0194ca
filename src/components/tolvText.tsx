import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { isHtml, type Markup, parseMarkup } from '#/store/markup';
import { fonts } from '#/utils/fonts';
import { theme } from '#/utils/theme';

type Piece = string | number | boolean | null | undefined | Piece[];

type Props = {
  children?: Piece;
  style?: StyleProp<TextStyle>;
  numberOfLines?: number;
  /** A title, for those who listen to the screen. */
  heading?: boolean;
  /** Read out when it appears. */
  live?: boolean;
};

const inline: Record<string, TextStyle> = {
  b: { fontFamily: fonts.MuliBold },
  i: { fontStyle: 'italic' },
  u: { textDecorationLine: 'underline' },
};

/** Words that take a press, and the keyboard's focus in a browser. */
const link = (onPress: () => unknown) => ({
  role: 'link' as const,
  tabIndex: 0 as const,
  style: styles.link,
  onPress: () => void onPress(),
});

/** Pieces that flow in one line. Without `open` a link is no more than its words. */
export const words = (pieces: Markup[], open?: (address: string) => unknown): ReactNode =>
  pieces.map((piece, i) => {
    if (typeof piece === 'string') return piece;
    const { tag, href, children } = piece;
    return (
      <Text key={i} style={inline[tag]} {...(open && href && link(() => open(href)))}>
        {words(children, open)}
      </Text>
    );
  });

/** Every text that is not a field. It may hold <b>, <i> and <u>. */
export function TolvText({ children, style, numberOfLines, heading, live }: Props) {
  const text = [children]
    .flat(9)
    .filter((piece) => typeof piece === 'string' || typeof piece === 'number')
    .join('')
    // An amount stays in one line.
    .replaceAll('R$ ', 'R$\u00A0');
  return (
    <Text
      style={[theme.text.body, style]}
      numberOfLines={numberOfLines}
      role={heading ? 'heading' : undefined}
      accessibilityLiveRegion={live ? 'polite' : undefined}
    >
      {isHtml(text) ? words(parseMarkup(text.replaceAll('\n', '<br>'))) : text}
    </Text>
  );
}

const styles = StyleSheet.create({
  link: { textDecorationLine: 'underline', fontFamily: fonts.MuliBold },
});
