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

/** Clinical exams and pools: a code that has no text is shown itself. */
const codeOf = ({ cod, from = '' }: Answer & { kind: 'refused' }) =>
  cod && /clinico|piscina/.test(from) ? `\n\n${cod}` : '';

/** For a check that got no answer. */
export const notChecked = {
  messageDescription: 'Ocorreu um erro ao tentar validar seu agendamento, Por favor, tente novamente',
  actionButtonText: 'Continuar',
};

/** Says why something can't be booked, and reads the free days and times again. */
export function tellRefused(answer: Answer) {
  reread(daysOf, timesOf);
  return tell(answer, {
    fallback:
      answer.kind === 'refused'
        ? { messageDescription: strings.requestError.bookingFailed + codeOf(answer) }
        : notChecked,
    more: answer.kind === 'refused' ? whoGoes(answer.data ?? {}) : undefined,
    button: 'Continuar',
  });
}

/** Called when a chosen time is refused. An earlier try that seemed to fail may have booked it: then it says that. */
export async function tellTimeRefused(kind: string, answer: Answer) {
  const found = await settle<{ at: string }>(kind);
  return found ? tellFound(found) : tellRefused(answer);
}
