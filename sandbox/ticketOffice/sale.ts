/*
 * Takes a person from the queue of a session to a paid order. Tickets are held in the person's one
 * open order, given a category, and then paid by card, by Pix or, if they cost nothing, simply
 * confirmed. Changes to what is held go through hold, release or the choice of categories, and
 * each of these drops a Pix charge made for the earlier amount. Reading orders also settles due
 * charges and removes expired orders, so the routes fetch the order afresh. Paying needs a
 * category on every ticket.
 */
import { chargeCard, faultOf, typedCard } from '../cards.ts';
import { type Call, incomplete, Refusal, Reply, type Route, route } from '../frame.ts';
import { eachMustHold, mustHold } from '../mustHold.ts';
import { localTime } from '../time.ts';
import { placeOf } from '../waiting.ts';
import { ownerKey, personOf } from '../whoIs.ts';
import { described, mostOf, planOf, pricesOf, seatsOf } from './catalogue.ts';
import {
  buy,
  bySession,
  hold,
  myOrders,
  neededOrder,
  type Order,
  payableOrder,
  placesLeft,
  priceOf,
  release,
  seatCode,
  sessionByCode,
  sessionOf,
  type Ticket,
  ticketsFor,
  totalOf,
} from './orders.ts';

/** How long a Pix charge can be paid. Somebody pays a small one soon; a large one waits for the sandbox's page. */
const MOST_OF_SMALL_PIX = 100;
/**
 * Five minutes to pay, and the payment arrives by itself after 20 seconds.
 */
const SMALL_PIX = { lasts: 5 * 60_000, paidAfter: 20_000 };
/**
 * The null becomes the charge's paidAt, and an order with no paidAt is not settled by the passing
 * of time.
 */
const LARGE_PIX = { lasts: 90_000, paidAfter: null };
/** An order is held at least so long while the bank is asked about a card. */
const AT_BANK = 60_000;

/**
 * The checks run in a fixed order: being in the queue, the limit of tickets, the place in the
 * queue, and only then what the queue ends in. Somebody who reached the limit is told so without
 * waiting.
 */
function queueStatus(call: Call) {
  const session = sessionOf(call);
  const me = ownerKey(personOf(call));
  const mine = call.state.ticketOffice.queue.find((one) => one.session === session.code && one.owner === me);
  if (!mine) throw new Refusal(404, 'COD_BILHETERIA_ERRO_FILA_VIRTUAL');
  // Tickets in the open order do not count towards this limit, so a person who holds four can
  // still come back and pay for them.
  const bought = myOrders(call).filter(({ state }) => state === 'bought');
  if (ticketsFor(call, session, bought).length >= (mostOf(session) ?? Number.POSITIVE_INFINITY)) {
    return { status: 'BLOQUEADO_LIMITE_INGRESSO_USUARIO' };
  }
  // Worked out anew from the time of entry at each call; nothing moves the queue on in the state.
  // A session without a queue passes an empty list.
  const posicaoAtual = placeOf(session.queue ?? [], mine.since, call.now);
  if (posicaoAtual) return { status: 'FILA_VIRTUAL', posicaoAtual };
  // The person may hold the last places, and can still change them.
  const isSoldOut = !placesLeft(call, session) && !ticketsFor(call, session).length;
  // An end set for the session wins, even when there are places left.
  return { status: session.end ?? (isSoldOut ? 'ESGOTADO' : 'LIBERADO'), posicaoAtual };
}

/** The open order as it is asked for: for the cart only with tickets that have a category. */
function askedOrder(call: Call): Order {
  const order = neededOrder(call);
  const isCart = call.query.get('categorizados') === 'true';
  // A copy with fewer tickets: filtering the stored order itself would give up seats that have no
  // category yet.
  return isCart ? { ...order, tickets: order.tickets.filter(({ category }) => category) } : order;
}

/**
 * The places left are counted after the person's own tickets, which are taken like anybody's: 8
 * places with 3 held here leave 5.
 */
const heldSessions = (call: Call, order: Order) =>
  bySession(order).map(([code, tickets]) => {
    const session = sessionByCode(call, code);
    return {
      ...described(planOf(session.event)!),
      codigoSessao: code,
      dataEvento: session.at,
      quantidadeMaximaDisponivelSessao: mostOf(session),
      quantidadeIngressosRestantes: placesLeft(call, session),
      ingressos: tickets.map((ticket) => asHeld(call, ticket)),
    };
  });

