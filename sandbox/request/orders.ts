import { type Call, Refusal } from '../frame.ts';
import type { Person } from '../people.ts';
import { DAY, localDay, localTime } from '../time.ts';
import { byCredential, ownerKey, personOf } from '../whoIs.ts';
import { acceptForm, accredit } from './accept.ts';
import { checkStep, lackOf, recordedForm, stepAfter, withChanges } from './edits.ts';
import { type Form, formOf, hasPhoto } from './form.ts';
import { checkSense } from './sense.ts';

/** A request for a new, renewed or changed credential, as the organisation keeps it. */
export type Order = {
  id: number;
  /** Whose it is: a member or a visitor. */
  owner: string;
  situacao: 'novo' | 'em_analise' | 'aceito' | 'rejeitado' | 'expirado' | 'em_revisao';
  tipoPedido: 'CREDENCIAMENTO' | 'RENOVACAO' | 'EDICAO';
  tsAtualizacao: string;
  tsAceiteTermo?: string;
  tsEnviadoAnalise?: string;
  tsDevolvido?: string;
  /** What the organisation found. For a request to correct, `tsResposta` is the deadline. */
  parecer?: { detalhe: string; justificativa?: string; tsResposta: string };
  /** What the member filled in. If absent, what the organisation knows stands there. */
  form?: Form;
  /** When the organisation decides, or when the request expires. */
  dueAt?: number;
  /** A newer request took its place. */
  isPast?: boolean;
  /** Who of the family must accept the request's term, and whether they have. */
  terms: { owner: string; accepted: boolean }[];
  /** With it the attached files can be read. */
  token: string;
};

declare module '../state.ts' {
  interface State {
    request: {
      orders: Order[];
      nextId: number;
      /** Credentials whose validity was already prolonged. */
      prolonged: number[];
      /** Attached files in Base64, by number. */
      files: Record<number, { type: string; content: string; token: string }>;
    };
  }
}

const ANALYSIS = 2 * 60_000;
const TO_CORRECT = 7 * DAY;
const TO_FILL_IN = 30 * DAY;

/** This server writes its local times with the sign of UTC. */
export const stamp = (time: number) => `${localTime(time)}.000Z`;

const isOpen = ({ situacao }: Order) => ['novo', 'em_revisao', 'em_analise'].includes(situacao);

/** The credential is good for two more years. */
export const renew = ({ credenciado }: Person, now: number) =>
  Object.assign(credenciado!, {
    dataDeValidade: localDay(now + 730 * DAY),
    validadeExpirada: false,
    permiteRenovacaoCredencial: false,
  });

/** A holder without a photo has to send one; everybody else gets what was asked for. */
function decide({ state }: Call, order: Order, at: number) {
  const person = state.people.find((one) => ownerKey(one) === order.owner)!;
  const { titular = {}, dependentes = [] } = order.form!.pedido;
  if (!hasPhoto(titular)) {
    order.situacao = 'em_revisao';
    order.tsDevolvido = stamp(at);
    order.parecer = { detalhe: 'Falta a foto do titular.', tsResposta: stamp(at + TO_CORRECT) };
    order.dueAt = at + TO_CORRECT;
    order.form!.pedido.passo = 'DADOS_PESSOAIS';
    return;
  }
  order.situacao = 'aceito';
  order.parecer = { detalhe: '', tsResposta: stamp(at) };
  order.dueAt = undefined;
  if (order.tipoPedido === 'CREDENCIAMENTO') accredit(person, order.id, new Date(at));
  acceptForm(state, person, order.form!, new Date(at));
  if (order.tipoPedido === 'RENOVACAO') {
    renew(person, at);
    order.terms = dependentes
      .map(({ credencial, excluir }) => (excluir ? undefined : byCredential(state, credencial)))
      .flatMap((member) => (member ? [{ owner: ownerKey(member), accepted: false }] : []));
  }
}

/** All requests, in the state that they have by now. */
export function allOrders(call: Call) {
  const { orders } = call.state.request;
  for (const order of orders) {
    const { dueAt } = order;
    if (!dueAt || dueAt > call.now.getTime()) continue;
    if (order.situacao === 'em_analise') decide(call, order, dueAt);
    else Object.assign(order, { situacao: 'expirado', dueAt: undefined });
  }
  return orders;
}

export const ordersOf = (call: Call, person = personOf(call)) =>
  allOrders(call).filter(({ owner }) => owner === ownerKey(person));

/** The person's latest request. */
export const presentOrder = (call: Call) => ordersOf(call).find(({ isPast }) => !isPast);

