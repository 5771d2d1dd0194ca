import { stackOf } from '#/contexts/useParams';
import type { NarrowedTab } from '#/screens/Orders/queries';
import type { PurchaseScreens } from '#/screens/Tickets/purchaseStack';
import type { SubscriptionItem } from '#/services/onlineSubscriptions';

/** The screens behind "Meus pedidos". */
export const ordersStack = stackOf<
  PurchaseScreens & {
    /** Opens the tickets or the courses. Without either, the bookings. */
    myOrders: { showMyTickets?: boolean; showMyCourses?: boolean } | undefined;
    myInscriptionDetail: Pick<SubscriptionItem, 'id' | 'turmaId'>;
    periodFilterScreen: { of: NarrowedTab };
  }
>();
