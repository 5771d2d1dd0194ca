/*
 * Lets the person change who comes along to a meal that is already booked. The outer component
 * asks the server for the group and shows `Unanswered` until there is data; the inner one starts
 * its ticks from the companions booked now. What counts is not the raw ticks but the list that
 * comes out of `chosenPeople`: it feeds the counter, the confirmation and the request alike.
 * Saving goes in order: confirm, send through `changeWhoComes`, then either the bookings or a
 * message.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Unanswered } from '#/components/Answered';
import { PeopleChoice } from '#/components/PeopleChoice';
import { Screen, useLeaveDrawerScreen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { useRealm } from '#/contexts/RealmContext';
import { tell } from '#/contexts/tell';
import { useParams } from '#/contexts/useParams';
import { chosenPeople, credentialsOf } from '#/screens/Booking/chosenPeople';
import { changeWhoComes } from '#/screens/Booking/mine/whoComes';
import { showBookings } from '#/screens/Booking/showBookings';
import { tellFound } from '#/screens/Booking/tellFound';
import { useFreshAnswer } from '#/screens/Booking/useFreshAnswer';
import { barredFrom } from '#/screens/Meals/barredFrom';
import { confirmCompanions } from '#/screens/Meals/confirmCompanions';
import { useRelatives } from '#/screens/Meals/useRelatives';
import { type BookingGroupMember, scheduleFoodsService } from '#/services/diningHall';
import type { MyScheduleItem } from '#/services/scheduling';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

/**
 * Merges this route into React Navigation's global list, so navigating here is type-checked to
 * hand over a whole `MyScheduleItem`.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      myScheduleEditDependents: MyScheduleItem;
    }
  }
}

/** The credential numbers of those who come along. */
const companionsOf = (group: BookingGroupMember[]) =>
  group.filter(({ agendado }) => agendado).map(({ credencial }) => credencial);

/** Changes who comes along to a meal that is booked. There can't be more people than before. */
export default function MyScheduleEditDependents() {
  const meal = useParams(routesName.myScheduleEditDependents);
  const { mainUserLogged } = useRealm();
  const leave = useLeaveDrawerScreen();
  const group = useFreshAnswer(scheduleFoodsService.dependentsInvited, {
    path: { credencial: mainUserLogged?.credencial },
    query: { grupoId: meal.grupoId },
  });
  // Only the data is looked at, so a group that is known stays on screen whatever else the query
  // reports.
  if (group.data) {
    // The key begins the choice anew when somebody has given up their place meanwhile.
    return <Companions key={companionsOf(group.data).join()} meal={meal} group={group.data} />;
  }
  return (
    <Screen title={strings.schedulingList.food} onBack={leave}>
      <Unanswered query={group} />
    </Screen>
  );
}

type Props = { meal: MyScheduleItem; group: BookingGroupMember[] };

function Companions({ meal, group }: Props) {
  const mainUser = useRealm().mainUserLogged!;
  const leave = useLeaveDrawerScreen();
  // With members 11 and 13 `agendado` and 12 not, this is [11, 13] and `places` is 2, the upper
  // limit for the new choice.
  const booked = companionsOf(group);
  const places = booked.length;
  const relatives = useRelatives(booked);
  // Companions of this very meal are not handed over, and whoever `barredFrom` is not told about
  // can come. Otherwise one marked `permiteAgendamento: false` could not be kept or ticked again.
  const barred = barredFrom(group.filter(({ agendado }) => !agendado));
  // `useState` reads `booked` only when the component mounts. A changed group gets in because the
  // key above mounts it anew.
  const [ticked, setTicked] = useState(booked);
  const people = chosenPeople(relatives, ticked, barred);
  // `choose` compares with this list: with 2 places and [11, 13] chosen, a tap that gives [11, 13,
  // 14] leaves just [14].
  const chosen = credentialsOf(people);

  // When all places are taken, tapping one more person replaces everybody who was chosen.
  const choose = (now: number[]) =>
    setTicked(now.length > places ? now.filter((one) => !chosen.includes(one)) : now);

  const save = async () => {
    if (!(await confirmCompanions(places, chosen.length, people))) return;
    // Whoever booked goes in `credencial`; `credenciais` holds the companions alone and is empty
    // when nobody comes along.
    const body = { credencial: mainUser.credencial, credenciais: chosen, grupoId: meal.grupoId };
    const send = () => scheduleFoodsService.editDependents({ body });
    const outcome = await changeWhoComes(meal, mainUser, [mainUser, ...people], send);
    if (outcome.step === 'made') return showBookings(strings.myScheduleEditDependents.success);
    // Neither made nor refused means that there is no clear yes or no, so the person is told what
    // could be found out.
    if (outcome.step !== 'refused') return tellFound(outcome, 'alterado');
    // Only a refusal gets this far. The screen stays open with its ticks, so another choice can be
    // tried.
    const fallback = { messageDescription: strings.requestError.bookingFailed };
    await tell(outcome.answer, { fallback, button: strings.messagesDialog.actionButtonContinue });
  };

  return (
    <Screen
      title={strings.schedulingList.food}
      onBack={leave}
      foot={<TolvButton title="Continuar" onPress={save} />}
    >
      <TolvText heading style={theme.text.heading}>
        {`Aqui você pode alterar ${places > 1 ? 'seus' : 'seu'} acompanhante`}
      </TolvText>
      <View style={styles.count}>
        <TolvText live style={styles.words}>
          {`Você selecionou ${chosen.length} de um máximo de  ${places} lugares disponíveis nesta reserva`}
        </TolvText>
        <TolvTextButton text="LIMPAR" onPress={() => setTicked([])} />
      </View>
      <PeopleChoice people={relatives} chosen={chosen} onChange={choose} barred={barred} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  count: { flexDirection: 'row', alignItems: 'center', gap: theme.space.m },
  words: { flex: 1 },
});
