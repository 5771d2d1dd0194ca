/*
 * Serves what follows an order of tickets: the list of purchases, the details, the printed PDF,
 * the return and the breakdown of a payment. The routes start from the caller's own orders, so
 * another person's order is answered like one that doesn't exist. The answers are built anew from
 * the stored orders for each request, and only the return changes tickets, in place.
 */
import { type Call, incomplete, Refusal, Reply, type Route, route } from '../frame.ts';
import { pdfOf } from '../pdf.ts';
import { writtenDay } from '../text.ts';
import { HOUR, localTime } from '../time.ts';
import { described, planOf, type Session } from './catalogue.ts';
import { checkList, pageOf, suits } from './events.ts';
import {
  bySession,
  myOrders,
  type Order,
  priceOf,
  qrCodeOf,
  seatCode,
  seatLabel,
  sessionByCode,
  sessionOf,
  type Ticket,
  totalOf,
} from './orders.ts';

const bought = (call: Call) => myOrders(call).filter(({ state }) => state === 'bought');

/** What was bought, and what waits for its Pix. */
const purchases = (call: Call) => myOrders(call).filter(({ state, pix }) => state === 'bought' || pix);

/**
 * Codes are compared as text because the address gives text. By default only bought orders count;
 * the details pass `purchases` instead, so that an order waiting for its Pix can be opened too.
 */
function askedOrder(call: Call, among = bought(call)) {
  const order = among.find(({ code }) => String(code) === call.params.order);
  if (!order) throw new Refusal(404, 'COD_BILHETERIA_NENHUM_INGRESSO_ENCONTRADO');
  return order;
}

/** The tickets of an order that a request names by their QR codes. */
const ticketsOf = (order: Order, codes: string[]) =>
  order.tickets.filter((ticket) => codes.includes(qrCodeOf(order, ticket)));

/**
 * Counted back from the start of the session, whose time has no zone and is read as -03:00: 22
 * March at 19:30 gives 20 March at 19:30.
 */
const HOURS_TO_RETURN = 48;

/** The last day on which a session's tickets can be given back. */
const deadlineOf = ({ at }: Session) => localTime(Date.parse(`${at}-03:00`) - HOURS_TO_RETURN * HOUR);

const eventOf = (call: Call, { session }: Ticket) => described(planOf(sessionByCode(call, session).event)!);

/**
 * The price is taken as present, so the ticket must have its category by now.
 */
const asPurchased = (call: Call, order: Order, ticket: Ticket) => {
  const price = priceOf(call, ticket)!;
  return {
    qrCodeIngresso: qrCodeOf(order, ticket),
    status: ticket.status,
    categoriaPreco: price.nomeCategoria,
    categoriaDescricao: price.descricao,
    cadeiraCodigo: seatLabel(ticket.seat),
    valor: price.valor,
    dataCancelamentoIngresso: ticket.returnedAt,
    dataLimiteDevolucao: deadlineOf(sessionByCode(call, ticket.session)),
  };
};

/**
 * Becomes one page of the PDF. A ticket without a numbered seat has no label, and the filter drops
 * that line. `2026-03-22T19:30:00` is printed as "22/03/2026 às 19:30".
 */
function asPage(call: Call, order: Order, ticket: Ticket) {
  const { nome, unidade, local } = eventOf(call, ticket);
  const [day = '', time = ''] = sessionByCode(call, ticket.session).at.split('T');
  return {
    code: qrCodeOf(order, ticket),
    title: nome,
    lines: [
      `${writtenDay(day)} às ${time.slice(0, 5)}`,
      `${unidade.nome}, ${local.nome}`,
      priceOf(call, ticket)!.nomeCategoria,
      seatLabel(ticket.seat),
      `Pedido ${order.code}`,
    ].filter((line) => line !== undefined),
  };
}

const PENDING = 'Pagamento Pendente';

/**
 * An order with some tickets returned and others sold stays confirmed; it counts as returned only
 * when the last one is cancelled.
 */
const statusOf = ({ tickets }: Order) =>
  tickets.every(({ status }) => status === 'MARCADO')
    ? PENDING
    : tickets.every(({ status }) => status === 'CANCELADO')
      ? 'Pedido Estornado'
      : 'Pagamento Confirmado';

/**
 * Needs at least one ticket. The Pix fields appear only while the order isn't bought, and
 * `order.pix!` relies on `purchases`, which lets such an order in only with a charge. The time
 * left is in whole seconds and stops at 0 once the charge has lapsed.
 */
const asPurchase = (call: Call, order: Order) => ({
  codigoPedido: order.code,
  statusPedido: statusOf(order),
  tipo: 'BILHETERIA',
  dataCriacaoPedido: order.boughtAt,
  // An order names only the event of its first ticket.
  evento: eventOf(call, order.tickets[0]!),
  categoria: eventOf(call, order.tickets[0]!).categoria,
  canalAquisicao: 'APP',
  meioPagamento: order.pix ? 'PIX' : 'CARTAO',
  ...(order.state !== 'bought' && {
    codigoPix: order.pix!.code,
    tempoExpiracaoPix: Math.max(0, Math.round((order.pix!.until - call.now.getTime()) / 1000)),
  }),
  valorTotalPedido: totalOf(call, order),
  itensPedido: bySession(order).map(([codigoSessao, tickets]) => ({
    codigoSessao,
    dataHora: sessionByCode(call, codigoSessao).at,
    ingressos: tickets.map((ticket) => asPurchased(call, order, ticket)),
  })),
});

