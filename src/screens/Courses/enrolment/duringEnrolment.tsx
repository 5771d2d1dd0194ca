import type { ComponentType } from 'react';
import { useEnrolment } from '#/screens/Courses/enrolment/enrolment';

/** A screen that belongs to the enrolment under way. It may stand for a moment longer than that. */
export function duringEnrolment(Screen: ComponentType) {
  return function During() {
    const isUnderWay = useEnrolment((enrolment) => !!enrolment);
    return isUnderWay && <Screen />;
  };
}
