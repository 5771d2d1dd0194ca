import { type Call, Refusal, Reply, type Route, route } from '../frame.ts';
import { pdfOf } from '../pdf.ts';
import { localTime } from '../time.ts';
import { described, planOf } from './catalogue.ts';
import { pageOf, suits } from './events.ts';
import {
  bySession,
  myOrders,
  type Order,
  priceOf,
  qrCodeOf,
  seatLabel,
  sessionByCode,
  type Ticket,
  totalOf,
} from './orders.ts';

const bought = (call: Call) => myOrders(call).filter(({ state }) => state === 'bought');

function boughtOrder(call: Call) {
  const order = bought(call).find(({ code }) => String(code) === call.params.order);
  if (!order) throw new Refusal(404, 'COD_BILHETERIA_NENHUM_INGRESSO_ENCONTRADO');
  return order;
}

const eventOf = (call: Call, order: Order) =>
  described(planOf(sessionByCode(call, order.tickets[0]!.session).event)!);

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
    dataLimiteDevolucao: sessionByCode(call, ticket.session).at,
  };
};

function asPage(call: Call, order: Order, ticket: Ticket) {
  const { nome, unidade, local } = eventOf(call, order);
  const [day = '', time = ''] = sessionByCode(call, ticket.session).at.split('T');
  return {
    code: qrCodeOf(order, ticket),
    title: nome,
    lines: [
      `${day.split('-').reverse().join('/')} às ${time.slice(0, 5)}`,
      `${unidade.nome}, ${local.nome}`,
      priceOf(call, ticket)!.nomeCategoria,
      seatLabel(ticket.seat),
      `Pedido ${order.code}`,
    ].filter((line) => line !== undefined),
  };
}

const statusOf = ({ tickets }: Order) =>
  tickets.every(({ status }) => status === 'MARCADO')
    ? 'Pagamento Pendente'
    : tickets.every(({ status }) => status === 'CANCELADO')
      ? 'Pedido Estornado'
      : 'Pagamento Confirmado';

const asPurchase = (call: Call, order: Order) => ({
  codigoPedido: order.code,
  statusPedido: statusOf(order),
  tipo: 'BILHETERIA',
  dataCriacaoPedido: order.boughtAt,
  evento: eventOf(call, order),
  categoria: eventOf(call, order).categoria,
  canalAquisicao: 'aplicativo',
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
  /** What was bought, and what waits for its Pix; the newest first. */
  route('GET', 'ingressos', (call) => {
    const purchases = myOrders(call)
      .filter(({ state, pix }) => state === 'bought' || pix)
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
    return pageOf(call, purchases, 'COD_BILHETERIA_NENHUM_INGRESSO_ENCONTRADO');
  }),
  route('GET', 'ingressos/detalhe/{order}/{sessions}/', (call) => {
    const sessions = call.params.sessions!.split(',');
    const { itensPedido, codigoPedido, statusPedido, canalAquisicao, dataCriacaoPedido } = asPurchase(
      call,
      boughtOrder(call),
    );
    return {
      codigoPedido,
      statusPedido,
      canalAquisicao,
      dataConfirmacaoPedido: dataCriacaoPedido,
      itensPedido: itensPedido.filter(({ codigoSessao }) => sessions.includes(String(codigoSessao))),
    };
  }),
  route('GET', 'ingressos/print', (call) => {
    const asked = (call.query.get('idIngressos') ?? '').split(';');
    const pages = bought(call).flatMap((order) =>
      order.tickets
        .filter((ticket) => ticket.status === 'VENDIDO' && asked.includes(qrCodeOf(order, ticket)))
        .map((ticket) => asPage(call, order, ticket)),
    );
    if (pages.length !== asked.length) throw new Refusal(404, 'COD_BILHETERIA_NENHUM_INGRESSO_ENCONTRADO');
    return new Reply(200, pdfOf(pages), 'application/pdf');
  }),
  route('DELETE', 'ingressos/estornar/{order}/{session}', (call) => {
    const order = boughtOrder(call);
    const codes = (call.query.get('CODE_INGRESSO') ?? '').split(';');
    const gone = order.tickets.filter(
      (ticket) => ticket.status === 'VENDIDO' && codes.includes(qrCodeOf(order, ticket)),
    );
    const now = localTime(call.now.getTime());
    if (!gone.length || gone.some(({ session }) => sessionByCode(call, session).at < now)) {
      throw new Refusal(412, 'COD_BILHETERIA_DEVOLUCAO_INGRESSO_DATA_ESTORNO_NAO_PERMITIDA');
    }
    for (const ticket of gone) Object.assign(ticket, { status: 'CANCELADO', returnedAt: now });
    return { cod: 'COD_BILHETERIA_DEVOLUCAO_INGRESSO_SUCESSO' };
  }),
  route('GET', 'pagamento/detalhamento/{order}', (call) => {
    const order = boughtOrder(call);
    return {
      eventoSessao: bySession(order).map(([code, tickets]) => {
        const session = sessionByCode(call, code);
        return {
          ...described(planOf(session.event)!),
          dataEvento: session.at,
          ingressosCategoria: tickets.map((ticket) => ({
            nomeCategoria: priceOf(call, ticket)!.nomeCategoria,
            valorIngresso: priceOf(call, ticket)!.valor,
            quantidade: 1,
            codigoCadeira: ticket.seat,
            codigoCadeiraSvg: ticket.seat,
          })),
        };
      }),
    };
  }),
];
