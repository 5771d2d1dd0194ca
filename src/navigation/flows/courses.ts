import { nestedStack } from '#/navigation/nestedStack';
import ActivityDetail from '#/screens/Courses/ActivityDetail';
import BirthDate from '#/screens/Courses/BirthDate';
import ClassFilter from '#/screens/Courses/ClassFilter';
import CourseUnits from '#/screens/Courses/CourseUnits';
import DebitPage from '#/screens/Courses/DebitPage';
import { duringEnrolment } from '#/screens/Courses/duringEnrolment';
import EnrolmentSteps from '#/screens/Courses/EnrolmentSteps';
import InscriptionQueue from '#/screens/Courses/InscriptionQueue';
import ListActivities from '#/screens/Courses/ListActivities';
import MyInscriptions from '#/screens/Courses/MyInscriptions';
import Observation from '#/screens/Courses/Observation';
import SubscriptionDetail from '#/screens/Courses/SubscriptionDetail';
import { routesName } from '#/utils/routesName';

const names = routesName.activityInscriptionNavigator;

/** Courses and workshops, from the catalogue to a subscription. */
export default nestedStack([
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
