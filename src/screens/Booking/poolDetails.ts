import type { Person } from '#/database/schemas';
import type { Booking, Id } from '#/screens/Booking/flow';
import type { Answer } from '#/services/call';
import { question } from '#/services/query';
import { type PoolDetails, PoolService } from '#/services/scheduling';
import { dateUtils } from '#/utils/dateUtils';

type Asked = { who: Person; uo: Id; start: string };

/** Who goes to a pool that was booked; `start` is the booking's own. */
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

const sorted = (numbers: unknown[]) => numbers.map(String).sort().join();

/** Whether those who were sent for are the ones who go by now. */
export async function samePeople({ booker, offer, day, slot, people }: Booking): Promise<Answer<boolean>> {
  const body: Asked = { who: booker, uo: offer.uo, start: `${day}T${slot.horario}:00` };
  const answer = await poolDetails({ body });
  if (answer.kind !== 'accepted') return answer;
  const numbers = (all: { credencial?: unknown }[] = []) => sorted(all.map(({ credencial }) => credencial));
  return { ...answer, data: numbers(answer.data.agendados) === numbers(people) };
}
