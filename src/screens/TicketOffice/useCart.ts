import { rereadTicketOrder, useCategorizedOrder, useTicketOrder } from '#/screens/TicketOrder/ticketOrder';
import { isSame, type OrderTicket, type TicketOrder } from '#/services/ticketRecords';

/** Each ticket as it can be paid, or else as it is held. */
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

/** The open order as it can be paid, and with it the seats that the server leaves out there: those without a category. */
export function useCart() {
  const payable = useCategorizedOrder();
  const order = useTicketOrder();
  return {
    data:
      payable.data === undefined || order.data === undefined ? undefined : merge(payable.data, order.data),
    error: payable.error ?? order.error,
    isFetching: payable.isFetching || order.isFetching,
    refetch: rereadTicketOrder,
  };
}
