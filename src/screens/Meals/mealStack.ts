import { stackOf } from '#/contexts/useParams';

/** The screens of a meal's booking. What is chosen in them stands in one record, `useMeal`. */
export const mealStack = stackOf<{
  selectDependents: undefined;
  doScheduleUnits: undefined;
  queueFoods: undefined;
  availableTimes: undefined;
  foodsConfirmSchedule: undefined;
}>();
