import { useEffect, useState } from 'react';
import { FamilyToCome } from '#/components/FamilyToCome';
import { Loading } from '#/components/Loading';
import { Screen } from '#/components/Screen';
import { useRealm } from '#/contexts/RealmContext';
import { keyValue } from '#/platform/keyValue';
import { BookingUnits } from '#/screens/Booking/BookingUnits';
import { endBooking, flowOf } from '#/screens/Booking/booking';
import { bookingStack } from '#/screens/Booking/bookingStack';
import { PartyChoice } from '#/screens/Booking/PartyChoice';
import { peopleIn } from '#/screens/Booking/useFamily';
import { keyStorage } from '#/utils/keyStorage';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

/** Where the booking of a kind begins: with who comes, if that is to be asked, else with the place. */
export default function BookingStart() {
  const {
    actionChoosenId,
    actionChoosen,
    credencial,
    people = [credencial],
  } = bookingStack.useParams('bookingStart');
  const { mainUserLogged, credentialList } = useRealm();
  const [kind, setKind] = useState(actionChoosenId);
  // It lies below the other screens for as long as something is being booked.
  useEffect(() => endBooking, []);
  useEffect(() => {
    if (kind) return;
    // The menu leaves here which of the kinds that share a route was chosen last.
    keyValue
      .get(keyStorage.schedulyType)
      .then((last) => (last ? setKind(last) : showOnly(routesName.scheduling)));
  }, [kind]);

  if (!kind) {
    return (
      <Screen>
        <Loading />
      </Screen>
    );
  }
  if (!mainUserLogged) return <FamilyToCome title={actionChoosen} />;
  const { party } = flowOf(kind);
  if (party && !people[0]) return <PartyChoice party={party} />;
  const chosen = peopleIn(credentialList, people);
  return (
    <BookingUnits kind={kind} title={actionChoosen} people={chosen.length ? chosen : [mainUserLogged]} />
  );
}
