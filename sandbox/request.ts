import { type Call, Refusal, Reply, type Route, route } from './frame.ts';
import type { Person } from './people.ts';
import { digitsOf, familyOf, isHolder, personOf } from './whoIs.ts';

/** A request for a new, renewed or changed credential, as the organisation keeps it. */
export type Order = {
  id: number;
  /** Whose request it is: a credential number, or a visitor's. */
  credencial: number | null;
  visitante: number | null;
  situacao: 'novo' | 'em_analise' | 'aceito' | 'rejeitado' | 'expirado' | 'em_revisao';
  tipo: 'CREDENCIAMENTO' | 'RENOVACAO' | 'EDICAO';
  tsAtualizacao: string;
  tsAceiteTermo?: string;
  parecer?: { detalhe: string; tsResposta: string };
  /** Members of the family who must accept the request's term, and whether they have. */
  termos: { credencial: number | null; visitante: number | null; aceito: boolean }[];
  [more: string]: unknown;
};

export type RequestState = {
  orders: Order[];
  nextId: number;
  /** Credentials whose validity was already prolonged. */
  prolonged: number[];
};

const sent = '2024-03-05T14:07:00.000Z';
const answered = '2024-03-08T10:30:00.000Z';

const order = (
  id: number,
  who: Partial<Order>,
  situacao: Order['situacao'],
  more: Partial<Order> = {},
): Order => ({
  id,
  credencial: null,
  visitante: null,
  situacao,
  tipo: 'RENOVACAO',
  tsAtualizacao: sent,
  tsAceiteTermo: sent,
  termos: [],
  ...who,
  ...more,
});

export const seedRequest = (): RequestState => ({
  nextId: 500,
  prolonged: [600007],
  orders: [
    order(123, { credencial: 600001 }, 'em_analise'),
    order(124, { credencial: 600002 }, 'em_revisao', {
      parecer: {
        detalhe: 'A foto do documento está ilegível. Envie uma nova, sem cortes.',
        tsResposta: answered,
      },
    }),
    order(125, { credencial: 600003 }, 'aceito'),
    order(126, { credencial: 600004 }, 'rejeitado', {
      parecer: {
        detalhe: 'A empresa informada não faz parte das categorias atendidas.',
        tsResposta: answered,
      },
    }),
    order(127, { credencial: 600008 }, 'novo', { tsAceiteTermo: undefined }),
    order(128, { credencial: 600009 }, 'expirado'),
    order(129, { visitante: 9003 }, 'em_revisao', {
      id: 123,
      tipo: 'CREDENCIAMENTO',
      parecer: { detalhe: 'Falta o comprovante de endereço.', tsResposta: answered },
    }),
    order(130, { credencial: 123456 }, 'aceito', {
      tipo: 'EDICAO',
      termos: [
        { credencial: null, visitante: 9004, aceito: false },
        { credencial: 123457, visitante: null, aceito: false },
      ],
      concluido: true,
    }),
  ],
});

const ofPerson = (person: Person) => (order: { credencial: number | null; visitante: number | null }) =>
  person.credencial === null ? order.visitante === person.visitante : order.credencial === person.credencial;

/** The person's own order that is not done with, if there is one. */
const openOrder = ({ state }: Call, person: Person) =>
  state.request.orders.find((order) => ofPerson(person)(order) && !order.concluido);

function orderOf(call: Call) {
  const mine = ofPerson(personOf(call));
  const found = call.state.request.orders.find((one) => mine(one) && String(one.id) === call.params.id);
  if (!found) throw new Refusal(404, 'COD_PEDIDO_NAO_ENCONTRADO');
  return found;
}

/** What a member sends may not change whose the order is, or what the organisation decided. */
function save(order: Order, { body, query, now }: Call) {
  const { id, credencial, visitante, termos, parecer, concluido, situacao, ...fields } = body;
  const isDraft = query.get('rascunho') !== 'false';
  Object.assign(order, fields, {
    situacao: isDraft ? order.situacao : 'em_analise',
    tsAtualizacao: now.toISOString(),
  });
  if (!isDraft) order.tsEnviadoAnalise = now.toISOString();
  return order;
}

function editableOrder(call: Call) {
  const order = orderOf(call);
  if (order.situacao === 'em_analise') throw new Refusal(409, 'COD_PEDIDO_EM_ANALISE');
  return order;
}

/** The term that waits for this person: an order of somebody else of the family names them. */
function waitingTerm(call: Call) {
  const person = personOf(call);
  if (isHolder(person)) throw new Refusal(400, 'COD_CREDENCIAMENTO_TIPO_USUARIO_INVALIDO');
  for (const order of call.state.request.orders) {
    const term = order.termos.find((one) => ofPerson(person)(one) && !one.aceito);
    if (term) return { order, term };
  }
  throw new Refusal(404, 'COD_TERMO_CIENCIA_MATRICULA_DEPENDENTE_NAO_ENCONTRADO');
}

