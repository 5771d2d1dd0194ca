/*
 * Asks the scheduling service who goes to a booked pool, by person, unit and start. The hook
 * serves screens and reads again on focus, while whoGoesToPool turns the answer into a plain list
 * of people; both send the same body to one question.
 */
import { useRealm } from '#/contexts/RealmContext';
import type { Person } from '#/database/person';
import { useFreshAnswer } from '#/screens/Booking/useFreshAnswer';
import { type Answer, readAs } from '#/services/call';
import { question } from '#/services/query';
import { type MyScheduleItem, type PoolDetails, PoolService } from '#/services/scheduling';
import { dateUtils } from '#/utils/dateUtils';

type Asked = { who: Person; uo: number; start: string };

/** Who goes to a pool that was booked. */
export const poolDetails = question('poolDetails', ({ body, signal }): Promise<Answer<PoolDetails>> => {
  const { who, uo, start } = body as Asked;
  // The service takes day and time apart: 2026-12-23T09:00:00 goes out as 23/12/2026 and 09:00.
  const query = {
    unidade: uo,
    data: dateUtils.getDateStringFormatted(start, 'dd/MM/yyyy'),
    hora: dateUtils.getDateStringFormatted(start, 'HH:mm'),
    credencial: who.credencial,
    cpf: who.cpf,
  };
  return readAs(PoolService.getPoolScheduleDetails({ query, signal }), (details) => details);
});

export function usePoolDetails({ uo, dataInicio: start }: MyScheduleItem) {
  const { credencial, cpf } = useRealm().mainUserLogged ?? {};
  // Only these two fields of the person go in, so other changes to the profile leave the request
  // the same.
  const body: Asked = { who: { credencial, cpf }, uo, start };
  return useFreshAnswer(poolDetails, { body });
}

/**
 * Without agendados the list is empty.
 */
export const peopleOf = ({ agendados = [] }: PoolDetails): Person[] =>
  agendados.map(({ credencial, nome, ehTitular }) => ({
    credencial,
    nomeDoCredenciado: nome,
    descricaoDaCredencial: ehTitular ? 'Titular' : 'Dependente',
  }));

export const whoGoesToPool = ({ uo, dataInicio }: MyScheduleItem, who: Person, signal?: AbortSignal) =>
  readAs(poolDetails({ body: { who, uo, start: dataInicio } satisfies Asked, signal }), peopleOf);
