import { coursesStack } from '#/screens/Courses/coursesStack';
import { changeParticipant } from '#/screens/Courses/enrolment/enrolment';
import { rereadSubscriptions } from '#/screens/Courses/subscriptions/rereadSubscriptions';
import { BankPage } from '#/screens/Paying/BankPage';

/** The bank's page for a debit card. It leads back to `DonePage`, which then shows what the bank has decided. */
export default function DebitPage() {
  const navigation = coursesStack.useNavigation();
  const { payment } = coursesStack.useParams('debitPaymentAuth');
  const showOutcome = (settled: typeof payment) => {
    changeParticipant({ payment: settled });
    rereadSubscriptions();
    navigation.goBack();
  };
  return <BankPage payment={payment} onDone={showOutcome} />;
}
