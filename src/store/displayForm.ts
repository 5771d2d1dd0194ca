import { escapeHtml, isPage } from '#/store/markup';
import type { TextRecord } from './records';

/** A text with the names that dialogs use (`title`, `messageDescription`) beside the organisation's own (`titulo`). */
export type Text = TextRecord & {
  title?: string;
  messageDescription?: string;
  actionButtonText?: string;
};

/** A page keeps its tags: among its paragraphs a line end means nothing. */
export const withLineBreaks = (text: string) => (isPage(text) ? text : text.replace(/<br\s*\/?>/gi, '\n'));

/** Made on a copy: the stored record stays as the organisation wrote it. */
export function displayForm(record: Text): Text {
  const text = Object.fromEntries(
    Object.entries(record).map(([name, value]) => [
      name,
      typeof value === 'string' ? withLineBreaks(value) : value,
    ]),
  ) as Text;
  if (text.titulo !== undefined) text.title = text.titulo;
  const first = text.conteudos?.find(({ id }) => id === 'texto1') ?? text.conteudos?.[0];
  const messages = [text.conteudo, first?.conteudo, text.messageDescription, text.conteudo1];
  const message = messages.find(Boolean) ?? text.conteudo;
  if (typeof message === 'string') text.messageDescription = withLineBreaks(message);
  text.actionButtonText = 'Continuar';
  return text;
}

/**
 * Puts values in place of a text's placeholders: `fill(text, { $NOME_EMPRESA: 'Padaria' })`. Values are
 * taken as they are, also "$&"; with `html` they are escaped, for texts that are drawn as HTML. A placeholder without a
 * value becomes empty.
 */
export function fill(text: string, values: Record<string, string | number | undefined> = {}, html = false) {
  return text.replace(/( ?)(\$[A-Z][A-Z_]*)(?=(,?))/g, (_, blank, name, comma) => {
    const value = String(values[name] ?? '');
    // "a empresa $NOME_EMPRESA, CNPJ …" of a company without a name.
    if (!value && comma) return '';
    return blank + (html ? escapeHtml(value) : value);
  });
}
