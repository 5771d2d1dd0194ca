import { useEffect, useState } from 'react';
import { Answered } from '#/components/Answered';
import { Loading } from '#/components/Loading';
import { Screen } from '#/components/Screen';
import { useOpenPayment } from '#/screens/Paying/payOnce';
import { usePayableOrder } from '#/screens/TicketOrder/ticketOrder';
import { ticketPayments } from '#/screens/TicketOrder/ticketPayments';
import { offersPix } from '#/screens/TicketOrder/ticketSettings';
import { NoOrder } from '#/screens/TicketPayment/NoOrder';
import { OrderPayment } from '#/screens/TicketPayment/OrderPayment';
import { PurchaseTime } from '#/screens/TicketPayment/PurchaseTime';
import { strings } from '#/utils/strings';

/** How the order is to be paid. Where there is only one way, it is paid here. */
export default function TicketPayment() {
  const order = usePayableOrder();
  const isOpen = useOpenPayment(ticketPayments);
  // Asked once: a form that changes would lose a half-typed card.
  const [hasPix, setHasPix] = useState<boolean>();
  useEffect(() => {
    offersPix().then(setHasPix);
  }, []);
  return (
    <Screen title={strings.paymentChoice.paymentForm} top={!isOpen && <PurchaseTime />}>
      {hasPix === undefined ? (
        <Loading />
      ) : (
        <Answered query={order}>
          {(open) =>
            open ? (
              <OrderPayment order={open} methods={hasPix ? ['PIX', 'CREDITO'] : ['CREDITO']} button="Pagar" />
            ) : (
              <NoOrder />
            )
          }
        </Answered>
      )}
    </Screen>
  );
}
