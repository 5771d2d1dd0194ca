/*
 * Shows one booking and lets the person cancel it. The route brings the booking as it was when the
 * screen was opened, `BookingNow` looks up its present state, and `Details` works with that.
 * `step` leads from the button to the question and on to the request, whose outcome either leaves
 * the screen or returns to the first step with a message.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { QrCode } from '#/components/QrCode';
import { Screen, useLeaveDrawerScreen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { ViewPager } from '#/components/ViewPager';
import { tell } from '#/contexts/tell';
import { useParams } from '#/contexts/useParams';
import { toast } from '#/platform/toast';
import { kindOf } from '#/screens/Booking/kinds';
import { BookingFacts } from '#/screens/Booking/mine/BookingFacts';
import { BookingNow } from '#/screens/Booking/mine/BookingNow';
import type { Booking } from '#/screens/Booking/mine/bookings';
import { cancelBooking } from '#/screens/Booking/mine/cancelBooking';
import { useKind } from '#/screens/Booking/mine/useKind';
import { useWhoComes } from '#/screens/Booking/mine/whoComes';
import { tellFound } from '#/screens/Booking/tellFound';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

const { myScheduleDetails: words, requestError } = strings;

/**
 * Adds the parameters of this route to React Navigation's global types, so that `navigate` calls
 * are checked against them.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      myScheduleDetails: { booking: Booking; isCredentialHolder?: boolean };
    }
  }
}

/** The details of a booking, where it can be cancelled. Pools have their own: `AppointmentDetails`. */
export default function MyScheduleDetails() {
  // A link can open the screen without a booking. `BookingNow` then finds none, and `Details` is
  // not mounted.
  const { booking, isCredentialHolder } = useParams(routesName.myScheduleDetails);
  return (
    <BookingNow booking={booking}>
      {(now) => <Details booking={now} isCredentialHolder={isCredentialHolder} />}
    </BookingNow>
  );
}

function Details({ booking, isCredentialHolder }: { booking: Booking; isCredentialHolder?: boolean }) {
  const navigation = useNavigation();
  const leave = useLeaveDrawerScreen();
  const { title } = useKind(booking.tipo);
  const people = useWhoComes(booking, isCredentialHolder);
  // This is 0 for a booking just made, whose `numbers` are still empty. The question then uses the
  // general words, as for a single place; with 3 it speaks of "os 3 lugares".
  const places = booking.numbers.length;
  // `asked` and `sending` share one foot, so the question stays in view while the request runs.
  const [step, setStep] = useState<'shown' | 'asked' | 'sending'>('shown');

  const cancel = async () => {
    setStep('sending');
    const outcome = await cancelBooking(booking);
    if (outcome.step === 'made') {
      toast(words.success);
      // `cancelBooking` has already taken the booking out of the list, so this screen has nothing
      // left to show.
      return leave();
    }
    // Back to the first step before any message, so that the person can try again.
    setStep('shown');
    // Not awaited: "Excluir" would stay locked as long as the dialog is open.
    if (outcome.step !== 'refused') return void tellFound(outcome, 'excluído');
    const fallback = { messageDescription: requestError.bookingFailed };
    // Only the dialog's action leaves the screen. Any other way of closing it keeps the booking in
    // view.
    tell(outcome.answer, { fallback }).then((result) => result === 'action' && leave());
  };

  // Companions can be edited only for meals, and only if somebody comes along: `people` includes
  // the person who booked, so it takes at least two. The negative button is disabled during
  // `sending`, because going back would not recall the request.
  const foot =
    step === 'shown' ? (
      <>
        <TolvButton title={words.buttonDelete} onPress={() => setStep('asked')} />
        {people.length > 1 && kindOf(booking.tipo)?.peopleScreens === 'meals' && (
          <TolvButton
            title={words.buttonEditCompanions}
            look="plain"
            onPress={() => navigation.navigate(routesName.myScheduleEditDependents, booking)}
          />
        )}
      </>
    ) : (
      <>
        <TolvText live style={styles.question}>
          {places > 1
            ? `Tem certeza que deseja\nexcluir os ${places} lugares deste agendamento?`
            : words.infoMessage}
        </TolvText>
        <TolvButton title={words.buttonPositive} onPress={cancel} />
        <TolvButton
          title={words.buttonNegative}
          look="plain"
          disabled={step === 'sending'}
          onPress={() => setStep('shown')}
        />
      </>
    );

  // The codes give way while the question shows. There is one page for each place, so `ids` of q1
  // and q3 make two pages; kinds that aren't grouped get no `ids` from the list and show no pager.
  return (
    <Screen title={title} onBack={leave} foot={foot}>
      <BookingFacts booking={booking} people={people} />
      {step === 'shown' && !!booking.ids?.length && (
        <View style={styles.codes}>
          <ViewPager>
            {booking.ids.map((code) => (
              <View key={code} style={styles.code}>
                <QrCode value={code} size={250} />
              </View>
            ))}
          </ViewPager>
        </View>
      )}
    </Screen>
  );
}

/**
 * The fixed height of 300 leaves 50 beyond the QR code's 250.
 */
const styles = StyleSheet.create({
  question: { ...theme.text.name, textAlign: 'center' },
  codes: { height: 300, marginTop: theme.space.m },
  code: { alignItems: 'center' },
});
