import { type Call, Refusal, type Route, route } from '../frame.ts';
import { localTime } from '../time.ts';
import { ownerKey, personOf } from '../whoIs.ts';
import { described, planOf } from './catalogue.ts';
import {
  bySession,
  freeSeats,
  hold,
  MOST,
  neededOrder,
  type Order,
  openOrder,
  placesLeft,
  priceOf,
  release,
  seatLabel,
  sessionByCode,
  sessionOf,
  type Ticket,
  totalOf,
} from './orders.ts';

/** A place in the queue lasts this long. */
const TURN = 15_000;

function queueStatus(call: Call) {
  const { queue } = call.state.ticketOffice;
  const session = sessionOf(call);
  if (!placesLeft(call, session)) return { status: 'ESGOTADO' };
  const mine = queue.find((one) => one.session === session.code && one.owner === ownerKey(personOf(call)));
  if (!mine) throw new Refusal(404, 'COD_BILHETERIA_ERRO_FILA_VIRTUAL');
  const held = openOrder(call)?.tickets.filter((ticket) => ticket.session === session.code) ?? [];
  if (held.length >= MOST) return { status: 'BLOQUEADO_LIMITE_INGRESSO_USUARIO' };
  const posicaoAtual = Math.max(0, 2 - Math.floor((call.now.getTime() - mine.since) / TURN));
  return { status: posicaoAtual ? 'FILA_VIRTUAL' : 'LIBERADO', posicaoAtual };
}

function withTickets(call: Call, order: Order, ticketOf: (ticket: Ticket) => object) {
  return bySession(order).map(([code, tickets]) => {
    const session = sessionByCode(call, code);
    return {
      ...described(planOf(session.event)!),
      codigoSessao: code,
      dataEvento: session.at,
      quantidadeMaximaDisponivelSessao: MOST,
      quantidadeIngressosRestantes: placesLeft(call, session),
      tickets: tickets.map(ticketOf),
    };
  });
}

const asHeld = (call: Call, ticket: Ticket) => ({
  codigoIngresso: ticket.code,
  codigoCategoria: ticket.category,
  nomeCategoria: priceOf(call, ticket)?.nomeCategoria,
  valorIngresso: priceOf(call, ticket)?.valor,
  codigoCadeira: seatLabel(ticket.seat) && ticket.seat,
  codigoCadeiraSvg: ticket.seat,
});

/** The order is the person's from now on. */
function buy(call: Call, order: Order) {
  order.state = 'bought';
  order.boughtAt = localTime(call.now.getTime());
  for (const ticket of order.tickets) ticket.status = 'VENDIDO';
  return { codigoPedido: order.code };
}

const session = 'eventos/{session}/sessao';

