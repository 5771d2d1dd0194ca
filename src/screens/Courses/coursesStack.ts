import { stackOf } from '#/contexts/useParams';
import type { MemberPayment } from '#/screens/Paying/memberPayments';
import type { ActivityItem, CourseDetails, SubscriptionItem } from '#/services/onlineSubscriptions';

/** The screens behind "Cursos e oficinas". Those of an enrolment share the record `useEnrolment`. */
export const coursesStack = stackOf<{
  /** `classId` comes from a link, which opens that class. */
  listActivities: { classId?: string } | undefined;
  GenericFilterUnits: undefined;
  activityDetail: { activity: ActivityItem };
  /** Asks visitors for their birth date. */
  queue: { activity: ActivityItem; details: CourseDetails };
  inscriptionQueue: undefined;
  dependentsActivityInscription: undefined;
  dataInscriptionObservation: undefined;
  debitPaymentAuth: { payment: MemberPayment };
  myInscriptionDetail: Pick<SubscriptionItem, 'id' | 'turmaId'>;
  filter: { isMySubscriptions?: boolean };
  myInscriptions: undefined;
}>();
