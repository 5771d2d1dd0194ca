import { type Call, Refusal } from '../frame.ts';
import { credenciadoOf, type Person } from '../people.ts';
import type { State } from '../state.ts';
import { DAY, localDay, localTime } from '../time.ts';
import { ownerKey, personOf } from '../whoIs.ts';
import { acceptForm } from './accept.ts';
import { type Form, formOf, hasPhoto } from './form.ts';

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
  /** What the member filled in; nothing yet: what the organisation knows. */
  form?: Form;
  /** When the organisation decides, or when a request that nobody goes on with ends. */
  dueAt?: number;
  /** A newer request took its place. */
  isPast?: boolean;
  /** Who of the family must accept the request's term, and whether they have. */
  terms: { owner: string; accepted: boolean }[];
  /** What reads the attached files. */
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
const stamp = (time: number) => `${localTime(time)}.000Z`;

const firstSent = '2024-03-05T14:07:00.000Z';

export function seedRequest(now: Date): State['request'] {
  const daysAgo = (days: number) => stamp(now.getTime() - days * DAY);
  const order = (
    id: number,
    owner: string,
    situacao: Order['situacao'],
    more: Partial<Order> = {},
  ): Order => ({
    id,
    owner,
    situacao,
    tipoPedido: 'RENOVACAO',
    tsAtualizacao: daysAgo(6),
    tsAceiteTermo: daysAgo(6),
    tsEnviadoAnalise: daysAgo(6),
    terms: [],
    token: crypto.randomUUID(),
    ...more,
  });
  const toCorrect = (detalhe: string) => ({
    parecer: { detalhe, tsResposta: daysAgo(-5) },
    tsDevolvido: daysAgo(2),
    dueAt: now.getTime() + 5 * DAY,
  });
  const first = { tsAtualizacao: firstSent, tsAceiteTermo: firstSent, tsEnviadoAnalise: firstSent };

  return {
    nextId: 500,
    prolonged: [600007],
    files: {},
    orders: [
      order(123, 'credencial:600001', 'em_analise', first),
      order(
        124,
        'credencial:600002',
        'em_revisao',
        toCorrect('A foto do documento está ilegível. Envie uma nova, sem cortes.'),
      ),
      order(125, 'credencial:600003', 'aceito', { parecer: { detalhe: '', tsResposta: daysAgo(3) } }),
      order(126, 'credencial:600004', 'rejeitado', {
        parecer: {
          detalhe: 'A empresa informada não faz parte das categorias atendidas.',
          justificativa: 'Empresa não enquadrada',
          tsResposta: daysAgo(3),
        },
      }),
      order(127, 'credencial:600008', 'novo', {
        tsAceiteTermo: undefined,
        tsEnviadoAnalise: undefined,
        dueAt: now.getTime() + 24 * DAY,
      }),
      order(128, 'credencial:600009', 'expirado', { tsAtualizacao: daysAgo(45) }),
      order(123, 'visitante:9003', 'em_revisao', {
        ...toCorrect('Falta o comprovante de endereço.'),
        tipoPedido: 'CREDENCIAMENTO',
      }),
      order(130, 'credencial:123456', 'aceito', {
        tipoPedido: 'EDICAO',
        isPast: true,
        parecer: { detalhe: '', tsResposta: daysAgo(3) },
        terms: [
          { owner: 'visitante:9004', accepted: false },
          { owner: 'credencial:123457', accepted: false },
        ],
      }),
      order(98, 'credencial:123456', 'rejeitado', {
        isPast: true,
        tsEnviadoAnalise: daysAgo(400),
        parecer: {
          detalhe: 'O documento anexado é de outra pessoa.',
          justificativa: 'Documento não confere',
          tsResposta: daysAgo(396),
        },
      }),
    ],
  };
}

const isOpen = ({ situacao }: Order) => ['novo', 'em_revisao', 'em_analise'].includes(situacao);

/** The credential is good for two more years. */
export const renew = ({ credenciado }: Person, now: number) =>
  Object.assign(credenciado!, {
    dataDeValidade: localDay(now + 730 * DAY),
    validadeExpirada: false,
    permiteRenovacaoCredencial: false,
  });

