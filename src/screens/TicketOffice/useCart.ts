import { refreshTicketOrder, useCategorizedOrder, useTicketOrder } from '#/contexts/ticketOrder';
import { ticketsFor } from '#/screens/TicketOffice/changeOrder';
import { hasCategory } from '#/screens/TicketOffice/seats/seats';
import type { TicketOrder } from '#/services/ticketRecords';

const merge = (payable: TicketOrder | null, order: TicketOrder | null): TicketOrder | null =>
  order && {
    ...order,
    ...payable,
    eventoSessao: (order.eventoSessao ?? []).map((session) => {
      const { codigoSessao } = session;
      const missing = ticketsFor(order, codigoSessao).filter((ticket) => !hasCategory(ticket));
      return { ...session, ingressos: [...ticketsFor(payable, codigoSessao), ...missing] };
    }),
  };

/** The open order as it can be paid, and with it the seats that the server leaves out there: those without a category. */
export function useCart() {
  const payable = useCategorizedOrder();
  const order = useTicketOrder();
  return {
    data:
      payable.data === undefined || order.data === undefined ? undefined : merge(payable.data, order.data),
    error: payable.error ?? order.error,
    isFetching: payable.isFetching || order.isFetching,
    refetch: refreshTicketOrder,
  };
}
