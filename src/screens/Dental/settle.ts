import { tell } from '#/components/tell';
import { warn } from '#/screens/Dental/askDental';
import { NOT_ALLOWED } from '#/screens/Dental/dental';
import { type Answer, mayBeDone } from '#/services/call';
import type { DentalResult } from '#/services/dental';
import type { Failure } from '#/services/query';

type Read<T> = {
  data?: T;
  error: Failure | null;
  refetch: () => Promise<{ data?: T; error: Failure | null }>;
};

type Change<T> = {
  send: () => Promise<Answer<DentalResult>>;
  /** Those of an answer that says so; without them every accepted one does. */
  codes?: string[];
  /** Whether what the server says by now shows it. */
  isMade: (now: T) => boolean;
};

/** The last change got no answer: it may still be made after the look that followed. */
let isOpen = false;

/**
 * Changes what was read, unless it is so already: a change without an answer may have been made. What is read anew
 * tells, after whatever says nothing else, and before anything is sent after a read that failed or such a change.
 */
export async function settle<T>({ data, error, refetch }: Read<T>, { send, codes, isMade }: Change<T>) {
  const look = async () => {
    const now = await refetch();
    return { isDone: !now.error && isMade(now.data!), answer: now.error };
  };
  const before =
    error || isOpen ? await look() : { isDone: data !== undefined && isMade(data), answer: null };
  if (before.isDone || before.answer) return before;
  const answer = await send();
  const says = answer.kind === 'accepted' && (!codes || codes.includes(answer.data.cod ?? ''));
  const isDone = says || (await look()).isDone;
  isOpen = !isDone && mayBeDone(answer);
  return { isDone, answer };
}

/** The server has one code for a dependent who changes the inscription and for people who may not take part. */
export const notAllowed =
  'Só o titular pode mudar a inscrição da família, e só com pessoas que podem participar.';
export const notBookable = 'Você nao tem permisão para agendar esta consulta';

export const closed = 'As inscrições estão encerradas no momento.';

/** Tells why something was not done; `notAllowed` to whoever may not do it. */
export function tellUndone(
  answer: Answer | null,
  { text, notAllowed }: { text: string; notAllowed: string },
) {
  if (!answer) return;
  const cod = answer.kind === 'refused' ? answer.cod : undefined;
  if (cod === NOT_ALLOWED) return warn(notAllowed, 'Ops');
  if (cod === 'COD_INSCRICAO_ODONTO_PERIODO_NOK') return warn(closed);
  return tell(answer, {
    fallback: { title: 'Atenção', messageDescription: text },
    more: mayBeDone(answer) ? '\n\nQuando você tentar de novo, nada é feito duas vezes.' : '',
  });
}
