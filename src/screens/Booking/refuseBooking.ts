import { tell } from '#/components/tell';
import { settle } from '#/screens/Booking/bookOnce';
import { tellFound } from '#/screens/Booking/tellFound';
import type { Answer } from '#/services/call';
import { strings } from '#/utils/strings';

type Booked = { nome: string; ehTitular: boolean };

/** Who of the family already goes to a pool that day, line by line. */
const whoGoes = ({ agendadosDoDia }: { agendadosDoDia?: Booked[] }) =>
  agendadosDoDia?.length
    ? `\n\n${agendadosDoDia.map(({ nome, ehTitular }) => `${nome} - ${ehTitular ? 'titular' : 'dependente'}`).join('\n')}`
    : '';

/** Tells why something can't be booked. */
export const refuseBooking = (answer: Answer) =>
  tell(answer, {
    fallback: {
      messageDescription:
        answer.kind === 'noAnswer'
          ? 'Ocorreu um erro ao tentar validar seu agendamento, Por favor, tente novamente'
          : strings.requestError.bookingFailed,
    },
    more: answer.kind === 'refused' ? whoGoes(answer.data ?? {}) : undefined,
    button: 'Continuar',
  });

/** Tells why a time can't be had: it may be the person's own, from a booking that seemed to fail. */
export async function refuseTime(kind: string, answer: Answer) {
  const found = await settle(kind);
  return found ? tellFound(found) : refuseBooking(answer);
}
