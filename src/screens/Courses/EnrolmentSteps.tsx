/*
 * Shows one page of an enrolment at a time: the step number picks a name from stepsOf, and the
 * name picks the page.
 */
import { type ComponentType, useEffect } from 'react';
import { DataStep } from '#/screens/Courses/DataStep';
import { DonePage } from '#/screens/Courses/DonePage';
import { useEnrolment } from '#/screens/Courses/enrolment';
import { PaymentStep } from '#/screens/Courses/PaymentStep';
import { PersonStep } from '#/screens/Courses/PersonStep';
import { QuestionsStep } from '#/screens/Courses/QuestionsStep';
import { type StepName, stepsOf } from '#/screens/Courses/steps';
import { TermStep } from '#/screens/Courses/TermStep';
import { beginTurn } from '#/screens/Courses/turn';

const pages: Record<StepName, ComponentType> = {
  person: PersonStep,
  data: DataStep,
  questions: QuestionsStep,
  term: TermStep,
  payment: PaymentStep,
};

/** The steps of an enrolment, one after the other, and behind the last one what became of it. */
export default function EnrolmentSteps() {
  const { step, person = '', parts } = useEnrolment()!;
  useEffect(() => {
    beginTurn();
  }, []);
  // At step 0 the names are looked up without a course. An index behind the last name gives
  // undefined, which leads to DonePage.
  const name = stepsOf(step > 0 ? parts[person]?.course : undefined)[step];
  const Page = name ? pages[name] : DonePage;
  // The key mounts a fresh page at each step.
  return <Page key={step} />;
}
