/*
 * Routes by which a request for a credential is drafted, sent, followed and accepted, with a check
 * of the employer and a quick prolongation beside them. Handlers find the caller with `personOf`
 * and leave the life of an order to request/orders.ts; what they do themselves is decide who may
 * act and shape the answer. The state is shared and changed in place: orders, their terms, the
 * family's records and the list of prolonged credentials. Refusals are thrown, except in
 * `renewalRefusal`, which returns its own so that it can also serve as a question.
 */
import { type Call, incomplete, Refusal, Reply, type Route, route } from './frame.ts';
import { files } from './request/files.ts';
import { employerOf } from './request/form.ts';
import {
  allOrders,
  createOrder,
  editableOrder,
  mayRequest,
  type Order,
  orderOf,
  ordersOf,
  presentOrder,
  renew,
  saveOrder,
  summaryOf,
  wholeOrder,
} from './request/orders.ts';
import { DAY, localDay } from './time.ts';
import { digitsOf, familyOf, isHolder, ownerKey, personOf } from './whoIs.ts';

export { seedRequest } from './request/seeds.ts';

/** The term that this person has to accept: somebody else's request names them. */
function waitingTerm(call: Call) {
  const person = personOf(call);
  if (isHolder(person)) throw new Refusal(400, 'COD_CREDENCIAMENTO_TIPO_USUARIO_INVALIDO');
  // The first order with an unanswered term for this person wins. Accepted terms are passed over,
  // so a second call moves on to another order or ends in the 404.
  for (const order of allOrders(call)) {
    const term = order.terms.find(({ owner, accepted }) => owner === ownerKey(person) && !accepted);
    if (term) return { order, term };
  }
  throw new Refusal(404, 'COD_TERMO_CIENCIA_MATRICULA_DEPENDENTE_NAO_ENCONTRADO');
}

/** Only a holder renews, and only if a credential of the family has expired. Its validity is prolonged only once. */
function renewalRefusal(call: Call) {
  const person = personOf(call);
  if (!isHolder(person)) return new Refusal(403, 'COD_PRORROGACAO_CREDENCIAL_NAO_PERMITIDA_DEPENDENTE');
  // Tested before the expiry: a prolonged credential is told that it was prolonged, whatever the
  // family's records say.
  if (call.state.request.prolonged.includes(person.credencial!)) {
    return new Refusal(401, 'COD_CREDENCIADO_PRORROGADO');
  }
  if (!familyOf(call.state, person).some(({ credenciado }) => credenciado!.permiteRenovacaoCredencial)) {
    return new Refusal(401, 'COD_CREDENCIAL_SEM_VENCIMENTO_PROXIMO');
  }
}

function checkRenewal(call: Call) {
  const refusal = renewalRefusal(call);
  if (refusal) throw refusal;
}

/** The person's latest request, in short. For a holder it also says what may be asked for. */
function latestRequest(call: Call) {
  const order = presentOrder(call);
  const person = personOf(call);
  // An empty reply, since somebody who is not a holder and has no order has nothing to be told. A
  // holder goes on without one, and gets the permissions alone.
  if (!order && !isHolder(person)) return new Reply(200);
  return {
    ...(order && summaryOf(order)),
    permiteRenovacao: !renewalRefusal(call) && mayRequest(call, 'RENOVACAO'),
    permiteEdicao: isHolder(person) && !person.credenciado!.validadeExpirada && mayRequest(call, 'EDICAO'),
  };
}

/** Requests that were sent, as the history writes them. */
const asHistory = (call: Call, order: Order) => {
  const { id, tipoPedido, situacao, tsEnviadoAnalise = '', parecer } = order;
  // Cuts off milliseconds and zone: '2026-03-10T09:00:00.000Z' becomes '2026-03-10 09:00:00', and
  // a missing time becomes ''.
  const time = (written = '') => written.slice(0, 19).replace('T', ' ');
  return {
    id,
    tipo: tipoPedido.toLowerCase(),
    situacao: { aceito: 'aprovado', rejeitado: 'reprovado' }[situacao as string] ?? situacao,
    dtEnvioCliente: time(tsEnviadoAnalise),
    dtAprovacao: situacao === 'aceito' ? time(parecer?.tsResposta) : undefined,
    dtReprovacao: situacao === 'rejeitado' ? time(parecer?.tsResposta) : undefined,
    nomeTitular: personOf(call).nome,
    parecer,
  };
};

/** The last digit of a company's number decides about its workers. With any other digit they may have a credential. */
const verdicts: Record<string, string> = {
  0: 'EMPRESA_DESABILITADA',
  1: 'EMPRESA_MIS',
  2: 'EMPRESA_RESSALVA',
  3: 'FALE_CONOSCO',
  4: 'EMPRESA_TOLV',
};

const orders = 'api/credenciamento/pedidos';

