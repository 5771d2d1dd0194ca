import type { NamesOf } from '#/contexts/useParams';
import { nestedStack } from '#/navigation/nestedStack';
import AvailableTimes from '#/screens/Meals/AvailableTimes';
import ConfirmSchedule from '#/screens/Meals/ConfirmSchedule';
import DoScheduleUnits from '#/screens/Meals/DoScheduleUnits';
import type { mealStack } from '#/screens/Meals/mealStack';
import QueueFoods from '#/screens/Meals/QueueFoods';
import SelectDependents from '#/screens/Meals/SelectDependents';
import { routesName as names } from '#/utils/routesName';

/** Meals at the dining halls, from who comes along to the booked table. */
export default nestedStack<NamesOf<typeof mealStack>>([
  [names.mealsNavigator.selectDependents, SelectDependents],
  [names.mealsNavigator.doScheduleUnits, DoScheduleUnits],
  [names.mealsNavigator.queueFoods, QueueFoods],
  [names.mealsNavigator.availableTimes, AvailableTimes],
  [names.mealsNavigator.foodsConfirmSchedule, ConfirmSchedule],
]);
