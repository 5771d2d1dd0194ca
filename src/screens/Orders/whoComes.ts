import { useRealm } from '#/contexts/RealmContext';
import type { Person } from '#/database/schemas';
import { kindOf } from '#/screens/Booking/kinds';
import type { Answer } from '#/services/call';
import { question, useAnswer } from '#/services/query';
import type { MyScheduleItem } from '#/services/scheduling';

type Asked = { booking: MyScheduleItem; who: Person };

/** Who comes to what was booked, as its kind asks for them. */
export const whoComes = question('whoComes', ({ body, signal }): Promise<Answer<Person[]>> => {
  const { booking, who } = body as Asked;
  return kindOf(booking.tipo)!.whoComes!(booking, who, signal);
});

/** The people of what its holder booked. Nobody while the server has not said who. */
export function useWhoComes({ tipo, uo, grupoId, dataInicio }: MyScheduleItem, isCredentialHolder = false) {
  const { mainUserLogged, credentialList } = useRealm();
  const { credencial, cpf } = mainUserLogged ?? {};
  const { data: people = [] } = useAnswer(
    whoComes,
    { body: { booking: { tipo, uo, grupoId, dataInicio }, who: { credencial, cpf } } },
    { enabled: isCredentialHolder && !!kindOf(tipo)?.whoComes && !!credencial },
  );
  return people.map(
    (person) => credentialList?.find(({ user }) => user.credencial === person.credencial)?.user ?? person,
  );
}
