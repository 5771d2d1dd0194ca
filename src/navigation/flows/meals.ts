import { nestedStack } from '#/navigation/nestedStack';
import AvailableTimes from '#/screens/Meals/AvailableTimes';
import ConfirmSchedule from '#/screens/Meals/ConfirmSchedule';
import DoScheduleUnits from '#/screens/Meals/DoScheduleUnits';
import type { mealStack } from '#/screens/Meals/mealStack';
import QueueFoods from '#/screens/Meals/QueueFoods';
import SelectDependents from '#/screens/Meals/SelectDependents';

/** Meals at the dining halls, from who comes along to the booked table. */
export default nestedStack<typeof mealStack>({
  selectDependents: SelectDependents,
  doScheduleUnits: DoScheduleUnits,
  queueFoods: QueueFoods,
  availableTimes: AvailableTimes,
  foodsConfirmSchedule: ConfirmSchedule,
});
