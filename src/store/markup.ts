import { decodeEntity } from '#/platform/decodeEntity';

/** A piece of a text from outside: words, or a tag of the short list below with its content. */
export type Markup = string | { tag: string; href?: string; children: Markup[] };

/** The tags that are drawn; the content of any other stands without it. */
const drawn = new Set(['b', 'i', 'u', 'a', 'p', 'ul', 'ol', 'li', 'h1', 'h2', 'h3', 'br', 'img']);
const sameAs: Record<string, string> = {
  strong: 'b',
  em: 'i',
  div: 'p',
  h4: 'h3',
  h5: 'h3',
  h6: 'h3',
  tr: 'p',
};
/** Their content is no text. */
const silent = /<(script|style|head|title|template)\b[\s\S]*?<\/\1\s*>|<!--[\s\S]*?-->|<!doctype[^>]*>/gi;

const decodeEntities = (text: string) => text.replace(/&(#x[\da-f]+|#\d+|\w+);/gi, decodeEntity);

/** How the address of a link to a screen of the app begins. */
export const APP = 'app:';

export const escapeHtml = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;').replaceAll('"', '&quot;');

/** Whether a text has a tag, and not just a "<" or a word that reads like one. */
export const isHtml = (text: string) => /<\/?[a-z][a-z0-9]*(\s[^<>]*)?\/?>/i.test(text);

/** Whether a text is laid out in paragraphs, so that its line ends mean nothing. */
export const isPage = (text: string) => /<(p|div|ul|ol|table|body|h\d)\b/i.test(text);

/** An address as it stands in a text, without the quotes and backslashes that some texts leave around it. */
const addressIn = (attributes: string) => {
  const found = /\b(?:href|src)\s*=\s*(\\?"[^"]*"|\\?'[^']*'|[^\s>]+)/i.exec(attributes)?.[1];
  return found && decodeEntities(found.replace(/^[\\"']+|[\\"']+$|\\(?=\/)/g, '')).trim();
};

/** Reads HTML of any quality: a tag that nobody closes ends with the text. */
export function parseMarkup(html: string): Markup[] {
  const root: Markup[] = [];
  const open: { tag: string; children: Markup[] }[] = [{ tag: '', children: root }];
  const add = (piece: Markup) => open.at(-1)!.children.push(piece);

  const text = html
    .replace(silent, '')
    .replace(/(<br\b[^<>]*>)\s+/gi, '$1')
    // A link is its words, without the blanks around them.
    .replace(/(<a\b[^<>]*>)\s+/gi, ' $1')
    .replace(/\s+(<\/a\s*>)?/gi, (blanks, end) => (end ? '</a> ' : blanks));
  for (const part of text.split(/(<\/?[a-z][^<>]*>)/i)) {
    const found = /^<(\/?)([a-z][a-z0-9]*)([^<>]*)>$/i.exec(part);
    if (!found) {
      if (part) add(decodeEntities(part.replace(/[ \t\n\r\f]+/g, ' ')));
      continue;
    }
    const [, closing, name, attributes] = found as unknown as [string, string, string, string];
    const lower = name.toLowerCase();
    const tag = sameAs[lower] ?? lower;
    // The cells of a table's line are told apart.
    if (closing && /^t[dh]$/.test(tag)) add(' ');
    if (!drawn.has(tag)) continue;
    if (tag === 'br') {
      add('\n');
    } else if (tag === 'img') {
      const href = addressIn(attributes);
      if (href && /^https:/i.test(href)) add({ tag, href, children: [] });
    } else if (closing) {
      const depth = open.findLastIndex((element) => element.tag === tag);
      if (depth > 0) open.length = depth;
    } else {
      if (tag === 'li') {
        // An item that nobody closed ends where the next one of its list begins.
        const last = open.findLastIndex((element) => ['li', 'ul', 'ol'].includes(element.tag));
        if (open[last]?.tag === 'li') open.length = last;
      }
      const element = { tag, href: tag === 'a' ? addressIn(attributes) : undefined, children: [] };
      add(element);
      open.push(element);
    }
  }
  return root;
}

/** The words of an HTML text without its tags; `lineEnd` stands where a line ended. */
export const plainText = (html = '', lineEnd = ' ') =>
  decodeEntities(
    html
      .replace(silent, '')
      .replace(/\s+/g, ' ')
      .replace(/ ?<br\b[^<>]*> ?/gi, lineEnd)
      .replace(/<\/?(p|div|li|ul|ol|h\d|t[dhr])\b[^<>]*>/gi, ' ')
      .replace(/<\/?[a-z][^<>]*>/gi, ''),
  )
    .replace(/\s+/g, ' ')
    .trim();

/** The same, to stand within a sentence. */
export const inOneLine = (html?: string) => plainText(html, ', ');
