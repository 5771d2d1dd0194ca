import { type Answer, isExpired } from '#/services/call';
import type { DialogContent } from '#/utils/dialogContent';
import { strings } from '#/utils/strings';
import { displayForm, fill } from './displayForm';
import type { TextRecord } from './records';
import { type FileName, remoteFiles } from './remoteFiles';
import { refresh } from './store';
import { findText, heldText, inTime } from './texts';

const OK = 'Ok, entendi';

const messageFiles = (Object.keys(remoteFiles) as FileName[]).filter((name) =>
  remoteFiles[name].path.includes('mensagens'),
);

/** The file with the texts of what was asked, by the server and the path. */
const areas: [asked: RegExp, file: FileName][] = [
  [/agendamento/, 'schedulesMessages'],
  [/inscricoes-online/, 'onlineSubscriptionMessages'],
  [/odonto|reconfirmacao|programa/, 'odontoMessages'],
  [/^request/, 'editMessages'],
  [/^ticketOffice/, 'ticketMessages'],
];

/** The text of a server's code: from the file that belongs to what was asked, or whichever holds it. */
async function textOfCode(cod: string, from: string) {
  const own = areas.find(([asked]) => asked.test(from))?.[1] ?? 'general';
  for (const name of [own, ...messageFiles]) {
    const record = await heldText(name, cod);
    if (record) return record;
  }
  // The organisation may have added it since the files came.
  const fresh = await Promise.all(
    [...new Set([own, 'general' as const])].map((name) => inTime(refresh(name))),
  );
  return fresh.map((content) => findText(content, cod)).find((record) => record);
}

/**
 * Only these two servers write messages for members. Those of all others are for technicians, and not shown; nor is what
 * the first one says of a failure of its own, or in the record of its framework.
 */
const saidBy = (from: string, status: number, data: any): { first?: unknown; last?: unknown } => {
  if (from.startsWith('request')) {
    const isFramework = data?.error || data?.path || data?.exception;
    return status < 500 && !isFramework ? { first: data?.message } : {};
  }
  return from.includes('inscricoes-online') ? { last: data?.mensagem } : {};
};

function asDialog(record: TextRecord): DialogContent {
  const { title, messageDescription, botao, botoes } = displayForm(record);
  const button = botoes?.find(({ id }) => id === 'okEntendi') ?? botoes?.find(({ padrao }) => padrao);
  return {
    title: title || strings.commons.warning,
    // No values are known here, so placeholders become empty.
    messageDescription: fill(messageDescription ?? '') || strings.requestError.unavailableService,
    actionButtonText: botao || button?.texto || OK,
  };
}

export type Wording = {
  fallback?: Partial<DialogContent>;
  /** For a change of which nobody can say yet whether it was made. */
  whenUnknown?: Partial<DialogContent>;
};

/** No screen can read anything more, and nothing can be changed. */
export const accessExpired = {
  title: 'Seu acesso expirou',
  messageDescription: 'Para atualizar os seus dados e usar os serviços, entre de novo com a sua senha.',
  actionButtonText: 'Entrar de novo',
  isVital: true,
};

const notKnown = {
  title: 'Ainda não sabemos se deu certo',
  messageDescription:
    'O Tolv ainda não respondeu. Veja se o celular está conectado à internet, espere um minuto e tente de novo: nada é feito duas vezes.',
  actionButtonText: OK,
};

/**
 * What a member reads when a request did not do what it should: the text of the server's code when it is known, or the
 * words of a server that writes for members; otherwise `fallback` over the general text.
 */
export async function explain(
  answer: Answer,
  { fallback, whenUnknown }: Wording = {},
): Promise<DialogContent> {
  if (isExpired(answer)) return accessExpired;
  if (answer.kind === 'noAnswer' && answer.reason === 'unknown') return { ...notKnown, ...whenUnknown };
  const { cod, status = 0, data, from = '' } = answer.kind === 'noAnswer' ? {} : answer;
  const { first, last } = saidBy(from, status, data);
  const record = !first && cod && cod !== 'COD_SUCESSO' ? await textOfCode(cod, from) : undefined;
  if (record) return asDialog(record);
  const said = first || last;
  return {
    title: strings.requestError.title,
    messageDescription: strings.requestError.unavailableService,
    actionButtonText: OK,
    ...fallback,
    ...(typeof said === 'string' && { messageDescription: said }),
  };
}

/** The text of a code of the app's own, for where the server names none. */
export const explainCode = (cod: string) => explain({ kind: 'refused', status: 0, cod });
