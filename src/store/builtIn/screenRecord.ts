import type { TextRecord } from '../records.ts';

/** A screen's words with its texts and buttons in lists, as the organisation's newer files have them. */
export const screen = (
  cod: string,
  titulo: string,
  texts: Record<string, string>,
  buttons: Record<string, string> = {},
): TextRecord => ({
  cod,
  titulo,
  conteudos: Object.entries(texts).map(([id, conteudo]) => ({ id, conteudo })),
  botoes: Object.entries(buttons).map(([id, texto], index) => ({ id, texto, padrao: index === 0 })),
});
