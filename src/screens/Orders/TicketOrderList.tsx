/*
 * Lists the ticket orders as cards, keyed by `codigoPedido`. The question is made once, outside
 * the component, so whoever calls `useTicketOrders` asks the same one. Each card also gets
 * `dataUpdatedAt` of the whole answer, which ties what it shows to the moment of that read.
 */
import { Notice } from '#/components/Notice';
import { OrderList } from '#/screens/Orders/OrderList';
import { TicketOrderCard } from '#/screens/Orders/TicketOrderCard';
import { readOrders } from '#/screens/Tickets/useMyTickets';
import { question, useAnswer } from '#/services/query';
import { useScreenText } from '#/store/texts';

const ticketOrders = question('ticketOrders', readOrders);

/** Everything that the person has bought at the ticket office, and what still waits for its money. */
export const useTicketOrders = () => useAnswer(ticketOrders);

export function TicketOrderList() {
  const orders = useTicketOrders();
  const { text } = useScreenText('COD_BILHETERIA_NENHUM_INGRESSO_ENCONTRADO', 'ticketMessages');
  return (
    <OrderList
      query={orders}
      keyOf={({ codigoPedido }) => String(codigoPedido)}
      empty={<Notice feature="tickets" text={text('texto1')} />}
    >
      {(order) => <TicketOrderCard order={order} readAt={orders.dataUpdatedAt} />}
    </OrderList>
  );
}
