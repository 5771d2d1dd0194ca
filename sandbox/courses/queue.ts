import onlineSubscriptionParameters from '../../src/store/builtIn/onlineSubscriptionParameters.ts';
import { type Call, incomplete, Refusal, Reply, type Route, route } from '../frame.ts';
import { mustHold } from '../mustHold.ts';
import { longestSession } from '../time.ts';
import { placeOf, turnOf } from '../waiting.ts';
import { ownerKey, personOf } from '../whoIs.ts';
import { askedPlan, placesLeft } from './catalogue.ts';
import type { Plan } from './plans.ts';

const blocked = () => new Refusal(403, 'COD_INSCRICAO_FILA_BLOQUEADO');
export const soldOut = () => new Refusal(409, 'COD_INSCRICAO_FILA_VAGAS_ESGOTADAS');

const isMine = (call: Call, plan: Plan) => {
  const me = ownerKey(personOf(call));
  return ({ course, owner }: { course: number; owner: string }) => course === plan.id && owner === me;
};

/** Where the person stands in the queue of a class. */
function standing(call: Call, plan: Plan) {
  const mine = call.state.courses.queue.find(isMine(call, plan));
  if (!mine) throw blocked();
  const { queue = [] } = plan;
  const posicao = placeOf(queue, mine.since, call.now);
  const until = turnOf(queue, mine.since) + longestSession(call.state, onlineSubscriptionParameters);
  if (until <= call.now.getTime()) throw blocked();
  const isSoldOut = plan.soldOut === 'inQueue' || (!mine.isUsed && !placesLeft(call, plan).all);
  return { mine, posicao, status: posicao ? 'ESPERA' : isSoldOut ? 'ESGOTADO' : 'LIBERADO' };
}

function queueStatus(call: Call, plan: Plan) {
  const { mine, posicao, status } = standing(call, plan);
  return { status, posicao, filaDeInscricao: { id: mine.id, posicao, liberado: status === 'LIBERADO' } };
}

/** Refuses a request outside of the person's turn. */
export function checkTurn(call: Call, plan: Plan) {
  const { mine, status } = standing(call, plan);
  if (status === 'ESGOTADO') throw soldOut();
  if (status !== 'LIBERADO') throw blocked();
  return mine;
}

/** The same for a request that names the place in the queue by its number. An earlier one is no longer good. */
export function checkPlace(call: Call, plan: Plan, id: unknown) {
  const mine = checkTurn(call, plan);
  if (!id) throw incomplete();
  if (String(id) !== String(mine.id)) throw blocked();
  return mine;
}

function leave(call: Call, plan: Plan) {
  const { courses } = call.state;
  const others = courses.queue.filter((place) => !isMine(call, plan)(place));
  const hadPlace = others.length < courses.queue.length;
  courses.queue = others;
  return hadPlace;
}

/** The queue of a class. To enter it again means to wait again. */
export const queue: Route[] = [
  route('POST', 'inscricoes-online/cursos/{course}/participar-inscricao-online', (call) => {
    const plan = askedPlan(call);
    const isVisitor = personOf(call).credencial === null;
    mustHold(call.body, { dataNascimento: isVisitor ? /^\d{4}-\d\d-\d\d$/ : '' });
    if (plan.isClosed || plan.isBlocked) throw blocked();
    leave(call, plan);
    const { courses } = call.state;
    courses.queue.push({
      id: courses.nextId++,
      course: plan.id,
      owner: ownerKey(personOf(call)),
      since: call.now.getTime(),
      birth: call.body.dataNascimento,
    });
    return queueStatus(call, plan);
  }),
  route('GET', 'inscricoes-online/cursos/{course}/fila', (call) => queueStatus(call, askedPlan(call))),
  /** That there was no place to give back is told with a success status too, in one word. */
  route(
    'DELETE',
    'inscricoes-online/cursos/{course}/fila',
    (call) => new Reply(200, `INSCRICAO_FILA_REMOCAO_${leave(call, askedPlan(call)) ? 'OK' : 'ERRO'}`),
  ),
];
