import { rereadTicketOrder, usePayableOrder, useTicketOrder } from '#/screens/TicketOrder/ticketOrder';
import { isSame, type OrderTicket, type TicketOrder } from '#/services/ticketRecords';

/** The whole order, with prices where the payable one has them. */
function merge(payable: TicketOrder | null, order: TicketOrder | null): TicketOrder | null {
  const typed = payable?.eventoSessao.flatMap(({ ingressos }) => ingressos) ?? [];
  const asPayable = (ticket: OrderTicket) =>
    typed.find(({ codigoIngresso: code }) => code && isSame(code, ticket.codigoIngresso)) ?? ticket;
  return (
    order && {
      ...order,
      ...payable,
      eventoSessao: order.eventoSessao.map((session) => ({
        ...session,
        ingressos: session.ingressos.map(asPayable),
      })),
    }
  );
}

/** The open order for the cart: what can be paid, and the seats that still need a price category. */
export function useCart() {
  const payable = usePayableOrder();
  const order = useTicketOrder();
  return {
    data:
      payable.data === undefined || order.data === undefined ? undefined : merge(payable.data, order.data),
    error: payable.error ?? order.error,
    isFetching: payable.isFetching || order.isFetching,
    refetch: rereadTicketOrder,
  };
}
