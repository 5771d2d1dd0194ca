/*
 * Begins the booking of a meal with the question of who comes along. Without a logged user it
 * shows `FamilyToCome`; somebody without relatives gets the units directly, and the others tick
 * their companions first. The ticks stay local until "Continuar" writes them to `useMeal`, from
 * where `party` reads them for the later requests.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { FamilyToCome } from '#/components/FamilyToCome';
import { Loading } from '#/components/Loading';
import { PeopleChoice } from '#/components/PeopleChoice';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { useFlowEnd } from '#/contexts/keptWork';
import { useRealm } from '#/contexts/RealmContext';
import { toast } from '#/platform/toast';
import { chosenPeople, credentialsOf } from '#/screens/Booking/chosenPeople';
import { useFreshAnswer } from '#/screens/Booking/useFreshAnswer';
import { barredFrom } from '#/screens/Meals/barredFrom';
import DoScheduleUnits from '#/screens/Meals/DoScheduleUnits';
import { useMeal } from '#/screens/Meals/meal';
import { mealStack } from '#/screens/Meals/mealStack';
import { endMeal } from '#/screens/Meals/queue';
import { useRelatives } from '#/screens/Meals/useRelatives';
import { scheduleFoodsService } from '#/services/diningHall';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

/** The first screen: who comes along. Whoever can't bring anybody gets the units at once. */
export default function SelectDependents() {
  const { mainUserLogged } = useRealm();
  // This screen stays below the others, so it goes when the whole flow is left.
  useFlowEnd(endMeal);
  return mainUserLogged ? <Beginning /> : <FamilyToCome title={strings.schedulingList.food} />;
}

function Beginning() {
  // Decided once, on mount: a list of relatives that changes later does not swap the screen under
  // the person's hands.
  const [comesAlone] = useState(!useRelatives().length);
  return comesAlone ? <DoScheduleUnits /> : <WhoComesAlong />;
}

function WhoComesAlong() {
  const navigation = mealStack.useNavigation();
  const { mainUserLogged } = useRealm();
  const relatives = useRelatives();
  const [companions, setCompanions] = useState<number[]>([]);
  const { data, error, isFetched } = useFreshAnswer(scheduleFoodsService.dependentsToInvite, {
    path: { credencial: mainUserLogged?.credencial },
  });
  // `data` is undefined before the first answer, and `barredFrom` then takes an empty list and
  // bars nobody. A failed first request thus still lets the person go on, with the toast below as
  // the only hint.
  const barred = barredFrom(data);

  // Coming back to this screen starts with no ticks. `useCallback` keeps the function the same
  // between renders; a new one each time would run the effect again and wipe every tick at once.
  useFocusEffect(useCallback(() => setCompanions([]), []));
  useEffect(() => {
    if (error) toast('Não foi possível confirmar a disponibilidade de seus dependentes');
  }, [error]);

  const goOn = () => {
    // Ticks are checked against the newest answer here: with 123458 and 123459 ticked and the
    // first barred since, only [123459] is stored.
    useMeal.setState({ companions: credentialsOf(chosenPeople(relatives, companions, barred)) });
    navigation.navigate('doScheduleUnits');
  };
  return (
    <Screen title={strings.schedulingList.food} foot={<TolvButton title="Continuar" onPress={goOn} />}>
      <TolvText style={theme.text.strong}>
        Esses são os dependentes vinculados a sua Credencial. Se quiser, pode marca-los como acompanhantes.
      </TolvText>
      {isFetched ? (
        <PeopleChoice people={relatives} chosen={companions} onChange={setCompanions} barred={barred} />
      ) : (
        <Loading />
      )}
    </Screen>
  );
}
