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

type Outcome = {
  isDone: boolean;
  answer: Answer<DentalResult> | null;
  /** A change was sent, and neither its answer nor the look that followed says what became of it. */
  isUnknown: boolean;
};

/** The last change got no answer: it may still be made after the look that followed. */
let isOpen = false;

/**
 * Changes what was read, unless it is so already: a change without an answer may have been made. What is read anew
 * tells, after whatever says nothing else, and before anything is sent after a read that failed or such a change.
 */
export async function settle<T>(
  { data, error, refetch }: Read<T>,
  { send, codes, isMade }: Change<T>,
): Promise<Outcome> {
  const look = async () => {
    const now = await refetch();
    return { isDone: !now.error && isMade(now.data!), answer: now.error };
  };
  const before =
    error || isOpen ? await look() : { isDone: data !== undefined && isMade(data), answer: null };
  if (before.isDone || before.answer) return { ...before, isUnknown: isOpen };
  const answer = await send();
  const says = answer.kind === 'accepted' && (!codes || codes.includes(answer.data.cod ?? ''));
  const after = says ? { isDone: true, answer: null } : await look();
  isOpen = !after.isDone && mayBeDone(answer);
  return { isDone: after.isDone, answer, isUnknown: isOpen && !!after.answer };
}

/** The server has one code for a dependent who changes the inscription and for people who may not take part. */
export const notAllowed =
  'Só o titular pode mudar a inscrição da família, e só com pessoas que podem participar.';
export const notBookable = 'Você nao tem permisão para agendar esta consulta';

export const closed = 'As inscrições estão encerradas no momento.';

const notKnown = {
  title: 'Ainda não sabemos se deu certo',
  messageDescription:
    'Não conseguimos falar com o Tolv. Veja se o celular está conectado à internet e tente de novo: nada é feito duas vezes.',
};

/** Tells why something was not done, or that nobody knows; `notAllowed` to whoever may not do it. */
export function tellUndone(
  { answer, isUnknown }: Outcome,
  { text, notAllowed }: { text: string; notAllowed: string },
) {
  if (!answer) return;
  const cod = answer.kind === 'refused' ? answer.cod : undefined;
  if (cod === NOT_ALLOWED) return warn(notAllowed, 'Ops');
  if (cod === 'COD_INSCRICAO_ODONTO_PERIODO_NOK') return warn(closed);
  if (isUnknown) return tell(answer, { fallback: notKnown });
  return tell(answer, {
    fallback: { title: 'Atenção', messageDescription: text },
    more: mayBeDone(answer) ? '\n\nQuando você tentar de novo, nada é feito duas vezes.' : '',
  });
}
