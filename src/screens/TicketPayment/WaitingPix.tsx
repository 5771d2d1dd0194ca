/*
 * Shows the Pix code of the open order and waits there until it is paid or its time is over. The
 * outer screen reads the order, and only when there is one does the inner part mount and ask the
 * server for a code. The end of that code also goes to the purchase clock, so that the purchase
 * does not run out while the code on show can still be paid. A payment replaces the screen with
 * the summary.
 */
import { useEffect } from 'react';
import { Answered } from '#/components/Answered';
import { Notice } from '#/components/Notice';
import { Screen } from '#/components/Screen';
import { purchaseClock } from '#/screens/TicketOrder/purchaseClock';
import { usePayableOrder } from '#/screens/TicketOrder/ticketOrder';
import { usePixSettings } from '#/screens/TicketOrder/ticketSettings';
import { NoOrder } from '#/screens/TicketPayment/NoOrder';
import { endPurchase } from '#/screens/TicketPayment/orderEnd';
import { PixCode } from '#/screens/TicketPayment/PixCode';
import { ticketsStack, toEvents, toSummary } from '#/screens/TicketPayment/ticketsStack';
import { usePaymentText } from '#/screens/TicketPayment/usePaymentText';
import { useAnswer } from '#/services/query';
import { TicketService } from '#/services/ticketOffice';
import { pixCode, type TicketOrder } from '#/services/ticketRecords';
import { fill } from '#/store/displayForm';
import { strings } from '#/utils/strings';

const MINUTE = 60_000;

/** Pays the open order by Pix. */
export default function WaitingPix() {
  const navigation = ticketsStack.useNavigation();
  const order = usePayableOrder();
  return (
    <Screen left="close" title={strings.tickets.pix} onBack={navigation.goBack} onLeft={toEvents}>
      <Answered query={order}>{(open) => (open ? <Charge order={open} /> : <NoOrder />)}</Answered>
    </Screen>
  );
}

function Charge({ order }: { order: TicketOrder }) {
  const navigation = ticketsStack.useNavigation();
  const { initialTime } = usePixSettings();
  // Makes the Pix code of the open order. Asked again, the server gives the same one until it expires.
  const charge = useAnswer(TicketService.initPix, {}, { gcTime: 0, staleTime: Number.POSITIVE_INFINITY });
  // An answer may carry a message code instead of a Pix code. Its words then fill the notice, with
  // the order's number in place of `$NUMERO_PEDIDO`.
  const { title, text } = usePaymentText(charge.data?.cod);
  const { code, seconds } = pixCode(charge.data ?? {});
  // Counted from the arrival of the answer: 120 seconds end 120,000 ms later. Without seconds, or
  // with 0, the minutes of the settings count, so 5 would give 300,000 ms.
  const endsAt = charge.dataUpdatedAt + (seconds ? seconds * 1000 : initialTime * MINUTE);
  // Waits for a code, since `endsAt` means nothing before one has arrived.
  useEffect(() => {
    if (code) purchaseClock.lastUntil(endsAt);
  }, [code, endsAt]);

  const { codigoPedido, qtdIngressosPedido, valorTotalPedido } = order;
  return (
    <Answered query={charge}>
      {() =>
        code ? (
          <PixCode
            order={codigoPedido}
            tickets={qtdIngressosPedido}
            total={valorTotalPedido}
            code={code}
            endsAt={endsAt}
            onPaid={(payment) => navigation.dispatch(toSummary(payment, valorTotalPedido))}
            onOver={() => (purchaseClock.isOver() ? endPurchase(true) : navigation.goBack())}
          />
        ) : (
          <Notice
            feature="tickets"
            title={title}
            text={fill(text('texto1'), { $NUMERO_PEDIDO: codigoPedido })}
            action={{ title: 'Voltar', onPress: navigation.goBack }}
          />
        )
      }
    </Answered>
  );
}
