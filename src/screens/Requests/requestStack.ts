import { stackOf } from '#/contexts/useParams';

/** What the screens of every flow of requests are opened with. */
export const requestStack = stackOf<{
  /** `isEntered`: what was open has been gone on with. */
  companyConfirmation: { isEntered?: boolean };
  /** The kind of employment: its code, and what it is called. */
  checkCompany: { kind?: string; title?: string };
  /** Without an `id` somebody new is included. */
  dependent: { id?: number };
  /** The number of the request that was sent. */
  submissionDone: { order: number };
}>();
