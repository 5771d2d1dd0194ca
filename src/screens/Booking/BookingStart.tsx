import { useEffect } from 'react';
import { FamilyToCome } from '#/components/FamilyToCome';
import { useRealm } from '#/contexts/RealmContext';
import { BookingUnits } from '#/screens/Booking/BookingUnits';
import { bookingStack } from '#/screens/Booking/bookingStack';
import { forgetChoice } from '#/screens/Booking/choice';
import { chosenPeople } from '#/screens/Booking/chosenPeople';
import { flowOf } from '#/screens/Booking/kinds';
import { PartyChoice } from '#/screens/Booking/PartyChoice';

/** The first screen: who comes, if the kind asks for that, else where to book. */
export default function BookingStart() {
  const {
    actionChoosenId: kind,
    actionChoosen,
    credencial,
    people = [credencial],
  } = bookingStack.useParams('bookingStart');
  const { mainUserLogged, credentialList } = useRealm();
  // This screen stays below the others, so it goes when the whole flow is left.
  useEffect(() => forgetChoice, []);
  if (!mainUserLogged) return <FamilyToCome title={actionChoosen} />;
  const { party } = flowOf(kind);
  if (party && !people[0]) return <PartyChoice party={party} />;
  const chosen = chosenPeople(credentialList, people);
  return (
    <BookingUnits kind={kind} title={actionChoosen} people={chosen.length ? chosen : [mainUserLogged]} />
  );
}
