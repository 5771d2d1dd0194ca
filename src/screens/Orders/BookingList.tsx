/*
 * Shows the bookings from `useBookings` as cards and leaves reading them again to `OrderList`. A
 * card's key joins `tipo` with `id`, or with `dataInicio` where the id is missing or 0, so entries
 * without an id are told apart by type and start.
 */
import { Notice } from '#/components/Notice';
import { BookingCard } from '#/screens/Orders/BookingCard';
import { OrderList } from '#/screens/Orders/OrderList';
import { useBookings } from '#/screens/Orders/useBookings';
import { useScreenText } from '#/store/texts';

/** Everything that the person has booked. Holders see who comes along. */
export function BookingList({ isCredentialHolder }: { isCredentialHolder?: boolean }) {
  const bookings = useBookings();
  const { text } = useScreenText('COD_MEUS_AGENDAMENTOS_NAO_POSSUI_AGENDAMENTOS', 'schedulesMessages');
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
