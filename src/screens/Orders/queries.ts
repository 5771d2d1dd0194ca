import { subscriptionsQuery } from '#/screens/Courses/subscriptions/subscriptions';
import type { NarrowedTab } from '#/screens/Orders/ordersStack';
import { purchasesQuery } from '#/screens/Tickets/purchases';

/** What each list of "Meus pedidos" is narrowed to. */
export const queries = { tickets: purchasesQuery, courses: subscriptionsQuery } satisfies Record<
  NarrowedTab,
  object
>;
