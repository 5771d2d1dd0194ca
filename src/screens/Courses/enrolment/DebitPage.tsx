import { coursesStack } from '#/screens/Courses/coursesStack';
import { changePart } from '#/screens/Courses/enrolment/enrolment';
import { readAnew } from '#/screens/Courses/subscriptions/readAnew';
import { BankPage } from '#/screens/Paying/BankPage';

/** The holder of a debit card agrees at the bank. Below lies what became of the enrolment, which follows the bank's word. */
export default function DebitPage() {
  const navigation = coursesStack.useNavigation();
  const { payment } = coursesStack.useParams('debitPaymentAuth');
  const showOutcome = (settled: typeof payment) => {
    changePart({ payment: settled });
    readAnew();
    navigation.goBack();
  };
  return <BankPage payment={payment} onDone={showOutcome} />;
}
