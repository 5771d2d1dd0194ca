import { startOf } from '#/components/TimesOfDay';
import type { Person } from '#/database/schemas';
import { type Booking, type Id, readAs } from '#/screens/Booking/flow';
import type { Answer } from '#/services/call';
import { question } from '#/services/query';
import { type MyScheduleItem, type PoolDetails, PoolService } from '#/services/scheduling';
import { dateUtils } from '#/utils/dateUtils';

/** `start` is the booking's own. */
export type Asked = { who: Person; uo: Id; start: string };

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

export const peopleOf = ({ agendados = [] }: PoolDetails): Person[] =>
  agendados.map(({ credencial, nome, ehTitular }) => ({
    credencial: Number(credencial),
    nomeDoCredenciado: nome,
    descricaoDaCredencial: ehTitular ? 'Titular' : 'Dependente',
  }));

export const whoGoesToPool = ({ uo, dataInicio }: MyScheduleItem, who: Person, signal?: AbortSignal) =>
  readAs(poolDetails({ body: { who, uo, start: dataInicio } satisfies Asked, signal }), peopleOf);

const numbersOf = (people: Person[]) =>
  people
    .map(({ credencial }) => credencial)
    .sort()
    .join();

/** Whether those who were sent for are the ones who go by now. */
export const samePeople = ({ booker, offer, day, slot, people }: Booking) => {
  const body: Asked = { who: booker, uo: offer.uo, start: `${day}T${startOf(slot)}:00` };
  return readAs(poolDetails({ body }), (now) => numbersOf(peopleOf(now)) === numbersOf(people));
};
