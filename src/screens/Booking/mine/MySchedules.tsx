import { Screen, useLeaveDrawerScreen } from '#/components/Screen';
import { BookingList } from '#/screens/Booking/mine/BookingList';
import { strings } from '#/utils/strings';

/** The list of bookings, opened from the booking menu. */
export default function MySchedules() {
  return (
    <Screen title={strings.schedulingList.mySchedulesItem} onBack={useLeaveDrawerScreen()} ground fixed>
      <BookingList />
    </Screen>
  );
}
