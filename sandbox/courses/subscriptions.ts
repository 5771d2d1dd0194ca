/*
 * Lists, shows and cancels the subscriptions of everybody whom the caller may subscribe. Each
 * route starts from mySubscriptions, which leaves out the records of other people, and asItem
 * shapes what is shown. The status is worked out anew at each reading, from the removal mark and
 * the payment. Cancelling sets that mark on the stored record, which stays in the list.
 */
import { type Call, Refusal, type Route, route } from '../frame.ts';
import { mustHold } from '../mustHold.ts';
import { cancelCharge, paymentOf } from '../payments.ts';
import { localTime } from '../time.ts';
import { unitName } from '../units.ts';
import { ownerKey } from '../whoIs.ts';
import { periodOf, planOf, suits, wishes } from './catalogue.ts';
import { subscribable } from './participants.ts';
import type { Subscription } from './records.ts';

/** How a subscription stands; that depends on its payment. */
function situationOf(
  { state }: Call,
  { removedAt, charge, situacao, subSituacao }: Subscription,
): Pick<Subscription, 'situacao' | 'subSituacao'> {
  // Removal comes first: a cancelled subscription is "removido" even if its charge was paid.
  if (removedAt) return { situacao: 'removido' };
  const isPaid = charge && paymentOf(state, charge)?.situacao === 'PAGO';
  return isPaid ? { situacao: 'confirmada' } : { situacao, subSituacao };
}

/** "0.0" is free. */
const asText = (valor: number) => (Number.isInteger(valor) ? valor.toFixed(1) : String(valor));

function historyOf({ state }: Call, { course, madeAt, removedAt, valor, charge }: Subscription) {
  const Unidade = unitName(planOf(course).uo);
  // Compares with null because 0 is a price too: it becomes "0.0", 30 becomes "30.0" and 20.2
  // stays "20.2".
  const Valor = valor === null ? undefined : asText(valor);
  const payment = charge ? paymentOf(state, charge) : undefined;
  return [
    { tipo: 'inscricao', data: madeAt, metadados: { Unidade, Canal: 'APP', Valor } },
    payment && {
      tipo: 'pagamento',
      data: localTime(Date.parse(payment.data)),
      metadados: { Valor, FormaPagamento: payment.meio, IdPedido: payment.id, IdPagamento: charge },
    },
    removedAt && { tipo: 'remocao', data: removedAt, metadados: { Unidade, Canal: 'APP' } },
  ].filter((event) => !!event);
}

/**
 * Expects a subscription from mySubscriptions: its owner is then among the subscribable people, on
 * which the lookup of credencial relies.
 */
function asItem(call: Call, subscription: Subscription) {
  const { id, course, owner, madeAt, valor, observacoes, isFixed, removedAt } = subscription;
  const plan = planOf(course);
  return {
    id,
    credencial: subscribable(call).find((person) => ownerKey(person) === owner)!.credencial,
    turmaId: course,
    cursoTitulo: plan.titulo,
    unidadeNome: unitName(plan.uo).toUpperCase(),
    turmaPeriodo: periodOf(plan, madeAt),
    data: madeAt,
    valor,
    observacoes,
    permiteCancelamento: !isFixed && !removedAt,
    ...situationOf(call, subscription),
    historico: historyOf(call, subscription),
  };
}

/** What the person may see, the newest first. */
function mySubscriptions(call: Call) {
  const owners = subscribable(call).map(ownerKey);
  return call.state.courses.subscriptions
    .filter(({ owner }) => owners.includes(owner))
    .toSorted((one, other) => other.madeAt.localeCompare(one.madeAt));
}

/**
 * Somebody else's number gets the same 404 as one that does not exist. What comes back is the
 * stored record itself, so a change to it lasts.
 */
function asked(call: Call) {
  const found = mySubscriptions(call).find(({ id }) => String(id) === call.params.id);
  if (!found) throw new Refusal(404, 'COD_SEM_RESULTADO');
  return found;
}

/** What "Inscrição confirmada" is called here. */
const alike: Partial<Record<Subscription['situacao'], string>> = { confirmada: 'inscrito' };

function isAsked(call: Call, subscription: Subscription) {
  const { query } = call;
  const day = subscription.madeAt.slice(0, 10);
  // dataInicio wins over historico, which has the day first: "10-03-2026" turns into "2026-03-10".
  // Without either, the bound is an empty text, and every day sorts after that.
  const from = query.get('dataInicio') || (query.get('historico') ?? '').split('-').reverse().join('-');
  const wanted = query.get('situacao');
  const { situacao, subSituacao = '' } = situationOf(call, subscription);
  // Both bounds are inclusive and compared as text; "9" serves as no end, since a day such as
  // "2026-03-10" sorts before it. One match among the wanted values is enough, and "inscrito" also
  // finds "confirmada".
  return (
    day >= from &&
    day <= (query.get('dataFim') || '9') &&
    suits(call, planOf(subscription.course)) &&
    (!wanted || wanted.split(',').some((one) => [situacao, subSituacao, alike[situacao]].includes(one)))
  );
}

const path = 'inscricoes-online/inscricoes';

export const subscriptions: Route[] = [
  route('GET', path, (call) => {
    // Comes before the filtering, since isAsked compares dates as text and would not notice a
    // malformed one. The patterns written here also accept an empty text, which isAsked takes as
    // no limit.
    mustHold(Object.fromEntries(call.query), {
      ...wishes,
      dataInicio: /^(\d{4}-\d\d-\d\d)?$/,
      dataFim: /^(\d{4}-\d\d-\d\d)?$/,
      historico: /^(\d\d-\d\d-\d{4})?$/,
      situacao: /^((inscrito|removido|pendente|pagamento)(,|$))*$/,
    });
    return mySubscriptions(call)
      .filter((subscription) => isAsked(call, subscription))
      .map((subscription) => asItem(call, subscription));
  }),
  /** A list of one, in which each event's data are a text: records with escaped quotes, and commas between them. */
  route('GET', `${path}/{id}`, (call) => {
    const item = asItem(call, asked(call));
    // Before its quotes are escaped, the first record for a price of 30 is {"Valor":"30.0"}, and
    // the second has the rest; without a price the first is {}.
    const historico = item.historico.map(({ metadados: { Valor, ...others }, ...event }) => ({
      ...event,
      metadados: [{ Valor }, others]
        .map((record) => JSON.stringify(record))
        .join()
        .replaceAll('"', '\\"'),
    }));
    return [{ ...item, historico }];
  }),
  route('DELETE', `${path}/{id}`, (call) => {
    const subscription = asked(call);
    const { valor, charge, isFixed, removedAt } = subscription;
    if (isFixed || removedAt) {
      const mensagem = 'Esta inscrição só pode ser cancelada na Central de Atendimento da unidade.';
      throw new Refusal(409, 'COD_INSCRICAO_CANCELAMENTO_NAO_PERMITIDO', { mensagem });
    }
    subscription.removedAt = localTime(call.now.getTime());
    if (charge) cancelCharge(call.state, charge);
    return { cod: `COD_INSCRICAO_CANCELAMENTO_${valor ? 'PAGO' : 'GRATUITO'}_OK` };
  }),
];
