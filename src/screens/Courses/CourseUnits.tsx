import { Answered } from '#/components/Answered';
import { Screen } from '#/components/Screen';
import { UnitPicker } from '#/components/UnitPicker';
import { classesQuery } from '#/screens/Courses/classes';
import { onlineSubscriptionsService } from '#/services/onlineSubscriptions';
import { useAnswer } from '#/services/query';

/** The units whose classes the catalogue shows. */
export default function CourseUnits() {
  const parameters = useAnswer(onlineSubscriptionsService.getParamsFilter);
  return (
    <Screen title="Unidades">
      <Answered query={parameters}>
        {(data) => <UnitPicker regions={data['unidades-grupos'] ?? []} query={classesQuery} />}
      </Answered>
    </Screen>
  );
}
