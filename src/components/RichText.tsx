/*
 * Turns a text with markup into native views. `RichText` prepares line breaks and has the text
 * parsed; `Blocks` then walks the tree, and `paragraphs` decides at each level which neighbours
 * share a line. Links and emphasis found around whole blocks are carried down and put back around
 * the text inside. One `open` handler goes along to every link.
 */
import { use } from 'react';
import { StyleSheet, Text, type TextStyle, View } from 'react-native';
import { Dismiss } from '#/components/Overlay';
import { openAppPath } from '#/components/openAppPath';
import { TextPicture } from '#/components/TextPicture';
import { words } from '#/components/tolvText';
import { openAddress } from '#/platform/openAddress';
import { APP, isPage, type Markup, parseMarkup } from '#/store/markup';
import { theme } from '#/utils/theme';

type Props = {
  /** Plain text, text with <b>, <i> and <u>, or HTML. */
  children: string | undefined;
  style?: TextStyle;
};

type Open = (address: string) => unknown;
type Element = Exclude<Markup, string>;

const blocks = new Set(['img', 'p', 'ul', 'ol', 'li', 'h1', 'h2', 'h3']);
const isBlock = (piece: Markup) => typeof piece !== 'string' && blocks.has(piece.tag);
/**
 * True also for an inline element with a block somewhere inside, such as a link around a
 * paragraph.
 */
const hasBlock = (piece: Markup): boolean =>
  typeof piece !== 'string' && (isBlock(piece) || piece.children.some(hasBlock));

const headings: Record<string, TextStyle> = {
  h1: theme.text.title,
  h2: theme.text.heading,
  h3: theme.text.heading,
};

/** Neighbours that flow in one line stand in one paragraph. */
function paragraphs(pieces: Markup[]) {
  const groups: Markup[][] = [];
  for (const piece of pieces) {
    const last = groups.at(-1);
    // A piece with a block stands alone, so looking at the first of a group is enough. Text, bold,
    // paragraph, text become three groups: text with bold, the paragraph, the last text.
    if (hasBlock(piece) || !last || hasBlock(last[0]!)) groups.push([piece]);
    else last.push(piece);
  }
  // Drops groups of nothing but white space, such as line breaks between two tags.
  return groups.filter((group) => group.some((piece) => typeof piece !== 'string' || piece.trim()));
}

type BlocksProps = {
  pieces: Markup[];
  style?: TextStyle;
  open: Open;
  /** Links and emphasis around whole paragraphs. */
  around?: Element[];
};

function Blocks({ pieces, style, open, around = [] }: BlocksProps) {
  // `around` runs from the outermost element to the innermost. Wrapping from the right puts the
  // innermost on first, so a link around bold stays a link around bold.
  const within = (content: Markup[]) =>
    words(
      around.reduceRight((children, element) => [{ ...element, children }], content),
      open,
    );
  return paragraphs(pieces).map((group, i) => {
    const [first] = group;
    if (typeof first === 'string' || !hasBlock(first!)) {
      return (
        <Text key={i} style={[theme.text.body, style]}>
          {within(trimmed(group))}
        </Text>
      );
    }
    // Here the group is exactly one element, as `paragraphs` never joins a block with anything.
    const { tag, href, children } = first as Element;
    if (tag === 'img') return <TextPicture key={i} address={href!} />;
    if (headings[tag]) {
      return (
        <Text key={i} role="heading" style={[headings[tag], style?.color ? { color: style.color } : null]}>
          {within(children)}
        </Text>
      );
    }
    if (tag === 'ul' || tag === 'ol') {
      // Only `li` elements raise the number, so stray content between two items doesn't make the
      // list skip one.
      let count = 0;
      return paragraphs(children).map((item, n) => {
        const content = <Blocks key={`${i}-${n}`} pieces={item} style={style} open={open} around={around} />;
        if (typeof item[0] === 'string' || item[0]!.tag !== 'li') return content;
        count += 1;
        return (
          <View key={`${i}-${n}`} style={styles.item}>
            <Text style={[theme.text.body, style]}>{tag === 'ol' ? `${count}.` : '•'}</Text>
            <View style={styles.itemText}>{content}</View>
          </View>
        );
      });
    }
    // A block's own tag has done its work by now, but a link or emphasis must be remembered for
    // the text further down.
    const inside = isBlock(first!) ? around : [...around, first as Element];
    return <Blocks key={i} pieces={children} style={style} open={open} around={inside} />;
  });
}

/** White space at the ends of a paragraph means nothing in HTML. */
const trimmed = (group: Markup[]) =>
  group.map((piece, i) => {
    if (typeof piece !== 'string') return piece;
    const begun = i ? piece : piece.trimStart();
    // Only the outer ends are cut: " a ", bold, " c " keeps the spaces next to the bold piece.
    return i < group.length - 1 ? begun : begun.trimEnd();
  });

/** A text from outside as native text. Its links open outside the app, or lead to a screen. */
export function RichText({ children, style }: Props) {
  const dismiss = use(Dismiss);
  if (!children) return null;
  // Line breaks count only in plain text. In a page, or beside a `br`, they are mere layout of the
  // source and would double the breaks.
  const lines = isPage(children) || /<br\b/i.test(children) ? children : children.replaceAll('\n', '<br>');
  const open = (address: string) => {
    // Addresses without the app's own prefix leave the dialog open. The others close it first,
    // since the screen would open behind it.
    if (!address.startsWith(APP)) return openAddress(address);
    dismiss?.();
    // After what the caller does once its dialog has closed, such as going back.
    setTimeout(openAppPath, 0, address.slice(APP.length));
  };
  return (
    <View style={styles.text}>
      <Blocks pieces={parseMarkup(lines)} style={style} open={open} />
    </View>
  );
}

const styles = StyleSheet.create({
  text: { gap: theme.space.s },
  item: { flexDirection: 'row', gap: theme.space.s, paddingLeft: theme.space.s },
  itemText: { flex: 1, gap: theme.space.s },
});