const asHeld = (call: Call, ticket: Ticket) => {
  // A seat just chosen has category 0, which no price has. Its category is then null, and its
  // name, value and description are undefined.
  const price = priceOf(call, ticket);
  return {
    codigoIngresso: ticket.code,
    codigoCategoria: ticket.category || null,
    nomeCategoria: price?.nomeCategoria,
    valorIngresso: price?.valor,
    descricao: price?.descricao,
    codigoCadeira: seatCode(ticket.seat),
    codigoCadeiraSvg: ticket.seat,
  };
};

/** The category of a session's tickets that was asked for. */
function categoryOf(call: Call, asked: unknown) {
  // Looks in the prices of this very session, so category 4 is found only for children's events.
  // Compared as text, since a body may bring the number as either type.
  const found = pricesOf(sessionOf(call)).find(
    ({ codigoCategoria }) => String(codigoCategoria) === String(asked),
  );
  if (!found) throw incomplete();
  return found;
}

/** One ticket more, or one less; the number has the same name in both. */
function changedCategory(call: Call) {
  const { codigoCategoria } = categoryOf(call, call.body.codigoCategoria);
  // Returns the number from the price list and not the body's value, because tickets are later
  // compared with it strictly.
  mustHold(call.body, { codigoCategoria, quantidadeDevolucao: 1 });
  return codigoCategoria;
}

/** A seat on the map of the session's hall. */
function askedSeat(call: Call) {
  const { seat } = call.params;
  // Sessions without numbered seats have an empty list, so any seat is refused for them.
  if (!seatsOf(sessionOf(call)).includes(seat!)) throw incomplete();
  return seat;
}

/** Whether the person has tickets already for an event that allows a single order. */
function isRepeated(call: Call, ticket: Ticket) {
  const { event } = sessionByCode(call, ticket.session);
  const others = myOrders(call).filter(({ state }) => state === 'bought');
  const isForIt = (one: Ticket) =>
    one.status !== 'CANCELADO' && sessionByCode(call, one.session).event === event;
  // Compares events and not sessions: a ticket for another day of the same event counts, a
  // cancelled one does not. Only bought orders are searched, so the order being confirmed does not
  // stand in its own way.
  return planOf(event)!.onceOnly && others.some(({ tickets }) => tickets.some(isForIt));
}

const session = 'eventos/{session}/sessao';

