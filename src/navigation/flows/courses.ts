import type { NamesOf } from '#/contexts/useParams';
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
import { routesName } from '#/utils/routesName';

const names = routesName.activityInscriptionNavigator;

/** Courses and workshops, from the catalogue to a subscription. */
export default nestedStack<NamesOf<typeof coursesStack>>([
  [names.listActivities, ListActivities],
  [names.GenericFilterUnits, CourseUnits],
  [names.activityDetail, ActivityDetail],
  [names.queue, BirthDate],
  [names.inscriptionQueue, duringEnrolment(InscriptionQueue)],
  [names.dependentsActivityInscription, duringEnrolment(EnrolmentSteps)],
  [names.dataInscriptionObservation, duringEnrolment(Observation)],
  [routesName.paymentNavigator.debitPaymentAuth, duringEnrolment(DebitPage)],
  [names.myInscriptionDetail, SubscriptionDetail],
  [names.filter, ClassFilter],
  [names.myInscriptions, MyInscriptions],
]);
