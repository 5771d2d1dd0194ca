/*
 * Looks up a purchase by its order number and gives it to the content and the foot. Both are
 * functions, so they run only once there is a purchase to pass. A purchase that is no longer found
 * has a notice in place of the content.
 */
import type { ReactNode } from 'react';
import { Answered } from '#/components/Answered';
import { Notice } from '#/components/Notice';
import { Screen } from '#/components/Screen';
import { type Purchase, usePurchase } from '#/screens/Tickets/purchases';
import type { Code } from '#/services/ticketRecords';

type Props = {
  order: Code;
  title: string;
  left?: 'back' | 'close';
  /**
   * Not called before the purchase is there, so a button in it can rely on the purchase it is
   * given.
   */
  foot?: (purchase: Purchase) => ReactNode;
  busy?: boolean;
  children: (purchase: Purchase) => ReactNode;
};

/** The frame of each screen about one purchase. */
export function PurchaseScreen({ order, foot, children, ...screen }: Props) {
  const purchase = usePurchase(order);
  return (
    <Screen {...screen} foot={purchase.data && foot?.(purchase.data)}>
      <Answered
        query={purchase}
        empty={<Notice feature="tickets" text="Este pedido não está mais na sua lista." />}
      >
        {(found) => found && children(found)}
      </Answered>
    </Screen>
  );
}
