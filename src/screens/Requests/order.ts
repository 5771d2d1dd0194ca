import { withReadableFiles } from '#/screens/Requests/files/fileGroups';
import { openOrder } from '#/screens/Requests/openOrder';
import { type Answer, isLeft, mayBeDone, notKnown, wasNotDone } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import { anyAnswer, changeAnswer, question, reread, useAnswer } from '#/services/query';
import type { CredentialRequest } from '#/services/requestRecords';
import { inTime } from '#/store/texts';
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
export async function readWhole(request: Parameters<typeof credentialRequest.readOrder>[0]) {
  const read = await credentialRequest.readOrder(request);
  if (read.kind !== 'accepted') return read;
  const { pedido } = read.data;
  if (!pedido?.titular) return { kind: 'noAnswer', reason: 'connection' } as const;
  const titular = withReadableFiles(pedido.titular);
  const dependentes = (pedido.dependentes ?? []).map(withReadableFiles);
  return { ...read, data: { ...read.data, pedido: { ...pedido, titular, dependentes } } };
}

/** A server that failed without a word has one among the texts. */
const explained = <T extends Answer>(answer: T): T =>
  answer.kind === 'refused' && !answer.cod ? { ...answer, cod: '500' } : answer;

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
export const usePresentRequest = (refetchOnMount: boolean | 'always' = true) =>
  useAnswer(presentRequest, {}, { staleTime: Number.POSITIVE_INFINITY, refetchOnMount });

/** After a request was begun or sent: the credential tells of it too. */
export const refreshRequest = () => reread(presentRequest, credentialRequest.openOrder);

/** The request takes no more changes: its steps give way to what is to be said. */
export const closeRequest = (open: OpenOrder) => changeAnswer(presentRequest, {}, () => ({ open }));

/** The server's own, and perhaps new each time. */
const volatile = ['idTemp', 'token', 'completo', 'camposEditados'];

/** Whether a server has what it was sent; it may know more. */
function holds(known: any, sent: any): boolean {
  if (Array.isArray(sent)) {
    return (
      Array.isArray(known) && known.length === sent.length && sent.every((one, i) => holds(known[i], one))
    );
  }
  if (sent && typeof sent === 'object') {
    return Object.entries(sent).every(
      ([name, value]) => volatile.includes(name) || holds(known?.[name], value),
    );
  }
  return String(known ?? '') === String(sent ?? '');
}

/** Reads the request again, for every screen that shows it. */
export async function readRequest(id: CredentialRequest['id']) {
  // Only the short record says when it was saved.
  const [read, short] = await Promise.all([readWhole({ path: { id } }), credentialRequest.openOrder()]);
  const open = (short.kind === 'accepted' && short.data) || undefined;
  changeAnswer(presentRequest, {}, (held) =>
    read.kind === 'accepted' ? { open: open ?? read.data, order: read.data } : { ...held, isOld: true },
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

const changedElsewhere: Answer = {
  kind: 'refused',
  status: 409,
  from: 'request',
  data: {
    message:
      'Este pedido mudou em outra página ou em outro aparelho. O que foi salvo lá aparece agora aqui, e o que você preencheu nesta página continua.\n\nConfira e tente de novo.',
  },
};

const peopleOf = ({ pedido: { titular, dependentes } }: CredentialRequest) => ({ titular, dependentes });

/** Whether the request was saved after these screens have read it. A slow answer holds no save up. */
async function isNewer() {
  const held = await anyAnswer(presentRequest);
  const now = await inTime(credentialRequest.openOrder());
  const time = now?.kind === 'accepted' && now.data && now.data.tsAtualizacao;
  return !!time && time !== held?.open?.tsAtualizacao;
}

/**
 * What speaks against a save that would take back what another page or phone has saved. All screens show that from then
 * on.
 */
export async function savedElsewhere() {
  const held = (await anyAnswer(presentRequest))?.order;
  const read = held && (await readWhole({ path: { id: held.id } }));
  if (read?.kind !== 'accepted' || openOrder(read.data).next !== 'fill') return;
  const now = peopleOf(read.data);
  if ([held, unread?.body].some((own) => own && holds(now, peopleOf(own)))) return;
  changeAnswer(presentRequest, {}, () => ({ open: read.data, order: read.data }));
  return changedElsewhere;
}

/**
 * Saves a changed copy of the request and reads it back. Of a save whose answer got lost the request itself tells
 * whether it was made.
 */
export async function saveRequest(changed: CredentialRequest, draft: boolean): Promise<Saved> {
  const { id, pedido } = changed;
  // What came back was final once.
  const body = { ...changed, pedido: { ...pedido, finalizar: pedido.finalizar && !draft } };
  const isAgain = unread?.answer.kind === 'accepted' && unread.draft === draft && holds(unread.body, body);
  const before = isAgain ? unread!.answer : undefined;
  const objection = !before && (await isNewer()) ? await savedElsewhere() : undefined;
  if (objection) return { answer: objection };
  unread = undefined;
  const answer =
    before ?? (await credentialRequest.saveOrder({ path: { id }, query: { rascunho: draft }, body }));
  if (answer.kind === 'refused' && !mayBeDone(answer)) return { answer, closed: await closedRequest() };
  const read = await readRequest(id);
  if (read.kind !== 'accepted') {
    unread = { body, draft, answer };
    if (answer.kind === 'accepted') return { answer: read, isUnread: true };
    return { answer: wasNotDone(answer) || isLeft(answer) ? answer : notKnown };
  }
  // A step of a change of data leads to the next one as soon as the server has it.
  const { passo, ...content } = body.pedido;
  const movesOn = pedido.tipo === 'EDICAO' && !draft;
  const isThere = movesOn !== (read.data.pedido.passo === passo) && holds(read.data.pedido, content);
  const isSaved = answer.kind === 'accepted' || isThere;
  return isSaved ? { answer: read, order: read.data } : { answer };
}
