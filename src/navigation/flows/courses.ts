import { nestedStack } from '#/navigation/nestedStack';
import ActivityDetail from '#/screens/Courses/ActivityDetail';
import ClassFilter from '#/screens/Courses/ClassFilter';
import CourseUnits from '#/screens/Courses/CourseUnits';
import type { coursesStack } from '#/screens/Courses/coursesStack';
import BirthDate from '#/screens/Courses/enrolment/BirthDate';
import DebitPage from '#/screens/Courses/enrolment/DebitPage';
import { duringEnrolment } from '#/screens/Courses/enrolment/duringEnrolment';
import EnrolmentSteps from '#/screens/Courses/enrolment/EnrolmentSteps';
import InscriptionQueue from '#/screens/Courses/enrolment/InscriptionQueue';
import Observation from '#/screens/Courses/enrolment/Observation';
import ListActivities from '#/screens/Courses/ListActivities';
import MyInscriptions from '#/screens/Courses/subscriptions/MyInscriptions';
import SubscriptionDetail from '#/screens/Courses/subscriptions/SubscriptionDetail';

/** Courses and workshops, from the catalogue to a subscription. */
export default nestedStack<typeof coursesStack>({
  listActivities: ListActivities,
  GenericFilterUnits: CourseUnits,
  activityDetail: ActivityDetail,
  queue: BirthDate,
  inscriptionQueue: duringEnrolment(InscriptionQueue),
  dependentsActivityInscription: duringEnrolment(EnrolmentSteps),
  dataInscriptionObservation: duringEnrolment(Observation),
  debitPaymentAuth: duringEnrolment(DebitPage),
  myInscriptionDetail: SubscriptionDetail,
  filter: ClassFilter,
  myInscriptions: MyInscriptions,
});
