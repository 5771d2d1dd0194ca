import { received } from '#/utils/received';
import { APP, escapeHtml } from './markup';
import type { TextRecord } from './records';
import { type Content, type FileName, remoteFiles } from './remoteFiles';

/** The parts of a text that are lists, and where their entries hold words. */
const lists: Record<string, string> = { conteudos: 'conteudo', botoes: 'texto', rotas: 'rota' };
const words = ['titulo', 'conteudo', 'botao'];

/** Some texts are a list of paragraphs, each a card. */
const isText = (value: unknown) =>
  typeof value === 'string' || (Array.isArray(value) && value.every((one) => typeof one === 'string'));

/** A part of another kind is left out: the built-in text has it too. */
const readable = (record: unknown) =>
  typeof record === 'object' &&
  Object.fromEntries(
    Object.entries(record as object)
      .filter(([name, value]) => (words.includes(name) ? isText(value) : true))
      .map(([name, value]) => {
        const field = lists[name];
        if (!field) return [name, value];
        const entries = Array.isArray(value) ? value : [];
        return [name, entries.filter((entry) => typeof entry[field] === 'string')];
      }),
  );

/** "%REPLACE_key% " in a text names one of its `rotas`, and becomes a link to a screen. */
function withLinks(record: object) {
  const { rotas } = record as TextRecord;
  if (!rotas?.length) return record;
  const linked = (text: string) =>
    text.replace(/%REPLACE_(.+?)%(?=\s|<|$)/g, (_tag, key: string) => {
      const link = rotas.find(({ chave }) => chave === key);
      return link
        ? `<a href="${APP}${escapeHtml(link.rota)}">${escapeHtml(String(link.texto ?? ''))}</a>`
        : '';
    });
  return JSON.parse(JSON.stringify(record), (_, value) =>
    typeof value === 'string' ? linked(value) : value,
  );
}

/** A file as it came or was stored, so that every reader may rely on its form; nothing when it is not the file. */
export function fileContent<N extends FileName>(name: N, data: any): Content<N> | undefined {
  const { listIn } = remoteFiles[name];
  // A public Wi-Fi may answer with its own log-in page.
  if (!Array.isArray(listIn ? data?.[listIn] : data)) return;
  const content = received(data);
  if (!Array.isArray(content)) return content as Content<N>;
  return content
    .map(readable)
    .filter((one) => !!one)
    .map(withLinks) as Content<N>;
}
