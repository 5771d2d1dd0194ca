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

/** The servers know people by their CPF, which stands in the family's records. */
function PeopleToCome() {
  const family = useFamilySync();
  return (
    <StepScreen title="Dependentes">
      <Unanswered query={family} />
    </StepScreen>
  );
}

/** The steps of an enrolment, one after the other, and behind the last one what became of it. */
export default function EnrolmentSteps() {
  const { step, person = '', parts } = useEnrolment()!;
  useEffect(() => {
    beginTurn();
  }, []);
  const { credentialList } = useRealm();
  if (!credentialList) return <PeopleToCome />;
  const name = stepsOf(step > 0 ? parts[person]?.course : undefined)[step];
  const Page = name ? pages[name] : DonePage;
  return <Page key={step} />;
}
