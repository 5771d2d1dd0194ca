import { openOrder } from '#/screens/Requests/openOrder';
import { type Answer, mayBeDone } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import { changeAnswer, question, refresh, useAnswer } from '#/services/query';
import type { CredentialRequest } from '#/services/requestRecords';
import { on } from '#/utils/events';
import type { OpenOrder } from '#/utils/orderStatus';

type Held = {
  /** How the person's request stands. */
  open?: OpenOrder;
  /** All that it holds, as long as it can be filled in. Never changed here: it is the server's last good answer. */
  order?: CredentialRequest;
  /** The server may have been given more since, and nobody could read it. */
  isOld?: boolean;
};

/** A request as it is stored. An answer without the people in it is none. */
async function readWhole(request: Parameters<typeof credentialRequest.readOrder>[0]) {
  const read = await credentialRequest.readOrder(request);
  if (read.kind !== 'accepted') return read;
  const { pedido } = read.data;
  if (!pedido?.titular) return { kind: 'noAnswer', reason: 'connection' } as const;
  return { ...read, data: { ...read.data, pedido: { ...pedido, dependentes: pedido.dependentes ?? [] } } };
}

/** A server that failed without a word has one among the texts. */
const explained = <T extends Answer>(answer: T): T =>
  answer.kind === 'refused' && !answer.cod ? { ...answer, cod: '500', data: { cod: '500' } } : answer;

/** The person's request, as the server has it. */
export const presentRequest = question('presentRequest', async ({ signal }): Promise<Answer<Held>> => {
  const answer = await credentialRequest.openOrder({ signal });
  if (answer.kind !== 'accepted') return explained(answer);
  const open = answer.data || undefined;
  if (openOrder(open).next !== 'fill') return { ...answer, data: { open } };
  const read = await readWhole({ path: { id: open?.id }, signal });
  return read.kind === 'accepted' ? { ...read, data: { open, order: read.data } } : explained(read);
});

/** What the screens of a request show: read when a flow is entered, and after every save. */
export const usePresentRequest = () => useAnswer(presentRequest, {}, { staleTime: Number.POSITIVE_INFINITY });

/** After a request was begun or sent: the credential tells of it too. */
export const refreshRequest = () => refresh(presentRequest, credentialRequest.openOrder);

/** The request takes no more changes: its steps give way to what is to be said. */
export const closeRequest = (open: OpenOrder) => changeAnswer(presentRequest, {}, () => ({ open }));

/** Whether a server has what it was sent; it may know more. */
function holds(known: any, sent: any): boolean {
  if (Array.isArray(sent)) {
    return (
      Array.isArray(known) && known.length === sent.length && sent.every((one, i) => holds(known[i], one))
    );
  }
  if (sent && typeof sent === 'object') {
    return Object.entries(sent).every(([name, value]) => name === 'idTemp' || holds(known?.[name], value));
  }
  return String(known ?? '') === String(sent ?? '');
}

/** Reads the request again, for every screen that shows it. */
export async function readRequest(id: CredentialRequest['id']) {
  const read = await readWhole({ path: { id } });
  changeAnswer(presentRequest, {}, (held) =>
    read.kind === 'accepted' ? { open: read.data, order: read.data } : { ...held, isOld: true },
  );
  return read;
}

/** The request, if it takes no more changes: it was sent, or has ended, perhaps on another phone. */
export async function closedRequest() {
  const held = await presentRequest();
  return held.kind === 'accepted' && !held.data.order ? held.data.open : undefined;
}

export type Saved = {
  answer: Answer;
  /** As it was read afterwards. */
  order?: CredentialRequest;
  /** The server has it, but it could not be read afterwards. Saving the same again only reads. */
  isUnread?: boolean;
  /** It takes no more changes: it was sent, or has ended, perhaps on another phone. */
  closed?: OpenOrder;
};

/** The last save, as long as nobody could read what came of it. */
let unread: { body: CredentialRequest; draft: boolean; answer: Answer } | undefined;
on('sessionEnded', () => {
  unread = undefined;
});

/**
 * Saves a changed copy of the request and reads it back. Of a save whose answer got lost the request itself tells
 * whether it was made.
 */
export async function saveRequest(changed: CredentialRequest, draft: boolean): Promise<Saved> {
  const { id, pedido } = changed;
  // What came back was final once.
  const body = { ...changed, pedido: { ...pedido, finalizar: pedido.finalizar && !draft } };
  const before = unread?.draft === draft && holds(unread.body, body) ? unread.answer : undefined;
  unread = undefined;
  const answer =
    before ?? (await credentialRequest.saveOrder({ path: { id }, query: { rascunho: draft }, body }));
  if (answer.kind === 'refused' && !mayBeDone(answer)) return { answer, closed: await closedRequest() };
  const read = await readRequest(id);
  if (read.kind !== 'accepted') {
    if (answer.kind !== 'accepted') return { answer };
    unread = { body, draft, answer };
    return { answer: read, isUnread: true };
  }
  // A step of a change of data leads to the next one as soon as the server has it.
  const { passo, ...content } = body.pedido;
  const movesOn = pedido.tipo === 'EDICAO' && !draft;
  const isThere = movesOn !== (read.data.pedido.passo === passo) && holds(read.data.pedido, content);
  const isSaved = answer.kind === 'accepted' || isThere;
  return isSaved ? { answer: read, order: read.data } : { answer };
}
