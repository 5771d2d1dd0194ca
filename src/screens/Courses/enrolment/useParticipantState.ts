import type { SetStateAction } from 'react';
import {
  changeParticipant,
  type Participant,
  participantOf,
  useEnrolment,
  useParticipant,
} from '#/screens/Courses/enrolment/enrolment';

/** Like `useState`, but kept in the enrolment: whoever comes back to a step finds what they typed. */
export function useParticipantState<Name extends keyof Participant>(
  name: Name,
  first: NonNullable<Participant[Name]>,
) {
  type Value = NonNullable<Participant[Name]>;
  const value: Value = useParticipant()[name] ?? first;
  const change = (next: SetStateAction<Value>) => {
    const enrolment = useEnrolment.getState();
    if (!enrolment) return;
    const before: Value = participantOf(enrolment)[name] ?? first;
    changeParticipant({ [name]: next instanceof Function ? next(before) : next });
  };
  return [value, change] as [Value, typeof change];
}