export const sale: Route[] = [
  route('GET', 'entrarFila/{session}', (call) => {
    const { queue } = call.state.ticketOffice;
    const mine = { session: sessionOf(call).code, owner: ownerKey(personOf(call)) };
    // Entering again keeps the first entry with its time, so reloading does not cost the person
    // their place.
    if (!queue.some((one) => one.session === mine.session && one.owner === mine.owner)) {
      queue.push({ ...mine, since: call.now.getTime() });
    }
    return queueStatus(call);
  }),
  route('GET', 'consultarFila/{session}', queueStatus),
  route('PUT', 'sairFila/{session}', (call) => {
    const { ticketOffice } = call.state;
    const owner = ownerKey(personOf(call));
    // Keeps an entry if either the person or the session differs. Leaving a queue that one is not
    // in succeeds too.
    ticketOffice.queue = ticketOffice.queue.filter(
      (one) => one.owner !== owner || String(one.session) !== call.params.session,
    );
    return { cod: 'COD_SUCESSO' };
  }),

  route('GET', 'eventos/pedidoAtivo', (call) => {
    const order = askedOrder(call);
    return {
      codigoPedido: order.code,
      valorTotalPedido: totalOf(call, order),
      qtdIngressosPedido: order.tickets.length,
      tempoPedidoAtivo: Math.round((order.until - call.now.getTime()) / 1000),
      eventoSessao: heldSessions(call, order),
    };
  }),
  route('POST', `${session}/ingressos/confirmarSequencial`, (call) => {
    // The value sent must equal the session's own price for that category, and the quantity is a
    // whole number from 1 up.
    eachMustHold(call.body.ingressosCategoria, ({ codigoCategoria }) => ({
      codigoCategoria,
      valor: categoryOf(call, codigoCategoria).valor,
      quantidadeSelecionada: /^[1-9]\d*$/,
    }));
    // Turns quantities into single tickets: category 1 twice and category 2 once become three
    // entries, as hold expects one for each place.
    const wanted = (call.body.ingressosCategoria as Record<string, unknown>[]).flatMap(
      ({ codigoCategoria, quantidadeSelecionada }) =>
        Array.from({ length: Number(quantidadeSelecionada) }, () => categoryOf(call, codigoCategoria)),
    );
    // Children on laps need somebody with them. An empty list passes here, but hold refuses it.
    if (wanted.length && wanted.every(({ nomeCategoria }) => nomeCategoria === 'INFANTIL')) {
      throw new Refusal(412, 'COD_BILHETERIA_ERRO_SEQUENCIAL_NAO_PERMITIDO_SOMENTE_INFANTIL');
    }
    hold(
      call,
      sessionOf(call),
      wanted.map(({ codigoCategoria: category }) => ({ category })),
    );
    return { cod: 'COD_SUCESSO' };
  }),
  route('POST', `${session}/ingressos/adicionarSequencial`, (call) => {
    hold(call, sessionOf(call), [{ category: changedCategory(call) }]);
    return { cod: 'COD_SUCESSO' };
  }),
  route('POST', `${session}/ingressos/removerCadeiraSequencial/`, (call) => {
    const { code } = sessionOf(call);
    const category = changedCategory(call);
    const order = neededOrder(call);
    // The newest ticket of that category goes. If there is none, last is undefined, matches no
    // ticket, and release answers with its 404.
    const last = order.tickets.findLast((ticket) => ticket.session === code && ticket.category === category);
    release(call, order, (ticket) => ticket === last);
    return { cod: 'COD_SUCESSO' };
  }),
  route('GET', `${session}/ingresso/selecionarCadeira/{seat}`, (call) => {
    const seat = askedSeat(call);
    // Category 0 keeps the seat without a price; payableOrder refuses the order until one is
    // chosen.
    const [ticket] = hold(call, sessionOf(call), [{ category: 0, seat }]);
    return { codigoCadeira: seatCode(seat), codigoCadeiraSvg: seat, codigoIngresso: ticket!.code };
  }),
  route('PUT', `${session}/ingresso/removerCadeira/{seat}`, (call) => {
    const { code } = sessionOf(call);
    const seat = askedSeat(call);
    // The session is compared too, because the halls share one set of seat ids and an order can
    // hold the same seat for two sessions.
    release(call, neededOrder(call), (ticket) => ticket.session === code && ticket.seat === seat);
    return { cod: 'COD_SUCESSO' };
  }),
  route('PUT', `${session}/ingresso/categorizarIngressos`, (call) => {
    const order = neededOrder(call);
    // Searches the open order only, so tickets that were bought keep their category.
    const tickets = ticketsFor(call, sessionOf(call), [order]);
    const ticketOf = (asked: { codigoIngresso: unknown }) => {
      const ticket = tickets.find(({ code }) => String(code) === String(asked.codigoIngresso));
      if (!ticket) throw new Refusal(412, 'COD_BILHETERIA_ERRO_NUMERADA_CATEGORIZAR_INGRESSOS');
      return ticket;
    };
    // Checks the whole list before the loop below writes anything: one unknown ticket or category
    // leaves all tickets as they were.
    eachMustHold(call.body, (asked) => {
      const { code: codigoIngresso, seat } = ticketOf(asked);
      const { codigoCategoria } = categoryOf(call, asked.codigoCategoria);
      return { codigoIngresso, codigoCategoria, codigoCadeira: seatCode(seat), codigoCadeiraSvg: seat };
    });
    for (const asked of call.body) ticketOf(asked).category = Number(asked.codigoCategoria);
    // The total may have changed, so the charge no longer fits.
    order.pix = undefined;
    return { cod: 'COD_SUCESSO' };
  }),
  route('DELETE', 'ingressos/{order}/{session}', (call) => {
    // Without the parameter this is a list with one empty text, which matches no ticket, and
    // release refuses.
    const gone = (call.query.get('CODE_INGRESSO') ?? '').split(';');
    const { code } = sessionOf(call);
    const order = neededOrder(call);
    // The order is found through the person and not the path; the path's number must then agree
    // with it.
    mustHold(call.params, { order: order.code, session: code });
    release(call, order, (ticket) => ticket.session === code && gone.includes(String(ticket.code)));
    return { cod: 'COD_SUCESSO' };
  }),

  route('PUT', 'pagamento/iniciar', (call) => {
    payableOrder(call);
    return { cod: 'COD_SUCESSO' };
  }),
  route('POST', 'pagamento/pagar', (call) => {
    mustHold(call.body, { cartao: typedCard });
    const order = payableOrder(call);
    const { cartao } = call.body;
    const fault = faultOf(cartao, call.now);
    if (fault) throw new Refusal(422, `COD_BILHETERIA_PAGAMENTO_${fault}`);
    // Without this, an order with five seconds left would be gone before the bank answers. The
    // later time wins, so a longer hold is never cut short.
    order.until = Math.max(order.until, call.now.getTime() + AT_BANK);
    return chargeCard(cartao.numero, (waits) => {
      // The order is looked up again when the charge goes through, as it may meanwhile have
      // expired, been emptied or been bought. Comparing the object itself works because expired
      // orders are filtered out and the others are not copied.
      if (payableOrder(call) !== order) throw new Refusal(404, 'COD_BILHETERIA_PEDIDO_NAO_ENCONTRADO');
      // A bought order without a charge is how the status route below tells a card from a Pix.
      order.pix = undefined;
      return {
        cod: `COD_BILHETERIA_PAGAMENTO_${waits ? 'AGUARDANDO_CONFIRMACAO' : 'APROVADO'}`,
        ...buy(order, call.now.getTime(), waits ? 'MARCADO' : 'VENDIDO'),
      };
    });
  }),
  route('POST', 'eventos/confirmarPedidoGratuito', (call) => {
    const order = payableOrder(call);
    // Anything above 0 has to go through a payment.
    if (totalOf(call, order)) throw new Refusal(412, 'COD_BILHETERIA_PEDIDO_GRATUITO_ERRO');
    if (order.tickets.some((ticket) => isRepeated(call, ticket))) {
      // Only this call puts the code there.
      throw new Reply(412, { data: { codigoRetorno: 'COD_BILHETERIA_PEDIDO_GRATUITO_REPETIDO' } });
    }
    return buy(order, call.now.getTime());
  }),
  route('POST', 'pagamento/pagar-pix', (call) => {
    const order = payableOrder(call);
    const now = call.now.getTime();
    // A charge that still runs is handed out again with the same code and the time it has left;
    // asking twice does not start the clock anew.
    if (!order.pix || order.pix.until <= now) {
      // A total of exactly 100 is still small: it lasts five minutes. From 100.01 on, it lasts 90
      // seconds.
      const { lasts, paidAfter } = totalOf(call, order) > MOST_OF_SMALL_PIX ? LARGE_PIX : SMALL_PIX;
      order.pix = {
        code: `00020126BR.TOLV.PIX${order.code}6304`,
        paidAt: paidAfter && now + paidAfter,
        until: now + lasts,
      };
    }
    // The order must live at least as long as its charge, or it would be removed before the
    // payment could be settled.
    order.until = Math.max(order.until, order.pix.until);
    order.boughtAt = localTime(now);
    return { codigoPix: order.pix.code, tempoExpiracaoPix: Math.round((order.pix.until - now) / 1000) };
  }),
  route('GET', 'pagamento/consultar-situacao-pix', (call) => {
    mustHold(Object.fromEntries(call.query), { idPedido: /^\d+$/ });
    // myOrders settles due payments first, so the very request that comes after paidAt finds the
    // order bought.
    const order = myOrders(call).find(({ code }) => String(code) === call.query.get('idPedido'));
    // In the sandbox a waiting order is paid soon after the app asks about it.
    if (order?.state === 'waiting') order.pix!.paidAt ??= call.now.getTime() + SMALL_PIX.paidAfter;
    const isRunning = order?.pix && order.pix.until > call.now.getTime();
    const isBought = order?.state === 'bought';
    // A bought order still waits while a ticket is MARCADO, as after a card that the bank has yet
    // to confirm. One that is not bought waits as long as its charge runs.
    const isWaiting = isBought ? order.tickets.some(({ status }) => status === 'MARCADO') : isRunning;
    const situation = isWaiting ? 'AGUARDANDO_CONFIRMACAO' : isBought ? 'APROVADO' : 'EXPIRADO';
    // An order that is not found, or whose charge ran out, gives PIX_EXPIRADO. One bought by card
    // leaves out the PIX_.
    return { cod: `COD_BILHETERIA_PAGAMENTO_${isBought && !order.pix ? '' : 'PIX_'}${situation}` };
  }),
];
