import { type ComponentType, useEffect } from 'react';
import { coursesStack } from '#/screens/Courses/coursesStack';
import { useEnrolment } from '#/screens/Courses/enrolment/enrolment';

/** A screen that belongs to the enrolment under way. Without one, as after a reload, it leads to the catalogue. */
export function duringEnrolment(Screen: ComponentType) {
  return function During() {
    const navigation = coursesStack.useNavigation();
    const isUnderWay = useEnrolment((enrolment) => !!enrolment);
    // biome-ignore lint/correctness/useExhaustiveDependencies: whoever ends an enrolment leads on from it
    useEffect(() => {
      if (!isUnderWay) navigation.reset({ index: 0, routes: [{ name: 'listActivities' }] });
    }, []);
    return isUnderWay && <Screen />;
  };
}