export function orderOf(call: Call) {
  const found = ordersOf(call).find(({ id }) => String(id) === call.params.id);
  if (!found)
    throw new Refusal(404, 'COD_PEDIDO_NAO_ENCONTRADO', { message: 'Este pedido não existe mais.' });
  return found;
}

/** A request that can be filled in: it is new, came back to be corrected, or has expired. */
export function editableOrder(call: Call, order = orderOf(call)) {
  if (!['novo', 'em_revisao', 'expirado'].includes(order.situacao)) {
    throw new Refusal(409, 'COD_PEDIDO_NAO_EDITAVEL', { message: 'Este pedido já foi enviado.' });
  }
  return order;
}

/** What a request holds; nothing of it was filled in if there is only what the organisation knows. */
const contentOf = (call: Call, { form, tipoPedido, situacao }: Order) =>
  form ?? formOf(personOf(call), tipoPedido, situacao === 'novo' ? 'CONTATO' : 'DADOS_PESSOAIS');

export function createOrder(call: Call) {
  checkSense(call, undefined, call.body);
  const present = presentOrder(call);
  if (present && isOpen(present)) {
    throw new Refusal(409, 'COD_PEDIDO_EM_ABERTO', { message: 'Você já tem um pedido em andamento.' });
  }
  if (present) present.isPast = true;
  const order: Order = {
    id: call.state.request.nextId++,
    owner: ownerKey(personOf(call)),
    situacao: 'novo',
    tipoPedido: 'CREDENCIAMENTO',
    tsAtualizacao: '',
    terms: [],
    token: crypto.randomUUID(),
  };
  call.state.request.orders.push(order);
  if (call.body.pedido?.tipo !== 'EDICAO') return saveOrder(order, call);
  return saveOrder(order, { ...call, body: recordedForm(call, order.token) });
}

/** Keeps what the member filled in, and sends it for analysis when it is final. */
export function saveOrder(order: Order, call: Call) {
  const { state, body, query, now } = call;
  const { pedido = {} } = body as Form;
  const time = now.getTime();
  if (order.tsAtualizacao) checkSense(call, contentOf(call, order), body);
  const isEdit = pedido.tipo === 'EDICAO';
  const goesOn = isEdit && query.get('rascunho') === 'false' && !pedido.finalizar;
  if (goesOn) checkStep(call, body);
  const dependents = isEdit ? withChanges(call, pedido.dependentes) : pedido.dependentes;
  order.form = {
    ...body,
    pedido: {
      ...pedido,
      passo: goesOn ? stepAfter(pedido.passo) : pedido.passo,
      dependentes: dependents?.map(({ idTemp, ...one }) => ({
        ...one,
        id: one.id ?? state.request.nextId++,
      })),
    },
  };
  if (order.situacao === 'expirado') order.situacao = 'novo';
  order.tipoPedido = (pedido.tipo as Order['tipoPedido']) ?? order.tipoPedido;
  order.tsAtualizacao = stamp(time);
  if (order.situacao === 'novo') order.dueAt = time + TO_FILL_IN;
  if (pedido.finalizar && query.get('rascunho') === 'false') {
    order.situacao = 'em_analise';
    order.tsEnviadoAnalise = stamp(time);
    order.tsAceiteTermo = stamp(time);
    order.dueAt = time + ANALYSIS;
  }
  return order;
}

/** The request in short, without its content. */
export function summaryOf({ owner, form, dueAt, isPast, terms, token, ...summary }: Order) {
  return summary;
}

/** The example files have addresses without a server: this one's is put before them. */
const inPlace = ({ origin }: Call, form: Form): Form =>
  JSON.parse(JSON.stringify(form).replaceAll('"url":"/', `"url":"${origin}/`));

/** The whole request. Only the summary has its times. */
export function wholeOrder(call: Call, order: Order) {
  const { id, situacao, parecer, tipoPedido, token } = order;
  const form = contentOf(call, order);
  if (!order.form) form.pedido.finalizar = situacao !== 'novo';
  const { pedido } = inPlace(call, form);
  return {
    ...form,
    id,
    situacao,
    parecer,
    pedido: {
      ...pedido,
      tipo: tipoPedido,
      titular: { perguntas: null, ...pedido.titular, token },
      dependentes: pedido.dependentes?.map((one) => ({ ...one, completo: !lackOf(call, form, one) })),
    },
  };
}

/** Whether a new request of that kind may begin, or the present one go on. */
export function mayRequest(call: Call, tipo: Order['tipoPedido']) {
  const present = presentOrder(call);
  return !present || !isOpen(present) || present.tipoPedido === tipo;
}
