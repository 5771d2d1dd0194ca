import { BookingQuestion } from '#/components/BookingQuestion';
import { timeOf } from '#/components/TimesOfDay';
import { useRealm } from '#/contexts/RealmContext';
import { myBookings } from '#/screens/Booking/mine/bookings';
import { peopleIn } from '#/screens/Booking/useFamily';
import { WhoComes } from '#/screens/Booking/WhoComes';
import { book } from '#/screens/Meals/booking';
import { useMeal } from '#/screens/Meals/meal';
import { mealStack } from '#/screens/Meals/mealStack';
import { Turn } from '#/screens/Meals/Turn';
import { useAnswer } from '#/services/query';
import { strings } from '#/utils/strings';
import { unitName } from '#/utils/unitName';

/** The last look at a meal before it is booked. */
export default function ConfirmSchedule() {
  const navigation = mealStack.useNavigation();
  const { mainUserLogged, credentialList } = useRealm();
  const { unit, day = '', slot, companions } = useMeal();
  const party = peopleIn(credentialList, companions);
  // What is there by now is known by the time that somebody says yes.
  useAnswer(myBookings);

  const send = async () => {
    if ((await book()) === 'action') navigation.goBack();
  };
  return (
    <BookingQuestion
      heading={strings.schedulingList.food}
      place={unitName(unit?.nome)}
      day={day}
      time={slot ? timeOf(slot) : ''}
      question={strings.exposureConfirmation.textConfirm}
      top={<Turn screensAbove={2} />}
      onYes={send}
      onNo={navigation.goBack}
    >
      {mainUserLogged && party.length > 0 && <WhoComes people={[mainUserLogged, ...party]} />}
    </BookingQuestion>
  );
}
