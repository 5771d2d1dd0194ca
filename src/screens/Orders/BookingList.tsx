import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { Notice } from '#/components/Notice';
import { BookingCard } from '#/screens/Orders/BookingCard';
import { myBookings } from '#/screens/Orders/bookings';
import { OrderList } from '#/screens/Orders/OrderList';
import { requestInAppReview } from '#/screens/Orders/requestInAppReview';
import { useAnswer } from '#/services/query';
import { useScreenText } from '#/store/texts';
import { global } from '#/utils/global';

/** Everything that the person has booked. Holders see who comes along. */
export function BookingList({ isCredentialHolder }: { isCredentialHolder?: boolean }) {
  const bookings = useAnswer(myBookings);
  const { text } = useScreenText('COD_MEUS_AGENDAMENTOS_NAO_POSSUI_AGENDAMENTOS', 'schedulesMessages');
  useFocusEffect(
    useCallback(() => {
      // Somebody who has just booked something sees it here.
      if (global.hasNavigateToMySchedules) requestInAppReview();
      global.hasNavigateToMySchedules = false;
    }, []),
  );
  return (
    <OrderList
      query={bookings}
      keyOf={({ tipo, id }) => `${tipo}${id}`}
      empty={<Notice feature="bookings" text={text('texto1') || 'Nenhum agendamento encontrado'} />}
    >
      {(booking) => <BookingCard booking={booking} isCredentialHolder={isCredentialHolder} />}
    </OrderList>
  );
}
