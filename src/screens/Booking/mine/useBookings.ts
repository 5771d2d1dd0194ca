import { useCallback } from 'react';
import { myBookings } from '#/screens/Booking/mine/bookings';
import { whoComes } from '#/screens/Booking/mine/whoComes';
import { reread, useAnswer } from '#/services/query';

/** What the person has booked. Reading it again also asks again who comes along. */
export function useBookings() {
  const { data, error, isFetching, refetch } = useAnswer(myBookings);
  const readAgain = useCallback(
    (options?: { cancelRefetch: boolean }) => {
      reread(whoComes);
      return refetch(options);
    },
    [refetch],
  );
  return { data, error, isFetching, refetch: readAgain };
}
