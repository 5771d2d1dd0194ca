/*
 * Asks for the last yes to a booking and sends it. The offer, the time and the people come from
 * the shared choice, while the kind's flow decides the wording, the extra plates and where a no
 * leads. A yes calls `makeBooking`; a booking that was made opens the list of bookings, a refusal
 * is explained, and any other outcome goes to `tellFound`. `Places` writes the number of places
 * into the same choice before that.
 */
import { StackActions } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { BookingQuestion } from '#/components/BookingQuestion';
import { Stepper } from '#/components/form/Stepper';
import { Plate } from '#/components/Plate';
import { RichText } from '#/components/RichText';
import { timeOf } from '#/components/TimesOfDay';
import { TolvText } from '#/components/tolvText';
import { BookingPeople } from '#/screens/Booking/BookingPeople';
import { bookingStack } from '#/screens/Booking/bookingStack';
import { makeBooking, useChoice } from '#/screens/Booking/choice';
import { flowOf, kindOf } from '#/screens/Booking/kinds';
import { myBookings } from '#/screens/Booking/mine/bookings';
import { showBookings } from '#/screens/Booking/showBookings';
import { tellFound } from '#/screens/Booking/tellFound';
import { tellRefused } from '#/screens/Booking/tellRefused';
import { useAnswer } from '#/services/query';
import { useScreenText } from '#/store/texts';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';
import { unitName } from '#/utils/unitName';

const { exposureConfirmation: words, scheduleConfirmation } = strings;

/** The last screen: what was chosen, and whether to book it. */
export default function ConfirmBooking() {
  const navigation = bookingStack.useNavigation();
  const { kind, offer, day, slot, people, booker, changed } = useChoice()!;
  const flow = flowOf(kind);
  // `bookOnce` must know what was booked before, to tell the new booking from it.
  useAnswer(myBookings);
  // Some kinds have words of their own, which may differ between a new booking and a changed one.
  const own = flow.says?.(changed);
  const question = useScreenText(own?.question ?? '', 'schedulesMessages');
  const done = useScreenText(own?.done ?? '', 'schedulesMessages');

  const send = async () => {
    // Takes no arguments: what the person set here must be in the choice by now.
    const outcome = await makeBooking();
    if (outcome.step === 'made') {
      // Only the first person is compared with the one who books; `showsToOthers` counts just when
      // they differ.
      const forSomebodyElse = people[0]?.credencial !== booker.credencial;
      const said = done.text('texto1') || scheduleConfirmation.success;
      return showBookings(said, forSomebodyElse ? flow.showsToOthers : undefined);
    }
    // The word says what was tried: `alterado` for a changed booking, `feito` for a new one.
    if (outcome.step !== 'refused') return tellFound(outcome, changed ? 'alterado' : 'feito');
    const read = await tellRefused(kind, outcome.answer);
    // Goes back only if the person pressed the action button and the kind wants that after a
    // refusal.
    if (read === 'action' && flow.refusedLeadsBack) navigation.goBack();
  };
  // Where a no leads: the first screen of this stack, the scheduling menu, or one step back if the
  // flow names nothing.
  const leave = {
    offers: () => navigation.dispatch(StackActions.popToTop()),
    menu: () => showOnly(routesName.scheduling),
    back: () => navigation.goBack(),
  }[flow.no ?? 'back'];
  // With `startsFrom`, a time of 14:30 is shown as `A partir das 14h30`.
  const time = timeOf(slot);
  return (
    <BookingQuestion
      heading={flow.heading?.(offer) ?? kindOf(kind)!.label}
      place={unitName(offer.unit)}
      day={day}
      time={flow.startsFrom ? `A partir das ${time.replace(':', 'h')}` : time}
      question={question.text('texto1') || (flow.question ?? words.textConfirm)}
      yes={question.button('botao1')}
      no={question.button('botao2')}
      yellow={flow.yellow}
      onYes={send}
      onNo={leave}
    >
      {flow.several && !flow.party && <Places />}
      {flow.price && <Price cod={flow.price} />}
      {(flow.party || flow.price) && people.length > 0 && <BookingPeople people={people} />}
    </BookingQuestion>
  );
}

/** How many places. All of them are booked in the person's own name. */
function Places() {
  const { places, slot } = useChoice()!;
  // A missing limit or one of 0 gives 1, so the stepper's highest value never falls below its
  // lowest; a limit of 4 gives 4.
  const most = Math.max(1, slot.limite_agendamentos ?? 1);
  return (
    <View style={styles.places}>
      <TolvText style={theme.text.strong}>{words.scheduleQuantity}</TolvText>
      <TolvText>{words.limitQuantity.replace('XX', String(most))}</TolvText>
      <Stepper
        label={words.scheduleQuantity}
        value={places}
        least={1}
        most={most}
        onChange={(next) => useChoice.setState({ places: next })}
      />
    </View>
  );
}

/**
 * Says that the prices could not be loaded for as long as the text is missing or empty.
 */
function Price({ cod }: { cod: string }) {
  const { text } = useScreenText(cod, 'schedulesMessages');
  return (
    <Plate feature="bookings" icon="credit-card">
      <RichText>
        {text('texto1') || 'Não foi possível carregar mais informações sobre preços de exames'}
      </RichText>
    </Plate>
  );
}

const styles = StyleSheet.create({ places: { alignItems: 'center' } });
