import { withReadableFiles } from '#/screens/Requests/files/fileGroups';
import { wayOf } from '#/screens/Requests/wayOf';
import { type Answer, mayBeDone } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import { changeAnswer, question, reread, useAnswer } from '#/services/query';
import type { CredentialRequest } from '#/services/requestRecords';
import type { RequestSummary } from '#/utils/orderStatus';

type PresentRequest = {
  /** How the request stands. */
  summary?: RequestSummary;
  /** All that it holds, while it can be filled in. It is the server's last good answer: pages change copies of it. */
  order?: CredentialRequest;
  /**
   * A save that could not be read back yet: what was sent, and the key of the page. That page may save again; any other
   * reads the request first.
   */
  unread?: { by?: string; sent?: CredentialRequest };
};

/** Reads a request with all that it holds. An answer without the people in it counts as none. */
export async function readWhole(request: Parameters<typeof credentialRequest.readOrder>[0]) {
  const read = await credentialRequest.readOrder(request);
  if (read.kind !== 'accepted') return read;
  const { pedido } = read.data;
  if (!pedido?.titular) return { kind: 'noAnswer', reason: 'connection' } as const;
  const titular = withReadableFiles(pedido.titular);
  const dependentes = (pedido.dependentes ?? []).map(withReadableFiles);
  return { ...read, data: { ...read.data, pedido: { ...pedido, titular, dependentes } } };
}

/** A server error without a code is told with the text for code 500. */
const explained = <T extends Answer>(answer: T): T =>
  answer.kind === 'refused' && !answer.cod ? { ...answer, cod: '500' } : answer;

/** The person's latest request, with its content if it can be filled in. */
export const presentRequest = question(
  'presentRequest',
  async ({ signal }): Promise<Answer<PresentRequest>> => {
    const answer = await credentialRequest.latest({ signal });
    if (answer.kind !== 'accepted') return explained(answer);
    const summary = answer.data || undefined;
    if (wayOf(summary).next !== 'fill') return { ...answer, data: { summary } };
    const read = await readWhole({ path: { id: summary?.id }, signal });
    return read.kind === 'accepted' ? { ...read, data: { summary, order: read.data } } : explained(read);
  },
);

/** For the screens of a request. It is read when a flow is entered, and after every save. */
export const usePresentRequest = (refetchOnMount: boolean | 'always' = true) =>
  useAnswer(presentRequest, {}, { staleTime: Number.POSITIVE_INFINITY, refetchOnMount });

/** After a request was begun, sent or deleted: every screen that shows it reads it again. */
export const refreshRequest = () => reread(presentRequest, credentialRequest.latest);

/** After a save: reads the request back, for every screen that shows it. */
export async function readBack(id: CredentialRequest['id'], unread: PresentRequest['unread'] = {}) {
  // Only the summary says when the request was saved.
  const [read, latest] = await Promise.all([readWhole({ path: { id } }), credentialRequest.latest()]);
  const summary = (latest.kind === 'accepted' && latest.data) || undefined;
  changeAnswer(presentRequest, {}, (held) =>
    read.kind === 'accepted' ? { summary: summary ?? read.data, order: read.data } : { ...held, unread },
  );
  return read;
}

/**
 * For a refused change. Perhaps the request was sent or decided meanwhile, on another phone: then its page leaves by
 * itself and says so (`leaveClosed`), and `tell` stays silent about the refusal.
 */
export async function unlessClosed(answer: Answer): Promise<Answer> {
  if (answer.kind !== 'refused' || mayBeDone(answer)) return answer;
  const now = await presentRequest();
  if (now.kind !== 'accepted' || now.data.order || !now.data.summary) return answer;
  changeAnswer(presentRequest, {}, () => now.data);
  return { kind: 'noAnswer', reason: 'cancelled' };
}
