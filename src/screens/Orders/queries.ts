import { subscriptionsQuery } from '#/screens/Courses/subscriptions/subscriptions';
import { purchasesQuery } from '#/screens/Tickets/purchases';

/** What each list of "Meus pedidos" is narrowed to. */
export const queries = { tickets: purchasesQuery, courses: subscriptionsQuery };

/** The lists that can be searched and narrowed to a period. */
export type NarrowedTab = keyof typeof queries;
