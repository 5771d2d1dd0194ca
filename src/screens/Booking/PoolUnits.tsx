/*
 * Turns the credential numbers in the route back into people of the family and lists the pool
 * units for them; numbers not found in the family drop out.
 */
import { useRealm } from '#/contexts/RealmContext';
import { BookingUnits } from '#/screens/Booking/BookingUnits';
import { bookingStack } from '#/screens/Booking/bookingStack';

/** The pools, once it is known who goes. */
export default function PoolUnits() {
  const { people } = bookingStack.useParams('poolUnits');
  const { credentialList } = useRealm();
  const family = credentialList?.map(({ user }) => user) ?? [];
  return (
    <BookingUnits
      kind="PISCINA"
      people={family.filter(({ credencial = 0 }) => people.includes(credencial))}
    />
  );
}
