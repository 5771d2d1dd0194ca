import diningHallParameters from '../../src/store/builtIn/diningHallParameters.ts';
import { hasPlaces } from '../booking/slots.ts';
import { openDays } from '../booking/timetable.ts';
import { type Call, Refusal } from '../frame.ts';
import { longestSession } from '../time.ts';
import { unitName } from '../units.ts';
import { ownerKey, personOf } from '../whoIs.ts';
import { queues } from './queues.ts';

type Place = {
  uo: number;
  owner: string;
  since: number;
  /** For whom the times were read last. */
  askedFor?: string;
};

declare module '../state.ts' {
  interface State {
    diningHall: { queue: Place[] };
  }
}

const AHEAD = 3;
/** How long each person ahead in the queue takes. */
const EACH = 8000;

/** The meals that are booked now: those of the next open day. */
export const mealsAt = (call: Call, uo: number) => ({
  offer: { tipo: 'TABERNIL', nome: 'Almoço', uo },
  day: openDays(call.now, 7)[0]!,
});

const me = (call: Call) => ownerKey(personOf(call));

/** The only place that they hold. */
export const myPlace = (call: Call) => call.state.diningHall.queue.find(({ owner }) => owner === me(call))!;

/** Somebody's place in a unit's queue. Refuses if they did not enter this queue. */
function placeAt(call: Call, uo: number) {
  const place = call.state.diningHall.queue.find((one) => one.owner === me(call) && one.uo === uo);
  if (!place) return undefined;
  const { ahead = AHEAD, end } = queues[unitName(uo)] ?? {};
  const { offer, day } = mealsAt(call, uo);
  const waited = call.now.getTime() - place.since;
  const posicao = Math.max(0, ahead - Math.floor(waited / EACH));
  const turn = longestSession(call.state, diningHallParameters);
  const left = ahead * EACH + turn - waited;
  const status = posicao ? 'ESPERA' : (end ?? (hasPlaces(call, offer, day) ? 'LIBERADO' : 'ESGOTADO'));
  return { day, posicao, status, isLate: status === 'LIBERADO' && left <= 0, left: Math.min(left, turn) };
}

export function queueStatus(call: Call, uo: number) {
  const place = placeAt(call, uo);
  if (!place) throw new Refusal(404, 'COD_TABERNIL_FILA_CONSULTA_ERRO');
  return {
    status: place.isLate ? 'BLOQUEADO' : place.status,
    posicao: place.posicao,
    data: place.day,
    nomeUnidade: unitName(uo),
    tempoSessao: Math.max(0, Math.round(place.left / 1000)),
  };
}

/** Refuses if it is not their turn. */
export function checkTurn(call: Call, uo: number) {
  const { status, isLate } = placeAt(call, uo) ?? { status: 'ESPERA' };
  if (isLate) throw new Refusal(403, 'COD_TABERNIL_TEMPO_LIMITE_AGENDAMENTO_ATINGIDO');
  if (status === 'ESGOTADO') throw new Refusal(404, 'COD_TABERNIL_SEM_HORARIOS_DISPONIVEIS');
  if (status !== 'LIBERADO') throw new Refusal(403, 'COD_TABERNIL_AGENDAMENTO_FILA_BLOQUEADO');
}

export function leaveQueue(call: Call) {
  const { diningHall } = call.state;
  diningHall.queue = diningHall.queue.filter(({ owner }) => owner !== me(call));
  return { cod: 'COD_SUCESSO' };
}

/** Nobody is in two queues: entering one leaves the other. */
export function enterQueue(call: Call, uo: number) {
  leaveQueue(call);
  call.state.diningHall.queue.push({ uo, owner: me(call), since: call.now.getTime() });
  return queueStatus(call, uo);
}
