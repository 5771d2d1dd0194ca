import { FilteredList } from '#/components/FilteredList';
import { Notice } from '#/components/Notice';
import { periodInWords } from '#/contexts/listQuery';
import { purchaseList, purchasesQuery } from '#/screens/Tickets/purchases';
import { TicketOrderCard } from '#/screens/Tickets/TicketOrderCard';
import { useScreenText } from '#/store/texts';

/** The tickets in "Meus pedidos". */
export function TicketOrderList() {
  const { text } = useScreenText('COD_BILHETERIA_NENHUM_INGRESSO_ENCONTRADO', 'ticketMessages');
  return (
    <FilteredList
      query={purchasesQuery}
      of={purchaseList}
      keyOf={({ codigoPedido }) => String(codigoPedido)}
      counted={(query) => periodInWords(query) && `resultados ${periodInWords(query)}`}
      empty={<Notice feature="tickets" text={text('texto1')} />}
    >
      {(order) => <TicketOrderCard order={order} />}
    </FilteredList>
  );
}
