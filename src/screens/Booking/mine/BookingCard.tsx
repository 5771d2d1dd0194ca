/*
 * Turns one booking into a card of the list, with its title and look from the kind and its people
 * from `useWhoComes`. The card changes nothing itself: a tap anywhere on it only navigates, and
 * hands the booking on as a parameter.
 */
import { useNavigation } from '@react-navigation/native';
import { IconLine } from '#/components/IconLine';
import { madeAt, OrderCard } from '#/components/OrderCard';
import { BookingPeople } from '#/screens/Booking/BookingPeople';
import { kindOf } from '#/screens/Booking/kinds';
import type { Booking } from '#/screens/Booking/mine/bookings';
import { useKind } from '#/screens/Booking/mine/useKind';
import { useWhoComes } from '#/screens/Booking/mine/whoComes';
import { routesName } from '#/utils/routesName';

type Props = { booking: Booking; isCredentialHolder?: boolean };

/** A booking in the list. A tap opens its details. */
export function BookingCard({ booking, isCredentialHolder }: Props) {
  const navigation = useNavigation();
  const { title, feature } = useKind(booking.tipo);
  const { id, tipo, qrCode, unidade, dataInicio, data, numbers } = booking;
  // A booking made a moment ago has no number yet: it can't be asked about, opened or cancelled.
  const people = useWhoComes(booking, isCredentialHolder && !!id);
  // A lookout shows its `qrCode` where the other kinds show their `id`, and gets a second button.
  const isLookout = tipo === 'MIRANTE';
  // Both buttons call the same `open`, so "Excluir" deletes nothing here. `MyScheduleDetails` asks
  // first and then cancels.
  const buttons = isLookout ? ['Excluir', 'ACESSAR AGENDAMENTO'] : ['Excluir'];
  // Only pools have details of their own. A kind that `kindOf` doesn't find falls through to the
  // shared details.
  const open = () =>
    kindOf(tipo)?.peopleScreens === 'pool'
      ? navigation.navigate(routesName.poolEditNavigator, {
          screen: 'appointmentDetails',
          params: { booking },
        })
      : navigation.navigate(routesName.myScheduleDetails, { booking, isCredentialHolder });
  return (
    <OrderCard
      onPress={id ? open : undefined}
      feature={feature}
      status="Confirmado"
      number={isLookout ? qrCode : id}
      title={title}
      unit={unidade}
      start={dataInicio}
      time="HH:mm"
      made={data && `Agendamento feito em ${madeAt(data)}`}
      buttons={id ? buttons.map((text) => ({ text, onPress: open })) : []}
    >
      {people.length > 1 ? (
        <BookingPeople people={people} />
      ) : (
        numbers.length > 1 && <IconLine icon="users">{`${numbers.length} lugares`}</IconLine>
      )}
    </OrderCard>
  );
}