export const sale: Route[] = [
  route('GET', 'entrarFila/{session}', (call) => {
    const { queue } = call.state.ticketOffice;
    const mine = { session: sessionOf(call).code, owner: ownerKey(personOf(call)) };
    if (!queue.some((one) => one.session === mine.session && one.owner === mine.owner)) {
      queue.push({ ...mine, since: call.now.getTime() });
    }
    return queueStatus(call);
  }),
  route('GET', 'consultarFila/{session}', queueStatus),
  route('PUT', 'sairFila/{session}', (call) => {
    const { ticketOffice } = call.state;
    const owner = ownerKey(personOf(call));
    ticketOffice.queue = ticketOffice.queue.filter(
      (one) => one.owner !== owner || String(one.session) !== call.params.session,
    );
    return { cod: 'COD_SUCESSO' };
  }),

  route('GET', 'eventos/pedidoAtivo', (call) => {
    const order = neededOrder(call);
    return {
      codigoPedido: order.code,
      valorTotalPedido: totalOf(call, order),
      qtdIngressosPedido: order.tickets.length,
      tempoPedidoAtivo: Math.round(order.until - call.now.getTime()) / 1000,
      eventoSessao: withTickets(call, order, (ticket) => asHeld(call, ticket)).map(
        ({ tickets, ...rest }) => ({
          ...rest,
          ingressos: tickets,
        }),
      ),
    };
  }),
  route('POST', `${session}/ingressos/confirmarSequencial`, (call) => {
    const chosen = sessionOf(call);
    const wanted = call.body.ingressosCategoria as {
      codigoCategoria: number;
      quantidadeSelecionada: number;
    }[];
    const count = wanted.reduce((sum, one) => sum + one.quantidadeSelecionada, 0);
    if (!count || count > Math.min(MOST, placesLeft(call, chosen))) {
      throw new Refusal(412, 'COD_BILHETERIA_ERRO_SEQUENCIAL_ADICIONAR_ASSENTO');
    }
    for (const { codigoCategoria, quantidadeSelecionada } of wanted) {
      for (let i = 0; i < quantidadeSelecionada; i++) hold(call, chosen, codigoCategoria);
    }
    return { cod: 'COD_SUCESSO' };
  }),
  route('POST', `${session}/ingressos/adicionarSequencial`, (call) => {
    hold(call, sessionOf(call), call.body.codigoCategoria);
    return { cod: 'COD_SUCESSO' };
  }),
  route('POST', `${session}/ingressos/removerCadeiraSequencial/`, (call) => {
    const { code } = sessionOf(call);
    const order = neededOrder(call);
    const last = order.tickets.findLast(
      (ticket) => ticket.session === code && ticket.category === call.body.codigoCategoria,
    );
    release(call, order, (ticket) => ticket === last);
    return { cod: 'COD_SUCESSO' };
  }),
  route('GET', `${session}/ingresso/selecionarCadeira/{seat}`, (call) => {
    const chosen = sessionOf(call);
    if (!freeSeats(call, chosen).includes(call.params.seat!)) {
      throw new Refusal(412, 'COD_BILHETERIA_ERRO_NUMERADA_SELECIONAR_ASSENTO');
    }
    const { code, seat } = hold(call, chosen, 0, call.params.seat);
    return { codigoCadeira: seat, codigoCadeiraSvg: seat, codigoIngresso: code };
  }),
  route('PUT', `${session}/ingresso/removerCadeira/{seat}`, (call) => {
    const { code } = sessionOf(call);
    release(call, neededOrder(call), (ticket) => ticket.session === code && ticket.seat === call.params.seat);
    return { cod: 'COD_SUCESSO' };
  }),
  route('PUT', `${session}/ingresso/categorizarIngressos`, (call) => {
    const { tickets } = neededOrder(call);
    for (const { codigoIngresso, codigoCategoria } of call.body) {
      const ticket = tickets.find(({ code }) => code === codigoIngresso);
      if (!ticket || !codigoCategoria) {
        throw new Refusal(412, 'COD_BILHETERIA_ERRO_NUMERADA_CATEGORIZAR_INGRESSOS');
      }
      ticket.category = codigoCategoria;
    }
    return { cod: 'COD_SUCESSO' };
  }),
  route('DELETE', 'ingressos/{order}/{session}', (call) => {
    const gone = (call.query.get('CODE_INGRESSO') ?? '').split(';');
    release(call, neededOrder(call), ({ code }) => gone.includes(String(code)));
    return { cod: 'COD_SUCESSO' };
  }),

  route('PUT', 'pagamento/iniciar', (call) => {
    const order = neededOrder(call);
    if (order.tickets.some(({ category }) => !category)) {
      throw new Refusal(412, 'COD_BILHETERIA_ERRO_NUMERADA_INGRESSO_NAO_CATEGORIZADO');
    }
    return { cod: 'COD_SUCESSO' };
  }),
  route('POST', 'pagamento/pagar', (call) => {
    const order = neededOrder(call);
    // The card that the bank refuses.
    if (String(call.body.cartao?.numero).endsWith('0000')) {
      throw new Refusal(422, 'COD_BILHETERIA_PAGAMENTO_CARTAO_INVALIDO');
    }
    return { cod: 'COD_BILHETERIA_PAGAMENTO_APROVADO', ...buy(call, order) };
  }),
  route('POST', 'eventos/confirmarPedidoGratuito', (call) => {
    const order = neededOrder(call);
    if (totalOf(call, order)) throw new Refusal(412, 'COD_BILHETERIA_PEDIDO_GRATUITO_ERRO');
    return buy(call, order);
  }),
  route('POST', 'pagamento/pagar-pix', (call) => {
    const order = neededOrder(call);
    const now = call.now.getTime();
    // Somebody pays a moment later.
    order.pix ??= {
      code: `00020126BR.TOLV.PIX${order.code}6304`,
      paidAt: now + 20_000,
      until: now + 600_000,
    };
    order.until = Math.max(order.until, order.pix.until);
    return { codigoPix: order.pix.code, tempoExpiracaoPix: Math.round((order.pix.until - now) / 1000) };
  }),
  route('GET', 'pagamento/consultar-situacao-pix', (call) => {
    const code = call.query.get('idPedido');
    const order = call.state.ticketOffice.orders.find(
      (one) => String(one.code) === code && one.owner === ownerKey(personOf(call)),
    );
    if (!order?.pix) return { cod: 'COD_BILHETERIA_PAGAMENTO_PIX_EXPIRADO' };
    if (order.state === 'open' && call.now.getTime() < order.pix.paidAt) {
      return { cod: 'COD_BILHETERIA_PAGAMENTO_PIX_AGUARDANDO_CONFIRMACAO' };
    }
    if (order.state === 'open') buy(call, order);
    return { cod: 'COD_BILHETERIA_PAGAMENTO_PIX_APROVADO' };
  }),
];