/** The visitor has a credential; the app notices and goes on with it. */
function accredit(person: Person, { id }: Order, now: Date) {
  const { nome, cpf, email, celular, dataNascimento: nascimento } = person;
  person.credenciado = {
    ...credenciadoOf({ nome, nascimento, about: '' }, 800_000 + id, now),
    cpf,
    credenciadoEmail: email,
    telefones: [{ numero: celular, tipo: 'CELULAR' }],
  };
  person.credenciamentoEm = now.toISOString();
}

/** A holder without a photo has to send one; everybody else gets what was asked for. */
function decide({ state }: Call, order: Order, at: number) {
  const person = state.people.find((one) => ownerKey(one) === order.owner)!;
  const { titular, dependentes = [] } = order.form!.pedido;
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
  if (order.tipoPedido === 'CREDENCIAMENTO') accredit(person, order, new Date(at));
  else acceptForm(state, person, order.form!, new Date(at));
  if (order.tipoPedido === 'RENOVACAO') {
    renew(person, at);
    order.terms = dependentes
      .filter(({ credencial, excluir }) => credencial && !excluir)
      .map(({ credencial }) => ({ owner: `credencial:${credencial}`, accepted: false }));
  }
}

/** Every request, in the situation that it has come to by now. */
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

/** The person's latest request, until a newer one takes its place. */
export const presentOrder = (call: Call) => ordersOf(call).find(({ isPast }) => !isPast);

export function orderOf(call: Call) {
  const found = ordersOf(call).find(({ id }) => String(id) === call.params.id);
  if (!found)
    throw new Refusal(404, 'COD_PEDIDO_NAO_ENCONTRADO', { message: 'Este pedido não existe mais.' });
  return found;
}

/** An order that the member still fills in, or corrects. */
export function editableOrder(call: Call) {
  const order = orderOf(call);
  if (!['novo', 'em_revisao'].includes(order.situacao)) {
    throw new Refusal(409, 'COD_PEDIDO_NAO_EDITAVEL', { message: 'Este pedido já foi enviado.' });
  }
  return order;
}

export function createOrder(call: Call) {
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
  return saveOrder(order, call);
}

/** Keeps what the member filled in, and sends it for analysis when it is final. */
export function saveOrder(order: Order, { state, body, query, now }: Call) {
  const { finalizar, ...pedido } = (body as Form).pedido ?? {};
  const time = now.getTime();
  order.form = {
    ...body,
    pedido: {
      ...pedido,
      finalizar: false,
      dependentes: pedido.dependentes?.map(({ idTemp, ...one }) => ({
        ...one,
        id: one.id ?? state.request.nextId++,
        completo: !!one.completo || hasPhoto(one),
      })),
    },
  };
  order.tipoPedido = (pedido.tipo as Order['tipoPedido']) ?? order.tipoPedido;
  order.tsAtualizacao = stamp(time);
  if (order.situacao === 'novo') order.dueAt = time + TO_FILL_IN;
  if (finalizar && query.get('rascunho') === 'false') {
    order.situacao = 'em_analise';
    order.tsEnviadoAnalise = stamp(time);
    order.tsAceiteTermo = stamp(time);
    order.dueAt = time + ANALYSIS;
  }
  return order;
}

/** What the app is told of an order without its content. */
export function summaryOf({ owner, form, dueAt, isPast, terms, token, ...summary }: Order) {
  return summary;
}

/** The whole order: what was filled in, with what the organisation adds. */
export function wholeOrder(call: Call, order: Order) {
  const { situacao, tipoPedido, token } = order;
  const form =
    order.form ?? formOf(personOf(call), tipoPedido, situacao === 'novo' ? 'CONTATO' : 'DADOS_PESSOAIS');
  const { pedido } = form;
  return {
    ...form,
    ...summaryOf(order),
    pedido: { ...pedido, tipo: tipoPedido, titular: { ...pedido.titular, token } },
  };
}

/** Whether a new request of that kind may begin, or the present one go on. */
export function mayRequest(call: Call, tipo: Order['tipoPedido']) {
  const present = presentOrder(call);
  return !present || !isOpen(present) || present.tipoPedido === tipo;
}
