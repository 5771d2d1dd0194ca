import { changeOnce, type Outcome } from '#/contexts/changeOnce';
import { tell } from '#/contexts/tell';
import { warn } from '#/screens/Dental/askDental';
import { NOT_ALLOWED, refreshDental } from '#/screens/Dental/dental';
import { type Answer, codeOf, mayBeDone } from '#/services/call';
import type { DentalResult } from '#/services/dental';
import type { Failure } from '#/services/query';

type Read<T> = { data?: T; refetch: () => Promise<{ data?: T; error: Failure | null }> };

type Change<T> = {
  /** What is changed, and what exactly is wanted. */
  kind: 'inscription' | `evaluation ${number}`;
  wish: unknown;
  send: () => Promise<Answer<DentalResult>>;
  /** The codes that mean yes. Absent: no code, or one that ends in "_OK" or says "SUCESSO". */
  codes?: string[];
  /** Whether the server has made it, by what it says now. With `adds`: a text for each booking that is there. */
  isMade: (now: T) => boolean | unknown[];
  /** It books something new: only a booking that was not there before counts. */
  adds?: true;
};

/** Makes a change, once. If no clear yes comes, it reads again (`refetch`) whether the change was made. */
export const changeDental = <T>(
  { data, refetch }: Read<T>,
  { kind, codes, isMade, adds, ...change }: Change<T>,
) =>
  changeOnce({
    ...change,
    kind: `dental ${kind}`,
    adds: adds && { before: data ? (isMade(data) as unknown[]) : 'unknown' },
    isYes: ({ kind, cod }: any) =>
      kind === 'accepted' && (codes ? codes.includes(cod) : !cod || /_OK$|SUCESSO/.test(cod)),
    look: async () => {
      const { data, error } = await refetch();
      return error ?? { kind: 'accepted', status: 200, data: isMade(data!) };
    },
    reread: refreshDental,
  });

/** The server's code does not say which of the two it is. */
const notChangeable =
  'Só o titular pode mudar a inscrição da família, e só com pessoas que podem participar.';
export const notBookable = 'Você nao tem permisão para agendar esta consulta';

export const closed = 'As inscrições estão encerradas no momento.';

/** Says why a change was not made, or that nobody knows yet. `notAllowed`: the words if the person may not make it. */
export function tellUndone(outcome: Outcome<unknown>, text: string, notAllowed = notChangeable) {
  if (outcome.step === 'unknown') return tell(outcome.answer);
  if (outcome.step !== 'refused') return;
  const { answer } = outcome;
  const cod = codeOf(answer);
  if (cod === NOT_ALLOWED) return warn(notAllowed, 'Ops');
  if (cod === 'COD_INSCRICAO_ODONTO_PERIODO_NOK') return warn(closed);
  return tell(answer, {
    fallback: { title: 'Atenção', messageDescription: text },
    more: mayBeDone(answer) ? '\n\nQuando você tentar de novo, nada é feito duas vezes.' : '',
  });
}
