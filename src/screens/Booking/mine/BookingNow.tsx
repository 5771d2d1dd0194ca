import type { ReactElement } from 'react';
import { Answered } from '#/components/Answered';
import { Notice } from '#/components/Notice';
import { Screen, useLeaveDrawerScreen } from '#/components/Screen';
import { useReadOnFocus } from '#/contexts/useReadOnFocus';
import { type Booking, shareCard } from '#/screens/Booking/mine/bookings';
import { useBookings } from '#/screens/Booking/mine/useBookings';

type Props = {
  /** As it was when the screen was opened. Absent if a link opened it. */
  booking: Booking | undefined;
  title?: string;
  children: (booking: Booking) => ReactElement;
};

/** Reads the bookings again and hands on this one as it is now, or says that it is gone. */
export function BookingNow({ booking, title, children }: Props) {
  const bookings = useBookings();
  useReadOnFocus(bookings);
  const leave = useLeaveDrawerScreen();
  const now = bookings.data?.find((one) => booking && shareCard(one, booking));
  if (now) return children(now);
  return (
    <Screen title={title} onBack={leave}>
      <Answered query={{ ...bookings, data: bookings.data && null }}>
        {() => <Notice feature="bookings" text="Este agendamento não está mais na sua lista." />}
      </Answered>
    </Screen>
  );
}
