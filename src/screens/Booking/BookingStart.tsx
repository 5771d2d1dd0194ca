import { useEffect, useState } from 'react';
import { Loading } from '#/components/Loading';
import { Screen } from '#/components/Screen';
import { useRealm } from '#/contexts/RealmContext';
import { keyValue } from '#/platform/keyValue';
import { BookingUnits } from '#/screens/Booking/BookingUnits';
import { bookingStack } from '#/screens/Booking/bookingStack';
import { FamilyToCome } from '#/screens/Booking/FamilyToCome';
import { PoolPeople } from '#/screens/Booking/PoolPeople';
import { keyStorage } from '#/utils/keyStorage';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

/** Where the booking of a kind begins: a pool with who comes, everything else with the place. */
export default function BookingStart() {
  const { actionChoosenId, actionChoosen, credencial } = bookingStack.useParams('bookingStart');
  const { mainUserLogged, credentialList } = useRealm();
  const [kind, setKind] = useState(actionChoosenId);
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
  if (kind === 'PISCINA') return <PoolPeople />;
  const relative = credentialList?.find(({ user }) => user.credencial === credencial)?.user;
  return <BookingUnits kind={kind} title={actionChoosen} people={[relative ?? mainUserLogged]} />;
}
