import { tell } from '#/components/tell';
import type { Answer } from '#/services/call';
import { strings } from '#/utils/strings';

type Booked = { nome: string; ehTitular: boolean };

/** Who of the family already goes to a pool that day, line by line. */
const whoGoes = ({ agendadosDoDia }: { agendadosDoDia?: Booked[] }) =>
  agendadosDoDia?.length
    ? `\n\n${agendadosDoDia.map(({ nome, ehTitular }) => `${nome} - ${ehTitular ? 'titular' : 'dependente'}`).join('\n')}`
    : '';

/** Tells why something can't be booked. `what` the app was trying to do stands in the text for no answer. */
export const refuseBooking = (answer: Answer, what: string) =>
  tell(answer, {
    fallback: {
      messageDescription:
        answer.kind === 'noAnswer'
          ? `Ocorreu um erro ao tentar ${what}, Por favor, tente novamente`
          : strings.requestError.bookingFailed,
    },
    more: answer.kind === 'refused' ? whoGoes(answer.data ?? {}) : undefined,
    button: 'Continuar',
  });
