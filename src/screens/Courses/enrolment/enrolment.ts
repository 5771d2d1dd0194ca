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

/** Where somebody lives, how to write there, and the chosen price. */
export type PersonalData = Address & { email: string; valorId: number | string | null };

/** What belongs to one person: nobody is offered another's address or answers. */
export type Part = {
  /** The class, with what it asks of this person. */
  course: CourseDetails & CoursePreRequisites;
  /** As it is sent. */
  data?: PersonalData;
  /** What was typed. */
  typed?: Partial<PersonalData>;
  observation: string;
  /** An observation that was typed, and perhaps not saved. */
  draft?: string;
  answers: Record<string, unknown>;
  /** The term is ticked. */
  term?: { aceite?: boolean };
  /** The question that a photo is being taken for. */
  askedFor?: string;
  /** The answers that the server has, by what they were sent to. */
  accepted: Record<string, string>;
  /** The files that it has, by their addresses. */
  uploaded: string[];
  /** The subscription was sent for, and nobody has said yet whether it was made. */
  isOpen?: boolean;
  /** The server's answer, or how the subscription stands that was found after the answer got lost. */
  made?: SubscriptionConfirmation & Standing;
  /** Whoever went back to choose somebody else has read that it stays made. */
  isTold?: boolean;
  /** A payment has been sent, and what became of it. */
  isPaying?: boolean;
  payment?: MemberPayment;
};

export type Enrolment = {
  /** As the catalogue lists it. */
  activity: ActivityItem;
  details: CourseDetails;
  place: QueuePlace<SubscriptionQueueStatus>;
  /** A visitor's, "yyyy-MM-dd". */
  birth?: string;
  /** The credential number of whom it is for, or who is ticked for it at first; empty for a visitor. */
  person?: string;
  /** There is nobody else to choose. */
  isAlone?: boolean;
  step: number;
  /** It is over, and somebody reads why. */
  isEnding?: boolean;
  parts: Record<string, Part>;
  /** By which the internet knows this device. */
  address: Promise<string>;
};

/** The enrolment under way. It begins anew with each "FAZER INSCRIÇÃO", and ends with the session. */
export const useEnrolment = create<Enrolment | null>(() => null);

/** How long its place is held. */
export const enrolmentClock = sessionClock();

on('sessionEnded', () => {
  enrolmentClock.stop();
  useEnrolment.setState(null, true);
});

/** Once it has ended there is nothing more to change. */
export const changeEnrolment = (change: Partial<Enrolment>) =>
  useEnrolment.setState((held) => held && { ...held, ...change }, true);

export const partOf = ({ person = '', parts }: Enrolment): Part => parts[person]!;

/** What belongs to the person who is being subscribed. */
export const usePart = () => partOf(useEnrolment()!);

export const changePart = (change: Partial<Part>) =>
  useEnrolment.setState((held) => {
    if (!held) return held;
    const { person = '', parts } = held;
    return { ...held, parts: { ...parts, [person]: { ...parts[person]!, ...change } } };
  }, true);

/** The subscription was made, and its payment is all that is missing. Back at the choice of a person nobody is chosen. */
export function waitsForPayment(enrolment: Enrolment) {
  if (!enrolment.step) return false;
  const { made, payment } = partOf(enrolment);
  return !!made?.cobranca_id && !payment;
}