/** Requests for credentials: filled in step by step, sent, analysed, and accepted by the family. */
export const request: Route[] = [
  route('GET', 'api/credenciamento/pedido-em-aberto', latestRequest),
  route('GET', orders, (call) => ordersOf(call).map((order) => wholeOrder(call, order))),
  route('GET', `${orders}/{id}`, (call) => wholeOrder(call, orderOf(call))),
  route('POST', orders, (call) => {
    const person = personOf(call);
    // A dependent may ask only for a credential of their own, which makes them the holder of a new
    // family. Visitors have no number yet and pass this check with any type.
    const isOwn = call.body.pedido?.tipo === 'CREDENCIAMENTO';
    if (person.credencial !== null && !isHolder(person) && !isOwn) {
      throw new Refusal(403, 'COD_PRORROGACAO_CREDENCIAL_NAO_PERMITIDA_DEPENDENTE');
    }
    return wholeOrder(call, createOrder(call));
  }),
  route('PUT', `${orders}/{id}`, (call) => wholeOrder(call, saveOrder(editableOrder(call), call))),
  route('DELETE', `${orders}/{id}`, (call) => {
    const gone = editableOrder(call);
    // Builds a new array, so a reference to the old one no longer follows the state. The order is
    // compared by identity, after `editableOrder` has let it through.
    call.state.request.orders = call.state.request.orders.filter((one) => one !== gone);
    return { cod: 'COD_SUCESSO' };
  }),
  ...files,
  route('GET', 'api/credenciamento/historicoPedidos', (call) => {
    const from = call.query.get('dtInicio') ?? '';
    // Days are compared as text, which works because they are written year first. Without limits,
    // '' sorts before any day and '9' after '2026-03-10'. Drafts have no sending time and drop
    // out.
    const to = call.query.get('dtTermino') ?? '9';
    const sent = ordersOf(call).filter(({ tsEnviadoAnalise: at }) => {
      const day = at?.slice(0, 10);
      return day && day >= from && day <= to;
    });
    return { pedidos: sent.map((order) => asHistory(call, order)) };
  }),
  route('GET', 'api/credenciamento/historicoPedidos/{id}', (call) => asHistory(call, orderOf(call))),

  route('GET', 'api/credenciamento/dependentes', (call) => {
    const person = personOf(call);
    return familyOf(call.state, person)
      .filter((one) => one !== person)
      .map(({ nome, credencial, cpf }) => ({ nome, credencial, cpf }));
  }),
  route('DELETE', 'api/credenciamento/dependentes/{credencial}', (call) => {
    const { form } = editableOrder(call, presentOrder(call));
    const found = form?.pedido.dependentes?.find(
      ({ credencial }) => String(credencial) === call.params.credencial,
    );
    if (!found) throw new Refusal(404, 'COD_CREDENCIAL_NAO_ENCONTRADA');
    // Only marks the dependent in the form. The family's record changes when the request is
    // accepted, and until then the entry keeps its place in the list.
    found.excluir = true;
    return { cod: 'COD_SUCESSO' };
  }),
  route('POST', 'api/credenciamento/verificar', (call) => {
    const { body, query } = call;
    if (query.get('renovacao') === 'true' && !isHolder(personOf(call))) throw incomplete();
    const cnpj = digitsOf(body.cnpj);
    if (cnpj.length !== 14) throw new Refusal(400, 'COD_CNPJ_INVALIDO');
    // Picks the worker's situation out of a longer type; anything else counts as TRABALHADOR. A
    // number ending in 0 then gives COD_TRABALHADOR_EMPRESA_DESABILITADA, and one ending in 5
    // gives COD_TRABALHADOR_EMPRESA_HABILITADA. An ending of 7 is also enabled, but the answer
    // carries no `empresa`.
    const worker = /APOSENTADO|DESEMPREGADO/.exec(body.tipo)?.[0] ?? 'TRABALHADOR';
    const ending = cnpj.at(-1)!;
    return {
      cod: `COD_${worker}_${verdicts[ending] ?? 'EMPRESA_HABILITADA'}`,
      ...(ending !== '7' && {
        empresa: { id: 7204, cnpj, razaoSocial: employerOf(cnpj), nomeFantasia: null, situacao: 'ATIVA' },
      }),
    };
  }),

  route('GET', 'api/credenciamento/termo-de-ciencia', (call) => {
    const { order } = waitingTerm(call);
    return {
      id: order.id,
      nomeTitular: call.state.people.find((person) => ownerKey(person) === order.owner)!.nome,
      tsEnvioPedido: order.tsEnviadoAnalise,
      tsAceitePedido: order.parecer?.tsResposta,
    };
  }),
  route('PUT', 'api/credenciamento/termo-de-ciencia/{id}', (call) => {
    const { order, term } = waitingTerm(call);
    // The term on show may have been answered since, with another one now waiting. Comparing the
    // ids keeps this acceptance from landing on the wrong order.
    if (String(order.id) !== call.params.id) {
      throw new Refusal(406, 'COD_TERMO_NAO_ENCONTRADO', { message: 'Este termo já foi respondido.' });
    }
    term.accepted = true;
    const person = personOf(call);
    // Somebody without a member's record has nothing to renew, yet their acceptance still counts.
    if (person.credenciado) renew(person, call.now.getTime());
    return { cod: 'COD_SUCESSO' };
  }),

  route('GET', 'api/renovacao', (call) => {
    checkRenewal(call);
    return { cod: 'COD_SUCESSO' };
  }),
  route('PUT', 'api/renovacao', (call) => {
    // Checks again, whatever the GET said, and before anything is written, so a refusal leaves the
    // record unchanged.
    checkRenewal(call);
    const person = personOf(call);
    // Sixty days from now, not from the old expiry: on 10 March that is 9 May. Only the caller's
    // record is prolonged, not the rest of the family.
    const dataDeValidade = localDay(call.now.getTime() + 60 * DAY);
    Object.assign(person.credenciado!, { dataDeValidade, validadeExpirada: false });
    // This entry is what makes `renewalRefusal` turn down a second prolongation.
    call.state.request.prolonged.push(person.credencial!);
    return { cod: 'COD_SUCESSO' };
  }),
];
