/*
 * Enrols a person in a class once it is their turn. `subscribe` runs its checks first and only
 * then adds a charge, stores the subscription and marks the place in the queue as used, so a
 * refusal leaves none of these behind. It depends on the stored answers to the requirements, which
 * must have been sent for the same person beforehand. The route for dependants shows in advance
 * who would be refused.
 */
import states from '../../src/store/builtIn/states.ts';
import { type Call, incomplete, Refusal, type Route, route } from '../frame.ts';
import { mustHold } from '../mustHold.ts';
import { addCharge } from '../payments.ts';
import type { Person } from '../people.ts';
import { DAY, localDay, localTime } from '../time.ts';
import { ownerKey } from '../whoIs.ts';
import { askedPlan, planOf, pricesOf } from './catalogue.ts';
import { cpfOf, namedPerson, subscribable } from './participants.ts';
import type { Plan } from './plans.ts';
import { checkTurn, soldOut } from './queue.ts';
import type { Place } from './records.ts';
import { isAsked, requirementsOf } from './requirements.ts';

/** Where a class asks for something that can be seen to here. */
const asksOnline = (plan: Plan) => (plan.atDesk ? [] : requirementsOf(plan).filter(isAsked));

/** The price that was chosen, if everything that a subscription needs is there. */
function checkData(call: Call, plan: Plan, person: Person, place: Place) {
  const { body } = call;
  const prices = pricesOf(plan);
  // The comparison is strict, so the id must come as a number, not as text.
  const price = prices.find(({ VALOR_ID }) => VALOR_ID === body.valorId);
  // A class with prices needs a choice even if the only one is 0, as in 101. Without prices,
  // `price` stays undefined and the subscription costs 0.
  if (prices.length && !price) throw incomplete();
  const isVisitor = person.credencial === null;
  mustHold(body, {
    canal: 'APP',
    credencial: person.credencial,
    cpf: cpfOf(call, person),
    filaId: isVisitor ? place.id : '',
    dataNascimento: place.birth,
    observacao: plan.observation ? /^.{0,200}$/s : '',
    endereco: {
      logradouro: /\S/,
      numero: /\S/,
      complemento: /^/,
      bairro: /\S/,
      cidade: /\S/,
      // A function, because the state must be one of the built-in codes.
      uf: (uf: unknown) => states.estado.some(({ cod }) => cod === uf),
      cep: /^\d{8}$/,
      pais: 'BR',
    },
    email: /^\S+@\S+\.\S+$/,
    valorId: price?.VALOR_ID,
    preco: price?.VALOR,
  });
  // The amount is taken from the plan, not from the body.
  return price?.VALOR ?? 0;
}

/** How long the charge of a subscription can be paid. */
const DAYS_TO_PAY = 3;

function subscribe(call: Call) {
  const { state, now, body } = call;
  const { courses } = state;
  const plan = askedPlan(call);
  const place = checkTurn(call, plan);
  const person = namedPerson(call, body.credencial);
  const owner = ownerKey(person);
  if (person.recusa.cursos) {
    throw new Refusal(403, 'COD_INSCRICAO_NAO_PERMITIDA', { mensagem: 'Inscrição não permitida' });
  }
  // Only a subscription that still stands blocks another; after a removal the person can enrol
  // again.
  if (courses.subscriptions.some((one) => one.course === plan.id && one.owner === owner && !one.removedAt)) {
    const mensagem = 'Esta pessoa já está inscrita nesta turma.';
    throw new Refusal(409, 'COD_INSCRICAO_JA_REALIZADA', { mensagem });
  }
  const valor = checkData(call, plan, person, place);
  const isAnswered = ({ id }: { id: number }) =>
    courses.answers.some((one) => one.course === plan.id && one.requirement === id && one.owner === owner);
  // With `atDesk` the list is empty and this passes, since those requirements are seen to at the
  // unit.
  if (!asksOnline(plan).every(isAnswered)) {
    const mensagem = 'Responda aos pré-requisitos antes de confirmar.';
    throw new Refusal(409, 'COD_INSCRICAO_PRE_REQUISITO_PENDENTE', { mensagem });
  }
  // Either value of `soldOut` refuses here, so in 105 the data and answers are checked before the
  // places turn out to be gone.
  if (plan.soldOut) throw soldOut();
  // A code of success, with a text that says no.
  if (person.credenciado?.validadeExpirada) {
    // Returns before anything is stored: there is no charge or subscription, and the place stays
    // unused. Callers cannot go by `cod` alone; `inscricao_id` is missing too.
    return { cod: 'INSCRICAO_CURSO_OK', mensagem: 'Credencial expirada.' };
  }

  // In 111 the price of 36 brings a charge and the free one does not. In 106 the 52 brings none,
  // because the desk comes first.
  const isToPay = valor > 0 && !plan.atDesk;
  const charge = isToPay
    ? addCharge(state, {
        owner,
        tipo: 'Inscrição',
        nome: plan.titulo.toUpperCase(),
        uo: plan.uo,
        valor,
        dueOn: localDay(now.getTime() + DAYS_TO_PAY * DAY),
        meios: ['CREDITO', 'DEBITO', 'BOLETO'],
      })
    : undefined;
  const id = courses.nextId++;
  // Payment and desk exclude each other, as `isToPay` is false with `atDesk`. So 106 waits for
  // "pre_requisito", and a free class outside the desk is "inscrito" at once.
  const waitsFor = isToPay ? 'pagamento' : plan.atDesk && 'pre_requisito';
  // From here on `placesLeft` counts the person, even while the subscription is pending.
  courses.subscriptions.push({
    id,
    course: plan.id,
    owner,
    madeAt: localTime(now.getTime()),
    valor,
    charge,
    observacoes: body.observacao,
    ...(waitsFor ? { situacao: 'pendente', subSituacao: waitsFor } : { situacao: 'inscrito' }),
  });
  place.isUsed = true;
  return {
    cod: isToPay ? 'INSCRICAO_CURSO_PENDENTE_PAGAMENTO' : 'INSCRICAO_CURSO_OK',
    mensagem: isToPay ? 'Falta só o pagamento.' : `Até a primeira aula de ${plan.titulo}!`,
    inscricao_id: id,
    cobranca_id: charge ?? null,
    uo: plan.uo,
    valor,
    nome: plan.titulo,
  };
}

/** Who of the family can be enrolled, and the enrolment itself. Both only in one's turn. */
export const enrolment: Route[] = [
  route('GET', 'inscricoes-online/listar-dependentes', (call) => {
    // The turn is checked for the class in the query, and a missing `idTurma` ends in a 404.
    // People who may not enrol are still listed, with the reason, whereas `subscribe` refuses them
    // with 403.
    checkTurn(call, planOf(call.query.get('idTurma')));
    return subscribable(call).map(({ credencial, recusa }) => ({
      mat_codigo: credencial,
      permiteInscricao: !recusa.cursos,
      mensagem: recusa.cursos ?? null,
    }));
  }),
  route('POST', 'inscricoes-online/cursos/{course}/inscricao', subscribe),
];
