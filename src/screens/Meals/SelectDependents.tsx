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
import { numbersOf, peopleIn, useRelatives } from '#/screens/Booking/useFamily';
import { useFreshAnswer } from '#/screens/Booking/useFreshAnswer';
import { barredFrom } from '#/screens/Meals/barred';
import DoScheduleUnits from '#/screens/Meals/DoScheduleUnits';
import { useMeal } from '#/screens/Meals/meal';
import { mealStack } from '#/screens/Meals/mealStack';
import { endMeal } from '#/screens/Meals/queue';
import { scheduleFoodsService } from '#/services/diningHall';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

/** Where a meal begins. Whoever can bring nobody along chooses the unit at once. */
export default function SelectDependents() {
  const { mainUserLogged } = useRealm();
  // It lies below the other screens for as long as the meal is being booked.
  useFlowEnd(endMeal);
  return mainUserLogged ? <Beginning /> : <FamilyToCome title={strings.schedulingList.food} />;
}

function Beginning() {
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
  const barred = barredFrom(data);

  useFocusEffect(useCallback(() => setCompanions([]), []));
  useEffect(() => {
    if (error) toast('Não foi possível confirmar a disponibilidade de seus dependentes');
  }, [error]);

  const goOn = () => {
    useMeal.setState({ companions: numbersOf(peopleIn(relatives, companions, barred)) });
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
