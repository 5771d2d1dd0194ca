import { settle } from '#/contexts/changeOnce';
import { tell } from '#/contexts/tell';
import { daysOf, timesOf } from '#/screens/Booking/freeTimes';
import { tellFound } from '#/screens/Booking/tellFound';
import type { Answer } from '#/services/call';
import { reread } from '#/services/query';
import { strings } from '#/utils/strings';

type Booked = { nome: string; ehTitular: boolean };

/** Who of the family already goes to a pool that day, line by line. */
const whoGoes = ({ agendadosDoDia }: { agendadosDoDia?: Booked[] }) =>
  agendadosDoDia?.length
    ? `\n\n${agendadosDoDia.map(({ nome, ehTitular }) => `${nome} - ${ehTitular ? 'titular' : 'dependente'}`).join('\n')}`
    : '';

/** The exams' desk and the pools ask for the code where it has no text. */
const codeOf = ({ cod, from = '' }: Answer & { kind: 'refused' }) =>
  cod && /clinico|piscina/.test(from) ? `\n\n${cod}` : '';

/** The words for a check without an answer. */
export const notChecked = {
  messageDescription: 'Ocorreu um erro ao tentar validar seu agendamento, Por favor, tente novamente',
  actionButtonText: 'Continuar',
};

/** Tells why something can't be booked. What can is asked for meanwhile. */
export function refuseBooking(answer: Answer) {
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

/** Tells why a time can't be had: it may be the person's own, from a booking that seemed to fail. */
export async function refuseTime(kind: string, answer: Answer) {
  const found = await settle<{ at: string }>(kind);
  return found ? tellFound(found) : refuseBooking(answer);
}
