import { type Answer, mayBeDone, type Request } from '#/services/call';
import { TicketService } from '#/services/ticketOffice';
import type { TicketListPage, TicketPurchase } from '#/services/ticketRecords';

type Page = TicketListPage<TicketPurchase>;

/** Fills in what an order may lack, or one odd order would break the whole list. */
const complete = ({ statusPedido = '', evento = {}, itensPedido = [], ...order }: TicketPurchase) => ({
  ...order,
  statusPedido,
  evento,
  itensPedido: itensPedido.map((session) => ({ ...session, ingressos: session.ingressos ?? [] })),
});

/** The server refuses the list to somebody without tickets: that is an empty page. */
export async function readPage(request: Request): Promise<Answer<Page>> {
  const answer = await TicketService.getMyTickets(request);
  const isNone =
    answer.kind === 'refused' &&
    (answer.status === 404 || answer.cod === 'COD_BILHETERIA_NENHUM_INGRESSO_ENCONTRADO');
  if (!isNone && answer.kind !== 'accepted') return answer;
  const { dados = [], quantidadeTotal }: Partial<Page> = answer.kind === 'accepted' ? answer.data : {};
  return { kind: 'accepted', status: 200, data: { dados: dados.map(complete), quantidadeTotal } };
}

/** The orders of all pages. */
export async function readPurchases({ query, signal }: Request): Promise<Answer<TicketPurchase[]>> {
  const read = async (pagina: number) => {
    const ask = () => readPage({ query: { pagina, ...query }, signal });
    const answer = await ask();
    const hasHung = answer.kind === 'noAnswer' && answer.reason === 'timeout';
    // Without one page no ticket shows. Nobody waits at the door for another half a minute.
    return mayBeDone(answer) && !hasHung ? ask() : answer;
  };
  const first = await read(0);
  if (first.kind !== 'accepted') return first;
  const { dados, quantidadeTotal = dados.length } = first.data;
  const pages = dados.length ? Math.ceil(quantidadeTotal / dados.length) : 1;
  const orders = [...dados];
  // All at once: somebody with years of purchases may be waiting at the door.
  for (const page of await Promise.all(Array.from({ length: pages - 1 }, (_, i) => read(i + 1)))) {
    if (page.kind !== 'accepted') return page;
    orders.push(...page.data.dados);
  }
  return { kind: 'accepted', status: 200, data: orders };
}
