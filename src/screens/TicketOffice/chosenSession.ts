import { create } from 'zustand';
import type { QueuePlace } from '#/contexts/queuePlace';
import type { TicketEvent, TicketQueueStatus, TicketSession } from '#/services/ticketRecords';

export type ChosenSession = {
  event: TicketEvent;
  session: TicketSession;
  /** In its queue, and later at its tickets. */
  place: QueuePlace<TicketQueueStatus>;
};

/** The session that tickets are chosen for. The next one that is chosen takes its place. */
export const useChosenSession = create<ChosenSession | null>(() => null);
