import { settle } from '#/contexts/changeOnce';
import { tell } from '#/contexts/tell';
import { daysOf, timesOf } from '#/screens/Booking/freeTimes';
import { tellFound } from '#/screens/Booking/tellFound';
import type { Answer } from '#/services/call';
import { reread } from '#/services/query';
import { strings } from '#/utils/strings';

type Booked = { nome: string; ehTitular: boolean };

/** The pools' server says who of the family already goes that day: a line for each. */
const whoGoes = ({ agendadosDoDia }: { agendadosDoDia?: Booked[] }) =>
  agendadosDoDia?.length
    ? `\n\n${agendadosDoDia.map(({ nome, ehTitular }) => `${nome} - ${ehTitular ? 'titular' : 'dependente'}`).join('\n')}`
    : '';

/** Clinical exams: a code that has no text is shown itself. */
const codeOf = ({ cod, from = '' }: Exclude<Answer, { kind: 'noAnswer' }>) =>
  cod && from.includes('clinico') ? `\n\n${cod}` : '';

/** For a check that got no answer. */
export const notChecked = {
  messageDescription: 'Ocorreu um erro ao tentar validar seu agendamento, Por favor, tente novamente',
  actionButtonText: 'Continuar',
};

/** Says why something can't be booked, and reads the free days and times again. */
export function tellRefused(kind: string, answer: Answer) {
  reread(daysOf, timesOf);
  const isAnswered = answer.kind !== 'noAnswer';
  return tell(answer, {
    fallback: {
      messageDescription: isAnswered
        ? strings.requestError.bookingFailed + codeOf(answer)
        : notChecked.messageDescription,
    },
    more: isAnswered ? whoGoes(answer.data ?? {}) : undefined,
    // A pool's texts have buttons of their own.
    button: kind === 'PISCINA' ? undefined : 'Continuar',
  });
}

/** Called when a chosen time is refused. An earlier try that seemed to fail may have booked it: then it says that. */
export async function tellTimeRefused(kind: string, answer: Answer) {
  const found = await settle<{ at: string }>(kind);
  return found ? tellFound(found) : tellRefused(kind, answer);
}
