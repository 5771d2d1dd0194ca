import { changeOnce } from '#/contexts/changeOnce';
import { useRealm } from '#/contexts/RealmContext';
import type { Person } from '#/database/person';
import { credentialsOf } from '#/screens/Booking/chosenPeople';
import { isYes } from '#/screens/Booking/flow';
import { kindOf } from '#/screens/Booking/kinds';
import { poolDetails } from '#/screens/Booking/poolDetails';
import { type Answer, readAs } from '#/services/call';
import { scheduleFoodsService } from '#/services/diningHall';
import { changeAnswer, question, reread, useAnswer } from '#/services/query';
import type { MyScheduleItem } from '#/services/scheduling';

type Asked = { booking: MyScheduleItem; who: Person };

/** Who comes to a booking. The kind's own `whoComes` asks for it. */
export const whoComes = question('whoComes', ({ body, signal }): Promise<Answer<Person[]>> => {
  const { booking, who } = body as Asked;
  return kindOf(booking.tipo)!.whoComes!(booking, who, signal);
});

/** The answer is kept under this request, so it holds only what never changes about a booking. */
const requestFor = ({ tipo, uo, grupoId, dataInicio }: MyScheduleItem, who: Person | null) => {
  const { credencial, cpf } = who ?? {};
  return { body: { booking: { tipo, uo, grupoId, dataInicio }, who: { credencial, cpf } } };
};

/** Who comes to a booking of the holder's; nobody until the server has answered. */
export function useWhoComes(booking: MyScheduleItem, isCredentialHolder = false) {
  const { mainUserLogged, credentialList } = useRealm();
  const { data: people = [] } = useAnswer(whoComes, requestFor(booking, mainUserLogged), {
    enabled: isCredentialHolder && !!kindOf(booking.tipo)?.whoComes && !!mainUserLogged?.credencial,
  });
  return people.map(
    (person) => credentialList?.find(({ user }) => user.credencial === person.credencial)?.user ?? person,
  );
}

const sorted = (people: Person[]) => credentialsOf(people).sort().join();

/** Changes who comes to a booking that `who` has made. */
export async function changeWhoComes(
  booking: MyScheduleItem,
  who: Person,
  people: Person[],
  send: () => Promise<Answer>,
) {
  const { tipo, dataInicio: at } = booking;
  const request = requestFor(booking, who);
  const outcome = await changeOnce({
    kind: `people ${tipo} ${at}`,
    wish: { at, choice: sorted(people) },
    send,
    isYes,
    look: () => readAs(whoComes(request), (now) => sorted(now) === sorted(people)),
    reread: () => reread(whoComes, poolDetails, scheduleFoodsService.dependentsInvited),
  });
  // The new people show at once, even if they can't be read again now.
  if (outcome.step === 'made') changeAnswer(whoComes, request, () => people);
  return outcome;
}
