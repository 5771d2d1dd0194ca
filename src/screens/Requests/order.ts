import { withReadableFiles } from '#/screens/Requests/files/fileGroups';
import { wayOf } from '#/screens/Requests/wayOf';
import { type Answer, isLeft, mayBeDone, notKnown, wasNotDone } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import { changeAnswer, heldAnswer, question, reread, useAnswer } from '#/services/query';
import type { CredentialRequest } from '#/services/requestRecords';
import { inTime } from '#/store/texts';
import type { OpenOrder } from '#/utils/orderStatus';

type Held = {
  /** How the person's request stands. */
  open?: OpenOrder;
  /** All that it holds, as long as it can be filled in. Never changed here: it is the server's last good answer. */
  order?: CredentialRequest;
  /** What was sent last, as long as nobody could read it back. Only the page that has sent it may correct it. */
  unread?: { by?: string; sent?: CredentialRequest };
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
  if (wayOf(open).next !== 'fill') return { ...answer, data: { open } };
  const read = await readWhole({ path: { id: open?.id }, signal });
  return read.kind === 'accepted' ? { ...read, data: { open, order: read.data } } : explained(read);
});

/** What the screens of a request show: read when a flow is entered, and after every save. */
export const usePresentRequest = (refetchOnMount: boolean | 'always' = true) =>
  useAnswer(presentRequest, {}, { staleTime: Number.POSITIVE_INFINITY, refetchOnMount });

/** After a request was begun or sent: the credential tells of it too. */
export const refreshRequest = () => reread(presentRequest, credentialRequest.openOrder);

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
export async function readRequest(id: CredentialRequest['id'], unread: Held['unread'] = {}) {
  // Only the short record says when it was saved.
  const [read, short] = await Promise.all([readWhole({ path: { id } }), credentialRequest.openOrder()]);
  const open = (short.kind === 'accepted' && short.data) || undefined;
  changeAnswer(presentRequest, {}, (held) =>
    read.kind === 'accepted' ? { open: open ?? read.data, order: read.data } : { ...held, unread },
  );
  return read;
}

/**
 * An answer to a page of the request. Once that was sent or has ended, perhaps on another phone, the page gives way to
 * what is to be said of it, and nobody waits for a refusal any more.
 */
export async function unlessClosed(answer: Answer): Promise<Answer> {
  if (answer.kind !== 'refused' || mayBeDone(answer)) return answer;
  const now = await presentRequest();
  if (now.kind !== 'accepted' || now.data.order || !now.data.open) return answer;
  changeAnswer(presentRequest, {}, () => now.data);
  return { kind: 'noAnswer', reason: 'cancelled' };
}

export type Saved = {
  answer: Answer;
  /** As it was read afterwards. */
  order?: CredentialRequest;
  /** The server has it, but it could not be read afterwards. */
  isUnread?: boolean;
};

export const changedElsewhere: Answer = {
  kind: 'refused',
  status: 409,
  from: 'request',
  data: {
    message:
      'Este pedido foi salvo depois que esta página abriu, talvez em outro aparelho. O que foi salvo aparece agora aqui, e o que você preencheu nesta página continua.\n\nConfira e tente de novo.',
  },
};

const peopleOf = ({ pedido: { titular, dependentes } }: CredentialRequest) => ({ titular, dependentes });

/** Whether the request was saved after these screens have read it. A slow answer holds no save up. */
async function isNewer() {
  const held = heldAnswer(presentRequest);
  if (held?.unread) return true;
  const now = await inTime(credentialRequest.openOrder());
  const time = now?.kind === 'accepted' && now.data && now.data.tsAtualizacao;
  return !!time && time !== held?.open?.tsAtualizacao;
}

/**
 * The request, if these screens don't know it as it is: a save would take back what another page or phone has saved. From
 * then on all of them show it. Where nobody can say, it is the failure.
 */
export async function savedElsewhere() {
  const order = heldAnswer(presentRequest)?.order;
  const read = order && (await readWhole({ path: { id: order.id } }));
  if (read?.kind !== 'accepted') return read;
  if (wayOf(read.data).next !== 'fill') return;
  if (holds(peopleOf(read.data), peopleOf(order!))) return;
  changeAnswer(presentRequest, {}, () => ({ open: read.data, order: read.data }));
  return read;
}

/**
 * Saves a changed copy of the request, for a page by its key, and reads it back. Of a save whose answer got lost the
 * request itself tells whether it was made.
 */
export async function saveRequest(changed: CredentialRequest, draft: boolean, page?: string): Promise<Saved> {
  const { id, cnpj } = changed;
  // What came back was final once.
  const { passo, ...pedido } = { ...changed.pedido, finalizar: false };
  // A step of a change of data leads to the next one as soon as the server has it.
  const isThere = (now: CredentialRequest) =>
    (draft || (pedido.tipo === 'EDICAO') !== (now.pedido.passo === passo)) && holds(now, { cnpj, pedido });
  const { by, sent } = heldAnswer(presentRequest)?.unread ?? {};
  const newer = (await isNewer()) ? await savedElsewhere() : undefined;
  if (newer && newer.kind !== 'accepted') return { answer: newer };
  if (newer && isThere(newer.data)) return { answer: newer, order: newer.data };
  const isOwn = newer && by && by === page && holds(peopleOf(newer.data), peopleOf(sent!));
  if (newer && !isOwn) return { answer: changedElsewhere };
  const body = { ...changed, pedido: { ...pedido, passo } };
  const answer = await credentialRequest.saveOrder({ path: { id }, query: { rascunho: draft }, body });
  if (answer.kind === 'refused' && !mayBeDone(answer)) return { answer: await unlessClosed(answer) };
  const read = await readRequest(id, { by: page, sent: body });
  if (read.kind !== 'accepted') {
    if (answer.kind === 'accepted') return { answer: read, isUnread: true };
    return { answer: wasNotDone(answer) || isLeft(answer) ? answer : notKnown };
  }
  const isSaved = answer.kind === 'accepted' || isThere(read.data);
  return isSaved ? { answer: read, order: read.data } : { answer };
}
