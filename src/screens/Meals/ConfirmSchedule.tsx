/*
 * Shows the chosen unit, day, time and people and books the meal on a yes. It reads everything
 * from the shared `useMeal` state that the earlier screens have filled and takes no parameters.
 */
import { BookingQuestion } from '#/components/BookingQuestion';
import { timeOf } from '#/components/TimesOfDay';
import { useRealm } from '#/contexts/RealmContext';
import { BookingPeople } from '#/screens/Booking/BookingPeople';
import { chosenPeople } from '#/screens/Booking/chosenPeople';
import { myBookings } from '#/screens/Booking/mine/bookings';
import { bookMeal } from '#/screens/Meals/bookMeal';
import { useMeal } from '#/screens/Meals/meal';
import { mealStack } from '#/screens/Meals/mealStack';
import { Turn } from '#/screens/Meals/Turn';
import { useAnswer } from '#/services/query';
import { strings } from '#/utils/strings';
import { unitName } from '#/utils/unitName';

/** The last screen: what was chosen, and whether to book it. */
export default function ConfirmSchedule() {
  const navigation = mealStack.useNavigation();
  const { mainUserLogged, credentialList } = useRealm();
  // `day` and `slot` are optional in that state, so both fall back to an empty text instead of
  // breaking the screen.
  const { unit, day = '', slot, companions } = useMeal();
  // Looks up the companions among the stored credentials. The person who books is put in front of
  // them below, and someone who comes alone gets no list of people.
  const party = chosenPeople(credentialList, companions);
  // `bookOnce` must know what was booked before, to tell the new booking from it.
  useAnswer(myBookings);

  // `bookMeal` does the booking and gives back a choice. "action" leads back to the times to
  // choose again; after any other result this screen does nothing more itself.
  const send = async () => {
    if ((await bookMeal()) === 'action') navigation.goBack();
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
      {mainUserLogged && party.length > 0 && <BookingPeople people={[mainUserLogged, ...party]} />}
    </BookingQuestion>
  );
}
