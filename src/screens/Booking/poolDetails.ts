import { startOf } from '#/components/TimesOfDay';
import { useRealm } from '#/contexts/RealmContext';
import type { Person } from '#/database/schemas';
import type { Booking, Id } from '#/screens/Booking/flow';
import { numbersOf } from '#/screens/Booking/useFamily';
import { useFreshAnswer } from '#/screens/Booking/useFreshAnswer';
import { type Answer, readAs } from '#/services/call';
import { question } from '#/services/query';
import { type MyScheduleItem, type PoolDetails, PoolService } from '#/services/scheduling';
import { dateUtils } from '#/utils/dateUtils';

/** `start` is the booking's own. */
type Asked = { who: Person; uo: Id; start: string };

/** Who goes to a pool that was booked. */
export const poolDetails = question('poolDetails', ({ body, signal }): Promise<Answer<PoolDetails>> => {
  const { who, uo, start } = body as Asked;
  const query = {
    unidade: uo,
    data: dateUtils.getDateStringFormatted(start, 'dd/MM/yyyy'),
    hora: dateUtils.getDateStringFormatted(start, 'HH:mm'),
    credencial: who.credencial,
    cpf: who.cpf,
  };
  return PoolService.getPoolScheduleDetails({ query, signal });
});

/** The same for a screen, and again whenever that comes to the front. */
export function usePoolDetails({ uo, dataInicio: start }: MyScheduleItem) {
  const { credencial, cpf } = useRealm().mainUserLogged ?? {};
  const body: Asked = { who: { credencial, cpf }, uo, start };
  return useFreshAnswer(poolDetails, { body });
}

export const peopleOf = ({ agendados = [] }: PoolDetails): Person[] =>
  agendados.map(({ credencial, nome, ehTitular }) => ({
    credencial,
    nomeDoCredenciado: nome,
    descricaoDaCredencial: ehTitular ? 'Titular' : 'Dependente',
  }));

export const whoGoesToPool = ({ uo, dataInicio }: MyScheduleItem, who: Person, signal?: AbortSignal) =>
  readAs(poolDetails({ body: { who, uo, start: dataInicio } satisfies Asked, signal }), peopleOf);

const sorted = (people: Person[]) => numbersOf(people).sort().join();

/** Whether those who were sent for are the ones who go by now. */
export const samePeople = ({ booker, offer, day, slot, people }: Booking) => {
  const body: Asked = { who: booker, uo: offer.uo, start: `${day}T${startOf(slot)}:00` };
  return readAs(poolDetails({ body }), (now) => sorted(peopleOf(now)) === sorted(people));
};