/** The holder renews, for a family with a credential that has ended; the validity is prolonged only once. */
function checkRenewal(call: Call) {
  const person = personOf(call);
  if (!isHolder(person)) throw new Refusal(403, 'COD_PRORROGACAO_CREDENCIAL_NAO_PERMITIDA_DEPENDENTE');
  if (call.state.request.prolonged.includes(person.credencial!)) {
    throw new Refusal(401, 'COD_CREDENCIADO_PRORROGADO');
  }
  if (!familyOf(call.state, person).some(({ credenciado }) => credenciado!.permiteRenovacaoCredencial)) {
    throw new Refusal(401, 'COD_RENOVACAO_FORA_DO_PRAZO');
  }
  return person;
}

export const request: Route[] = [
  route('GET', 'api/credenciamento/pedido-em-aberto', (call) => {
    const order = openOrder(call, personOf(call));
    return order
      ? { ...order, tipoPedido: order.tipo, permiteRenovacao: false, permiteEdicao: false }
      : new Reply(200);
  }),
  route('GET', 'api/credenciamento/pedidos', (call) =>
    call.state.request.orders.filter(ofPerson(personOf(call))),
  ),
  route('GET', 'api/credenciamento/pedidos/{id}', orderOf),
  route('POST', 'api/credenciamento/pedidos', (call) => {
    const person = personOf(call);
    if (openOrder(call, person)) throw new Refusal(409, 'COD_PEDIDO_EM_ABERTO');
    const { credencial, visitante } = person;
    const created = order(call.state.request.nextId++, { credencial, visitante }, 'novo', {
      tsAceiteTermo: undefined,
    });
    call.state.request.orders.push(created);
    return save(created, call);
  }),
  route('PUT', 'api/credenciamento/pedidos/{id}', (call) => save(editableOrder(call), call)),
  route('DELETE', 'api/credenciamento/pedidos/{id}', (call) => {
    const gone = editableOrder(call);
    call.state.request.orders = call.state.request.orders.filter((one) => one !== gone);
    return { cod: 'COD_SUCESSO' };
  }),
  route('GET', 'api/credenciamento/dependentes', (call) => {
    const person = personOf(call);
    return familyOf(call.state, person)
      .filter((one) => one !== person)
      .map(({ nome, credencial, cpf }) => ({ nome, credencial, cpf }));
  }),
  route('DELETE', 'api/credenciamento/dependentes/{credencial}', (call) => {
    const order = openOrder(call, personOf(call));
    if (!order) throw new Refusal(404, 'COD_PEDIDO_NAO_ENCONTRADO');
    const dependentes = (order.dependentes ?? []) as { credencial?: unknown }[];
    order.dependentes = dependentes.filter(({ credencial }) => String(credencial) !== call.params.credencial);
    return { cod: 'COD_SUCESSO' };
  }),
  route('POST', 'api/credenciamento/verificar', ({ body }) => {
    const cnpj = digitsOf(body.cnpj);
    if (cnpj.length !== 14) throw new Refusal(400, 'COD_CNPJ_INVALIDO');
    // A company whose number ends in zero is not of the trades that the organisation serves.
    if (cnpj.endsWith('0')) return { cod: 'COD_EMPRESA_NAO_ENQUADRADA' };
    return { cod: 'COD_SUCESSO', empresa: { cnpj, razaoSocial: 'COMERCIAL BOA VISTA LTDA' } };
  }),
  route('GET', 'api/credenciamento/termo-de-ciencia', (call) => {
    const { order } = waitingTerm(call);
    const holder = call.state.people.find((person) => ofPerson(person)(order));
    return {
      id: order.id,
      nomeTitular: holder?.nome,
      tsEnvioPedido: order.tsAtualizacao,
      tsAceitePedido: answered,
    };
  }),
  route('PUT', 'api/credenciamento/termo-de-ciencia/{id}', (call) => {
    const { order, term } = waitingTerm(call);
    if (String(order.id) !== call.params.id) {
      throw new Refusal(406, 'COD_TERMO_NAO_ENCONTRADO', { message: 'Este termo já foi respondido.' });
    }
    term.aceito = true;
    return { cod: 'COD_SUCESSO' };
  }),
  route('GET', 'api/renovacao', (call) => {
    checkRenewal(call);
    return { cod: 'COD_SUCESSO' };
  }),
  route('PUT', 'api/renovacao', (call) => {
    const person = checkRenewal(call);
    const dataDeValidade = new Date(call.now.getTime() + 60 * 86_400_000).toISOString().slice(0, 10);
    Object.assign(person.credenciado!, { dataDeValidade, validadeExpirada: false });
    call.state.request.prolonged.push(person.credencial!);
    return { cod: 'COD_SUCESSO' };
  }),
];
