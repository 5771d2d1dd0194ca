import { useEffect } from 'react';
import { FamilyToCome } from '#/components/FamilyToCome';
import { useRealm } from '#/contexts/RealmContext';
import { BookingUnits } from '#/screens/Booking/BookingUnits';
import { endBooking, flowOf } from '#/screens/Booking/booking';
import { bookingStack } from '#/screens/Booking/bookingStack';
import { PartyChoice } from '#/screens/Booking/PartyChoice';
import { peopleIn } from '#/screens/Booking/useFamily';

/** Where the booking of a kind begins: with who comes, if that is to be asked, else with the place. */
export default function BookingStart() {
  const {
    actionChoosenId: kind,
    actionChoosen,
    credencial,
    people = [credencial],
  } = bookingStack.useParams('bookingStart');
  const { mainUserLogged, credentialList } = useRealm();
  // It lies below the other screens for as long as something is being booked.
  useEffect(() => endBooking, []);
  if (!mainUserLogged) return <FamilyToCome title={actionChoosen} />;
  const { party } = flowOf(kind);
  if (party && !people[0]) return <PartyChoice party={party} />;
  const chosen = peopleIn(credentialList, people);
  return (
    <BookingUnits kind={kind} title={actionChoosen} people={chosen.length ? chosen : [mainUserLogged]} />
  );
}
