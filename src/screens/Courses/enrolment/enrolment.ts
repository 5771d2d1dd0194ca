import { create } from 'zustand';
import type { Address } from '#/components/AddressFields';
import type { QueuePlace } from '#/contexts/queuePlace';
import { sessionClock } from '#/contexts/sessionClock';
import type { Standing } from '#/screens/Courses/subscriptions/situations';
import type { MemberPayment } from '#/screens/Paying/memberPayments';
import type {
  ActivityItem,
  CourseDetails,
  CoursePreRequisites,
  SubscriptionConfirmation,
  SubscriptionQueueStatus,
} from '#/services/onlineSubscriptions';
import { on } from '#/utils/events';

/** What `DataStep` asks for. */
export type PersonalData = Address & { email: string; valorId: number | string | null };

/** All that is known of one person in this enrolment. Nobody is offered another's address or answers. */
export type Participant = {
  /** The class, with what it asks of this person. */
  course: CourseDetails & CoursePreRequisites;
  /** `DataStep` as it is sent. */
  data?: PersonalData;
  /** `DataStep` as it is being typed. */
  typed?: Partial<PersonalData>;
  observation: string;
  /** The observation as it is being typed. */
  draft?: string;
  answers: Record<string, unknown>;
  /** Whether the terms are ticked. */
  term?: { aceite?: boolean };
  /** The question that a photo is being taken for. */
  askedFor?: string;
  /** The answers that the server has, by the number of the questionnaire or terms. */
  accepted: Record<string, string>;
  /** The paths of the files that the server has. */
  uploaded: string[];
  /** The subscription was sent, and it is not known yet whether it was made. */
  isOpen?: boolean;
  /** The subscription, once it was made: the server's answer, or what was found after that got lost. */
  made?: SubscriptionConfirmation & Standing;
  /** The person went back to choose somebody else, and has read that this subscription stays. */
  isTold?: boolean;
  /** A payment was sent. */
  isPaying?: boolean;
  /** What became of it. */
  payment?: MemberPayment;
};

export type Enrolment = {
  /** As the catalogue lists it. */
  activity: ActivityItem;
  details: CourseDetails;
  place: QueuePlace<SubscriptionQueueStatus>;
  /** A visitor's birth date, "yyyy-MM-dd". */
  birth?: string;
  /** The credential number of the chosen person; empty for a visitor. */
  person?: string;
  /** There was only one person to choose. */
  isAlone?: boolean;
  step: number;
  /** It is over, and a dialog still tells why. */
  isEnding?: boolean;
  /** By their credential numbers. */
  participants: Record<string, Participant>;
  /** This device's public IP address, which is sent with the answers. */
  address: Promise<string>;
};

/** The enrolment under way. It begins anew with each "FAZER INSCRIÇÃO", and ends with the session. */
export const useEnrolment = create<Enrolment | null>(() => null);

/** The time that is left for it. */
export const enrolmentClock = sessionClock();

on('sessionEnded', () => {
  enrolmentClock.stop();
  useEnrolment.setState(null, true);
});

/** Does nothing once the enrolment has ended. */
export const changeEnrolment = (change: Partial<Enrolment>) =>
  useEnrolment.setState((held) => held && { ...held, ...change }, true);

export const participantOf = ({ person = '', participants }: Enrolment): Participant => participants[person]!;

/** The person who was chosen. */
export const useParticipant = () => participantOf(useEnrolment()!);

export const changeParticipant = (change: Partial<Participant>) =>
  useEnrolment.setState((held) => {
    if (!held) return held;
    const { person = '', participants } = held;
    return { ...held, participants: { ...participants, [person]: { ...participants[person]!, ...change } } };
  }, true);

/** Whether the subscription was made and only its payment is missing. In step 0 nobody is chosen yet. */
export function waitsForPayment(enrolment: Enrolment) {
  if (!enrolment.step) return false;
  const { made, payment } = participantOf(enrolment);
  return !!made?.cobranca_id && !payment;
}
