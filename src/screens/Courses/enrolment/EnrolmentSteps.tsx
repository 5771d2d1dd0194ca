/*
 * Picks the page that belongs to the enrolment's current step. The step is an index into the list
 * from `stepsOf`, which depends on the chosen participant's course, so moving on means changing
 * the record and not navigating. While the family's records are missing, a waiting page stands in
 * for every step.
 */
import { type ComponentType, useEffect } from 'react';
import { Unanswered } from '#/components/Answered';
import { useFamilySync } from '#/contexts/familySync';
import { useRealm } from '#/contexts/RealmContext';
import { DataStep } from '#/screens/Courses/enrolment/DataStep';
import { DonePage } from '#/screens/Courses/enrolment/DonePage';
import { useEnrolment } from '#/screens/Courses/enrolment/enrolment';
import { PaymentStep } from '#/screens/Courses/enrolment/PaymentStep';
import { PersonStep } from '#/screens/Courses/enrolment/PersonStep';
import { QuestionsStep } from '#/screens/Courses/enrolment/QuestionsStep';
import { StepScreen } from '#/screens/Courses/enrolment/StepScreen';
import { type StepName, stepsOf } from '#/screens/Courses/enrolment/steps';
import { TermStep } from '#/screens/Courses/enrolment/TermStep';
import { beginTurn } from '#/screens/Courses/enrolment/turn';

const pages: Record<StepName, ComponentType> = {
  person: PersonStep,
  data: DataStep,
  questions: QuestionsStep,
  term: TermStep,
  payment: PaymentStep,
};

/** Waits for the family's records: the servers ask for the CPF that stands there. */
function WaitForFamily() {
  const family = useFamilySync();
  return (
    <StepScreen title="Dependentes">
      <Unanswered query={family} />
    </StepScreen>
  );
}

/** Shows the current step of the enrolment, and `DonePage` after the last one. */
export default function EnrolmentSteps() {
  const { step, person = '', participants } = useEnrolment()!;
  // The empty list ties this to the opening of the screen; a change of step doesn't begin the turn
  // again.
  useEffect(() => {
    beginTurn();
  }, []);
  const { credentialList } = useRealm();
  if (!credentialList) return <WaitForFamily />;
  // At step 0 no participant's course is taken into account, even if `person` is set. An index
  // past the end gives no name: with two steps, step 2 leads to `DonePage`.
  const name = stepsOf(step > 0 ? participants[person]?.course : undefined)[step];
  const Page = name ? pages[name] : DonePage;
  return <Page key={step} />;
}