export const afterSale: Route[] = [
  /** The newest first. */
  route('GET', 'ingressos', (call) => {
    checkList(call);
    // `toReversed` works on a copy. The filter comes after the mapping because it reads the built
    // event and dates: an order is found by the event of its first ticket, but by the times of all
    // its sessions.
    const found = purchases(call)
      .toReversed()
      .map((order) => asPurchase(call, order))
      .filter(({ evento, itensPedido }) =>
        suits(call, {
          name: evento.nome,
          unit: evento.unidade.id,
          category: evento.categoria.id,
          times: itensPedido.map(({ dataHora }) => dataHora),
        }),
      );
    return pageOf(call, found, 'COD_BILHETERIA_NENHUM_INGRESSO_ENCONTRADO');
  }),
  route('GET', 'ingressos/detalhe/{order}/{sessions}/', (call) => {
    const sessions = call.params.sessions!.split(',');
    const order = askedOrder(call, purchases(call));
    const { itensPedido, codigoPedido, statusPedido, canalAquisicao } = asPurchase(call, order);
    // A single session that isn't in the order refuses the request, instead of being left out
    // silently.
    if (!sessions.every((code) => itensPedido.some((item) => String(item.codigoSessao) === code)))
      throw incomplete();
    return {
      codigoPedido,
      statusPedido,
      canalAquisicao,
      dataConfirmacaoPedido: statusPedido === PENDING ? undefined : order.boughtAt,
      itensPedido: itensPedido.filter(({ codigoSessao }) => sessions.includes(String(codigoSessao))),
    };
  }),
  route('GET', 'ingressos/print', (call) => {
    const asked = (call.query.get('idIngressos') ?? '').split(';');
    const pages = bought(call).flatMap((order) =>
      ticketsOf(order, asked)
        .filter(({ status }) => status === 'VENDIDO')
        .map((ticket) => asPage(call, order, ticket)),
    );
    // All or nothing: an unknown, returned or repeated code leaves fewer pages than codes. A
    // missing list splits into one empty code, finds no page and is refused as well.
    if (pages.length !== asked.length) throw new Refusal(404, 'COD_BILHETERIA_NENHUM_INGRESSO_ENCONTRADO');
    return new Reply(200, pdfOf(pages), 'application/pdf');
  }),
  route('DELETE', 'ingressos/estornar/{order}/{session}', (call) => {
    const order = askedOrder(call);
    const session = sessionOf(call);
    const codes = (call.query.get('CODE_INGRESSO') ?? '').split(';');
    const asked = ticketsOf(order, codes).filter((ticket) => ticket.session === session.code);
    // Catches codes of another order or session, and repeated ones, since a ticket is found only
    // once.
    if (asked.length < codes.length) throw incomplete();
    const gone = asked.filter(({ status }) => status === 'VENDIDO');
    const now = localTime(call.now.getTime());
    // ISO days sort as text, so the whole last day counts, whatever the hour of the limit.
    const isLate = now.slice(0, 10) > deadlineOf(session).slice(0, 10);
    if (gone.length < codes.length || isLate) {
      throw new Refusal(412, 'COD_BILHETERIA_DEVOLUCAO_INGRESSO_DATA_ESTORNO_NAO_PERMITIDA');
    }
    // Runs only after the checks have passed for all the codes, so a refused request changes
    // nothing.
    for (const ticket of gone) Object.assign(ticket, { status: 'CANCELADO', returnedAt: now });
    return { cod: 'COD_BILHETERIA_DEVOLUCAO_INGRESSO_SUCESSO' };
  }),
  route('GET', 'pagamento/detalhamento/{order}', (call) => {
    const order = askedOrder(call);
    // Numbered seats get a line each, because the key is the seat; without seats, tickets of one
    // category share a line. Two tickets of category 1 and one of category 2 give quantities 2 and
    // 1.
    return {
      eventoSessao: bySession(order).map(([code, tickets]) => {
        const session = sessionByCode(call, code);
        return {
          ...described(planOf(session.event)!),
          dataEvento: session.at,
          ingressosCategoria: [
            ...Map.groupBy(tickets, ({ seat, category }) => seat ?? category).values(),
          ].map(([ticket, ...alike]) => ({
            nomeCategoria: priceOf(call, ticket!)!.nomeCategoria,
            valorIngresso: priceOf(call, ticket!)!.valor,
            quantidade: 1 + alike.length,
            codigoCadeira: seatCode(ticket!.seat),
            codigoCadeiraSvg: ticket!.seat,
          })),
        };
      }),
    };
  }),
];
