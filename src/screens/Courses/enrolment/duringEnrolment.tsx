import type { ComponentType } from 'react';
import { useEnrolment } from '#/screens/Courses/enrolment/enrolment';

/** Draws a screen only while there is an enrolment: it may stay open for a moment after that has ended. */
export function duringEnrolment(Screen: ComponentType) {
  return function During() {
    const isUnderWay = useEnrolment((enrolment) => !!enrolment);
    return isUnderWay && <Screen />;
  };
}
