import { changeOnce, type Outcome } from '#/contexts/changeOnce';
import { tell } from '#/contexts/tell';
import { warn } from '#/screens/Dental/askDental';
import { NOT_ALLOWED, refreshDental } from '#/screens/Dental/dental';
import { type Answer, codeOf, mayBeDone } from '#/services/call';
import type { DentalResult } from '#/services/dental';
import type { Failure } from '#/services/query';

type Read<T> = { data?: T; refetch: () => Promise<{ data?: T; error: Failure | null }> };

type Change<T> = {
  /** What is changed, and into what. */
  kind: 'inscription' | `evaluation ${number}`;
  wish: unknown;
  send: () => Promise<Answer<DentalResult>>;
  /** Those of an answer that says so. Absent: none, or one of success. */
  codes?: string[];
  /** Whether what the server says by now shows it, or the signs of it where there may have been others before. */
  isMade: (now: T) => boolean | unknown[];
  adds?: true;
};

/** Changes what was read. What is read anew tells of a change for which no yes came. */
export const settle = <T>({ data, refetch }: Read<T>, { kind, codes, isMade, adds, ...change }: Change<T>) =>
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

/** The server has one code for a dependent who changes the inscription and for people who may not take part. */
const notChangeable =
  'Só o titular pode mudar a inscrição da família, e só com pessoas que podem participar.';
export const notBookable = 'Você nao tem permisão para agendar esta consulta';

export const closed = 'As inscrições estão encerradas no momento.';

/** Tells why something was not done, or that nobody knows; `notAllowed` to whoever may not do it. */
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
