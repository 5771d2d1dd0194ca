/*
 * Lets the person narrow the catalogue by units. The picker is given the same classesQuery that
 * the catalogue lists by, so the button at the foot has nothing to hand over and just goes back.
 * Parameters without unit groups give the picker no regions.
 */
import { Answered } from '#/components/Answered';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { UnitPicker } from '#/components/UnitPicker';
import { classesQuery } from '#/screens/Courses/classes';
import { coursesStack } from '#/screens/Courses/coursesStack';
import { onlineSubscriptionsService } from '#/services/onlineSubscriptions';
import { useAnswer } from '#/services/query';

export default function CourseUnits() {
  const navigation = coursesStack.useNavigation();
  const parameters = useAnswer(onlineSubscriptionsService.getParamsFilter);
  return (
    <Screen title="Unidades" foot={<TolvButton title="Ver resultados" onPress={navigation.goBack} />}>
      <Answered query={parameters}>
        {(data) => <UnitPicker regions={data['unidades-grupos'] ?? []} query={classesQuery} />}
      </Answered>
    </Screen>
  );
}
