import type { SetStateAction } from 'react';
import { changePart, type Part, partOf, useEnrolment, usePart } from '#/screens/Courses/enrolment/enrolment';

/** A state that lies in the record: what is typed in a step is there again, whichever way it was left. */
export function usePartState<Name extends keyof Part>(name: Name, first: NonNullable<Part[Name]>) {
  type Value = NonNullable<Part[Name]>;
  const value: Value = usePart()[name] ?? first;
  const change = (next: SetStateAction<Value>) => {
    const enrolment = useEnrolment.getState();
    if (!enrolment) return;
    const before: Value = partOf(enrolment)[name] ?? first;
    changePart({ [name]: next instanceof Function ? next(before) : next });
  };
  return [value, change] as [Value, typeof change];
}
