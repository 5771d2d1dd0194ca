import { useStore } from 'zustand';
import { type ListQuery, listQuery } from '#/contexts/listQuery';
import { withOwnEvents } from '#/screens/Tickets/ownEvents';
import { readPage } from '#/screens/Tickets/readPurchases';
import { listing, usePages } from '#/services/pages';
import { type Code, hasNext, isSame, type TicketPurchase } from '#/services/ticketRecords';
import { dateUtils } from '#/utils/dateUtils';

/** What the list of bought tickets is narrowed to. */
export const purchasesQuery = listQuery();

/** `readAt` is when the server said how things stand, such as the seconds that are left for a Pix. */
export type Purchase = TicketPurchase & { readAt: number };

/** What the person has bought, and what still waits for its payment. */
export const purchaseList = listing(
  'purchases',
  async ({ search, period }: ListQuery, page = 0, signal) => {
    const query = {
      palavraChave: search,
      pagina: page,
      idUo: '',
      idCategoria: '',
      dataInicio: dateUtils.getDate(period.from, 'yyyyMMdd'),
      dataFim: dateUtils.getDate(period.to, 'yyyyMMdd'),
    };
    const answer = await readPage({ query, signal });
    if (answer.kind !== 'accepted') return answer;
    const { dados, quantidadeTotal: total } = answer.data;
    const readAt = Date.now();
    const items = await Promise.all(
      dados.map((order): Promise<Purchase> => withOwnEvents({ ...order, readAt })),
    );
    const next = hasNext(page, dados, total) ? page + 1 : undefined;
    return { ...answer, data: { items, total, next } };
  },
  true,
);

/** One purchase out of that list; null if it is not in it. */
export function usePurchase(code: Code | undefined) {
  const pages = usePages(purchaseList, useStore(purchasesQuery), true);
  const all = pages.data?.flatMap(({ items }) => items);
  return { ...pages, data: all && (all.find(({ codigoPedido }) => isSame(codigoPedido, code)) ?? null) };
}
