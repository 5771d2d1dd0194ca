import { StackActions } from '@react-navigation/native';
import { coursesStack } from '#/screens/Courses/coursesStack';
import { enterQueue } from '#/screens/Courses/enrolment/turn';

/** Enters a class's queue, and opens the waiting screen or, if it is the person's turn, the first step. */
export function useEnter() {
  const navigation = coursesStack.useNavigation();
  return async (...[activity, details, birth]: Parameters<typeof enterQueue>) => {
    const next = await enterQueue(activity, details, birth);
    if (!next) return;
    const name = next === 'waiting' ? 'inscriptionQueue' : 'dependentsActivityInscription';
    navigation.dispatch(birth ? StackActions.replace(name) : StackActions.push(name));
  };
}
