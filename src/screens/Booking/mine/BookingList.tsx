/*
 * Shows the person's bookings as cards, with `OrderList` handling the query and `BookingCard` each
 * entry.
 */
import { Notice } from '#/components/Notice';
import { OrderList } from '#/components/OrderList';
import { BookingCard } from '#/screens/Booking/mine/BookingCard';
import { useBookings } from '#/screens/Booking/mine/useBookings';
import { useScreenText } from '#/store/texts';

/** Everything that the person has booked. A credential's holder also sees who comes along. */
export function BookingList({ isCredentialHolder }: { isCredentialHolder?: boolean }) {
  const bookings = useBookings();
  const { text } = useScreenText('COD_MEUS_AGENDAMENTOS_NAO_POSSUI_AGENDAMENTOS', 'schedulesMessages');
  // The key starts with the kind, so equal numbers of two kinds stay apart. A booking that has no
  // number yet uses its start instead.
  return (
    <OrderList
      query={bookings}
      keyOf={({ tipo, id, dataInicio }) => `${tipo}${id || dataInicio}`}
      empty={<Notice feature="bookings" text={text('texto1') || 'Nenhum agendamento encontrado'} />}
    >
      {(booking) => <BookingCard booking={booking} isCredentialHolder={isCredentialHolder} />}
    </OrderList>
  );
}
