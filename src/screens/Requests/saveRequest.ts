import { presentRequest, readBack, readWhole, unlessClosed } from '#/screens/Requests/presentRequest';
import { wayOf } from '#/screens/Requests/wayOf';
import { type Answer, isLeft, mayBeDone, notKnown, wasNotDone } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import { changeAnswer, heldAnswer } from '#/services/query';
import type { CredentialRequest } from '#/services/requestRecords';
import { inTime } from '#/store/texts';

/** The server sets these itself, perhaps anew each time. */
const volatile = ['idTemp', 'token', 'completo', 'camposEditados'];

/** Whether the server has what it was sent. It may hold more than that. */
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

/** What became of a save. */
export type Saved = {
  answer: Answer;
  /** As it was read back. */
  order?: CredentialRequest;
  /** The server has it, but it could not be read back. */
  isUnread?: boolean;
};

/** In place of a save that would have undone a newer one. */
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

/** Whether the request may have been saved since this app read it. A slow answer holds no save up. */
async function isNewer() {
  const held = heldAnswer(presentRequest);
  if (held?.unread) return true;
  const now = await inTime(credentialRequest.latest());
  const time = now?.kind === 'accepted' && now.data && now.data.tsAtualizacao;
  return !!time && time !== held?.summary?.tsAtualizacao;
}

/**
 * The request as the server has it, if this app knows an older one: a save would then undo what another page or phone has
 * saved. All screens show the newer one from then on. If it can't be read, this is the failure.
 */
export async function readNewer() {
  const order = heldAnswer(presentRequest)?.order;
  const read = order && (await readWhole({ path: { id: order.id } }));
  if (read?.kind !== 'accepted') return read;
  if (wayOf(read.data).next !== 'fill') return;
  if (holds(peopleOf(read.data), peopleOf(order!))) return;
  changeAnswer(presentRequest, {}, () => ({ summary: read.data, order: read.data }));
  return read;
}

/**
 * Saves a changed copy of the request and reads it back. `page` is the key of the page that saves. When the answer to a
 * save got lost, the request itself tells whether it was made.
 */
export async function saveRequest(changed: CredentialRequest, draft: boolean, page?: string): Promise<Saved> {
  const { id, cnpj } = changed;
  // A request that came back to be corrected still says that it is final.
  const { passo, ...pedido } = { ...changed.pedido, finalizar: false };
  // In a change of data the server sets `passo` to the next step as soon as it has this one. A new one has none yet.
  const hasStep = (now: string) => (pedido.tipo === 'EDICAO' ? !!now && now !== passo : now === passo);
  const isThere = (now: CredentialRequest) =>
    (draft || hasStep(now.pedido.passo)) && holds(now, { cnpj, pedido });
  const { by, sent } = heldAnswer(presentRequest)?.unread ?? {};
  const newer = (await isNewer()) ? await readNewer() : undefined;
  if (newer && newer.kind !== 'accepted') return { answer: newer };
  if (newer && isThere(newer.data)) return { answer: newer, order: newer.data };
  const isOwn = newer && by && by === page && holds(peopleOf(newer.data), peopleOf(sent!));
  if (newer && !isOwn) return { answer: changedElsewhere };
  const body = { ...changed, pedido: { ...pedido, passo } };
  const answer = await credentialRequest.saveOrder({ path: { id }, query: { rascunho: draft }, body });
  if (answer.kind === 'refused' && !mayBeDone(answer)) return { answer: await unlessClosed(answer) };
  const read = await readBack(id, { by: page, sent: body });
  if (read.kind !== 'accepted') {
    if (answer.kind === 'accepted') return { answer: read, isUnread: true };
    return { answer: wasNotDone(answer) || isLeft(answer) ? answer : notKnown };
  }
  const isSaved = answer.kind === 'accepted' || isThere(read.data);
  return isSaved ? { answer: read, order: read.data } : { answer };
}
