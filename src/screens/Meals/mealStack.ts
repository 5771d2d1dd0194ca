import { stackOf } from '#/contexts/useParams';

/** The screens that book a meal. What the person chooses in them is held by `useMeal`. */
export const mealStack = stackOf<{
  selectDependents: undefined;
  doScheduleUnits: undefined;
  queueFoods: undefined;
  availableTimes: undefined;
  foodsConfirmSchedule: undefined;
}>();
