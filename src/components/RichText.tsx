import type { ReactNode } from 'react';
import { StyleSheet, Text, type TextStyle, View } from 'react-native';
import { openAddress } from '#/platform/openAddress';
import type { DialogRoute } from '#/utils/dialogContent';
import { fonts } from '#/utils/fonts';
import { escapeHtml, isHtml, type Markup, parseMarkup } from '#/utils/markup';
import { theme } from '#/utils/theme';

type Props = {
  /** Plain text, text with <b>, <i> and <u>, or HTML. */
  children: string | null | undefined;
  style?: TextStyle;
  /** Links from a "%REPLACE_key% " in the text to a screen of the app. */
  routes?: DialogRoute[];
  onRoute?: (route: string) => void;
};

/** How the address of a link to a screen begins. */
const APP = 'app:';

type Open = (address: string) => unknown;

const blocks = new Set(['p', 'ul', 'ol', 'li', 'h1', 'h2', 'h3']);
const isBlock = (piece: Markup) => typeof piece !== 'string' && blocks.has(piece.tag);
const hasBlock = (piece: Markup): boolean =>
  typeof piece !== 'string' && (isBlock(piece) || piece.children.some(hasBlock));

const inline: Record<string, TextStyle> = {
  b: { fontFamily: fonts.MuliBold },
  i: { fontStyle: 'italic' },
  u: { textDecorationLine: 'underline' },
  a: { textDecorationLine: 'underline', color: theme.colors.link },
};

const headings: Record<string, TextStyle> = {
  h1: theme.text.title,
  h2: theme.text.heading,
  h3: theme.text.heading,
};

/** Words that take a press, and the keyboard's focus in a browser. */
const link = (onPress: () => unknown) => ({
  role: 'link' as const,
  tabIndex: 0,
  onPress: () => void onPress(),
});

function words(pieces: Markup[], open: Open): ReactNode {
  return pieces.map((piece, i) => {
    if (typeof piece === 'string') return piece;
    const { tag, href, children } = piece;
    return (
      <Text key={i} style={inline[tag]} {...(href && link(() => open(href)))}>
        {words(children, open)}
      </Text>
    );
  });
}

/** Neighbours that flow in one line stand in one paragraph. */
function paragraphs(pieces: Markup[]) {
  const groups: Markup[][] = [];
  for (const piece of pieces) {
    const last = groups.at(-1);
    if (hasBlock(piece) || !last || hasBlock(last[0]!)) groups.push([piece]);
    else last.push(piece);
  }
  return groups.filter((group) => group.some((piece) => typeof piece !== 'string' || piece.trim()));
}

function Blocks({ pieces, style, open }: { pieces: Markup[]; style?: TextStyle; open: Open }) {
  return paragraphs(pieces).map((group, i) => {
    const [first] = group;
    if (typeof first === 'string' || !hasBlock(first!)) {
      return (
        <Text key={i} style={[theme.text.body, style]}>
          {words(trimmed(group), open)}
        </Text>
      );
    }
    const { tag, children } = first as Exclude<Markup, string>;
    if (headings[tag]) {
      return (
        <Text key={i} role="heading" style={[headings[tag], style?.color ? { color: style.color } : null]}>
          {words(children, open)}
        </Text>
      );
    }
    if (tag === 'ul' || tag === 'ol') {
      const items = children.filter((child) => typeof child !== 'string') as Exclude<Markup, string>[];
      return items.map((item, n) => (
        <View key={`${i}-${n}`} style={styles.item}>
          <Text style={[theme.text.body, style]}>{tag === 'ol' ? `${n + 1}.` : '•'}</Text>
          <View style={styles.itemText}>
            <Blocks pieces={item.children} style={style} open={open} />
          </View>
        </View>
      ));
    }
    return <Blocks key={i} pieces={children} style={style} open={open} />;
  });
}

/** White space at the ends of a paragraph means nothing in HTML. */
function trimmed(group: Markup[]) {
  const first = group[0];
  const last = group.at(-1);
  return group
    .map((piece) => (piece === first && typeof piece === 'string' ? piece.trimStart() : piece))
    .map((piece, i) =>
      i === group.length - 1 && piece === last && typeof piece === 'string' ? piece.trimEnd() : piece,
    );
}

/** "%REPLACE_key% " in a text names an entry of the link table, and becomes a link to a screen. */
const withLinks = (html: string, routes: DialogRoute[]) =>
  html.replace(/%REPLACE_(.+?)%(?=\s|<|$)/g, (_tag, key: string) => {
    const entry = routes.find((route) => route.key === key);
    return entry ? `<a href="${APP}${escapeHtml(entry.route)}">${escapeHtml(entry.text)}</a>` : '';
  });

/** A text from outside as native text. Its links open outside the app, or lead to a screen. */
export function RichText({ children, style, routes, onRoute }: Props) {
  if (!children) return null;
  const html = isHtml(children) ? children : children.replaceAll('&', '&amp;');
  // A page's line ends mean nothing; in a text without paragraphs they are meant.
  const isPage = /<(p|div|ul|ol|table|body|h\d)\b/i.test(html);
  const lines = isPage ? html : html.replaceAll('\n', '<br>');
  const open = (address: string) =>
    address.startsWith(APP) ? onRoute?.(address.slice(APP.length)) : openAddress(address);
  return (
    <View style={styles.text}>
      <Blocks pieces={parseMarkup(routes ? withLinks(lines, routes) : lines)} style={style} open={open} />
    </View>
  );
}

const styles = StyleSheet.create({
  text: { gap: theme.space.s },
  item: { flexDirection: 'row', gap: theme.space.s, paddingLeft: theme.space.s },
  itemText: { flex: 1, gap: theme.space.s },
});
