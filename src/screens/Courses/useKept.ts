import { useEffect, useRef } from 'react';
import { changePart, type Part } from '#/screens/Courses/enrolment';

/** Keeps what was typed in a step when it is left, whichever way. */
export function useKept(typed: Partial<Part>) {
  const latest = useRef(typed);
  useEffect(() => {
    latest.current = typed;
  });
  useEffect(() => () => changePart(latest.current), []);
}
