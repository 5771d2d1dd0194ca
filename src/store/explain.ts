import type { Answer } from '#/services/call';
import type { DialogContent } from '#/utils/dialogContent';
import { strings } from '#/utils/strings';
import { displayForm } from './displayForm';
import type { TextRecord } from './records';
import { type FileName, remoteFiles } from './remoteFiles';
import { refresh } from './store';
import { findText, heldText, inTime } from './texts';

const OK = 'Ok, entendi';

const messageFiles = (Object.keys(remoteFiles) as FileName[]).filter((name) =>
  remoteFiles[name].path.includes('mensagens'),
);

/** The text of a server's code, whichever file holds it. */
async function textOfCode(cod: string) {
  for (const name of messageFiles) {
    const record = await heldText(name, cod);
    if (record) return record;
  }
  return findText(await inTime(refresh('general')), cod);
}

function asDialog(record: TextRecord): DialogContent {
  const { title, messageDescription, botao, botoes, routes } = displayForm(record);
  return {
    title: title || strings.commons.warning,
    // Nobody is there to fill a placeholder here.
    messageDescription:
      messageDescription?.replace(/\$[A-Z][A-Z_]+/g, '') || strings.requestError.unavailableService,
    actionButtonText: botao || botoes?.find(({ padrao }) => padrao)?.texto || OK,
    routes,
  };
}

/**
 * What a member reads when a request did not do what it should: the text of the server's code when it is
 * known, otherwise the reason that the server gives, or `fallback` over the general text.
 */
export async function explain(
  answer: Answer,
  { fallback }: { fallback?: Partial<DialogContent> } = {},
): Promise<DialogContent> {
  const cod = answer.kind === 'noAnswer' ? undefined : answer.data?.cod;
  const record = cod && cod !== 'COD_SUCESSO' ? await textOfCode(cod) : undefined;
  if (record) return asDialog(record);
  // The back ends write it under one name or the other.
  const reason = answer.kind === 'refused' && (answer.data?.mensagem || answer.data?.message);
  return {
    title: strings.requestError.title,
    messageDescription: strings.requestError.unavailableService,
    actionButtonText: OK,
    ...fallback,
    ...(reason && typeof reason === 'string' && { messageDescription: reason }),
  };
}

/** The text of a code of the app's own, for where the server names none. */
export const explainCode = (cod: string) => explain({ kind: 'refused', status: 0, cod, data: { cod } });
