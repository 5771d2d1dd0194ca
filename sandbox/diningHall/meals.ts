/*
 * Answers the calls about meals: which units have room, the queue, the times, booking, and
 * changing or cancelling a booked meal. The usual path is to enter a unit's queue, read its times
 * once the turn has come, check one and book it. The queue keeps one place for each person who
 * asks, and reading the times notes on it for whom they were read, which a later booking must
 * match. A meal for several people is one booking per person, held together by `grupoId`.
 */
import { admit } from '../booking/members.ts';
import { cancel, hasBegun } from '../booking/mine.ts';
import { book, busyOn, checkSlot, hasPlaces, readSlot, slotId, timesOf } from '../booking/slots.ts';
import { type Call, incomplete, Refusal, Reply, type Route, route } from '../frame.ts';
import { aNumber, callMustHave } from '../mustHold.ts';
import type { Person } from '../people.ts';
import { yearsSince } from '../time.ts';
import { someUnits, unitName, unitOf } from '../units.ts';
import { editable, familyOf, ownerKey, personOf } from '../whoIs.ts';
import { checkTurn, enterQueue, leaveQueue, mealsAt, myPlace, queueStatus } from './queue.ts';
import { queues } from './queues.ts';

const again = 'COD_TABERNIL_CREDENCIADO_OU_DEPENDENTE_COM_AGENDAMENTO';
const full = 'COD_TABERNIL_HORARIO_INDISPONIVEL';
const units = someUnits(2);

/** The very old stay at home, and in some units those above sixty too. */
const isTooOld = ({ now }: Call, { dataNascimento }: Person, most = 70) =>
  yearsSince(dataNascimento, now) >= most;

/** Holders may bring people of their family. Everybody else comes alone. */
const party = (call: Call, credenciais: unknown[]) =>
  credenciais.map((credencial) => editable(call, credencial));

/** The first person of a meal must be the one who books it, and nobody eats twice. */
function guests(call: Call, credenciais: unknown = call.body.credenciais) {
  // Anything but an array becomes an empty party, which the next line refuses because nobody is
  // first.
  const people = party(call, Array.isArray(credenciais) ? credenciais : []);
  // People are compared as objects, not by credential, so `editable` and `personOf` must give the
  // same object for the same person.
  if (people[0] !== personOf(call) || new Set(people).size < people.length) throw incomplete();
  return people;
}

/**
 * One person of sixty or more refuses the whole party; 59 still passes. Units that have no entry
 * in `queues`, or no `youngOnly`, set no limit here.
 */
function checkAges(call: Call, uo: number, people: Person[]) {
  if (queues[unitName(uo)]?.youngOnly && people.some((person) => isTooOld(call, person, 60))) {
    throw new Refusal(403, 'COD_TABERNIL_IDADE_NAO_PERMITIDA_LOTE');
  }
}

/** Who wants to eat, and when. Refuses if it is not their turn or there is no room. */
function mealBooking(call: Call) {
  const slot = readSlot(call.body.horarioId, 'TABERNIL');
  const people = guests(call);
  const owners = people.map(ownerKey);
  // Must come before `myPlace` is read below: that assumes a place exists, and this refuses
  // whoever has none in this unit's queue.
  checkTurn(call, slot.uo);
  checkAges(call, slot.uo, people);
  // The time was free for these people, not for others.
  if ((myPlace(call).askedFor ?? `${owners}`) !== `${owners}`) throw incomplete();
  // The last time of the day is always refused, so that the app can show it.
  if (slot.at.endsWith('T13:30:00')) throw new Refusal(409, full);
  checkSlot(call, slot, owners, { full, again });
  return { slot, owners };
}

/** Who comes along can be changed only by who booked the meal, and never to more people. */
function changeParty(call: Call) {
  // The credential must be the asker's own, even though the body names it.
  callMustHave(call, { credencial: personOf(call).credencial, grupoId: aNumber });
  const { booking } = call.state;
  const me = ownerKey(personOf(call));
  // Compared as text, since the body may carry the id as a number or as a string.
  const group = booking.bookings.filter(({ grupoId }) => String(grupoId) === String(call.body.grupoId));
  const own = group.find(({ owner, madeBy, tipo }) => owner === me && madeBy === me && tipo === 'TABERNIL');
  // The asker is put first and repeats are dropped, so leaving oneself out of the list, or naming
  // somebody twice, changes nothing.
  const owners = [...new Set([me, ...party(call, call.body.credenciais).map(ownerKey)])];
  // The size is measured against the bookings that the group has now. Three people may become
  // three others or fewer, but once reduced to two the group cannot grow back.
  if (!own || hasBegun(call, own) || owners.length > group.length) {
    throw new Refusal(409, 'COD_TABERNIL_ALTERACAO_NAO_PERMITIDA');
  }
  // Only newcomers are checked for another meal. Those who stay are busy with this very one and
  // would be refused.
  const added = owners.filter((owner) => !group.some((one) => one.owner === owner));
  if (busyOn(call, own, added).length) throw new Refusal(409, again);
  // With Maria, João and Ana Clara in the group and `[anaClara, pedro]` asked for, João's booking
  // goes, the other two keep theirs, and Pedro gets a copy of Maria's with a new id. The copy
  // keeps `grupoId`, `madeBy` and the time.
  booking.bookings = [
    ...booking.bookings.filter((one) => !group.includes(one) || owners.includes(one.owner)),
    ...added.map((owner) => ({ ...own, id: booking.nextId++, owner })),
  ];
  return { cod: 'COD_SUCESSO' };
}

const path = 'api/agendamento-tabernil';

/** Meals at the dining halls. */
export const meals: Route[] = [
  route('GET', `${path}/verifica-funcionario-sede`, (call) => {
    const { credenciado } = personOf(call);
    return new Reply(200, !!credenciado && credenciado.tipoDaCredencial !== 'TIPO_CREDENCIAL_ATIVIDADE');
  }),
  route('GET', `${path}/unidades`, (call) => {
    admit(personOf(call), 'refeicoes');
    callMustHave(call, { lugares: aNumber });
    const people = Number(call.query.get('lugares'));
    const open = units.filter(({ uo }) => {
      const { offer, day } = mealsAt(call, uo);
      return hasPlaces(call, offer, day, people);
    });
    if (!open.length) throw new Refusal(404, 'COD_TABERNIL_SEM_HORARIOS_DISPONIVEIS');
    // The trim removes the space that is left behind when a unit has no note.
    return open.map((unit) => ({
      ...unit,
      descricao: `Almoço das <b>11h</b> às <b>14h</b>. ${queues[unit.nome]?.note ?? ''}`.trim(),
    }));
  }),
  route('GET', `${path}/unidades-horarios`, (call) => {
    const uo = unitOf(call.query.get('uo'));
    const people = guests(call, (call.query.get('credenciais') ?? '').split(','));
    checkTurn(call, uo);
    checkAges(call, uo, people);
    // Kept as joined owner keys, so a booking must name the same people in the same order. Reading
    // the times again for others replaces it.
    myPlace(call).askedFor = `${people.map(ownerKey)}`;
    const { offer, day } = mealsAt(call, uo);
    if (!hasPlaces(call, offer, day, people.length)) {
      throw new Refusal(404, 'COD_TABERNIL_SEM_HORARIOS_DISPONIVEIS');
    }
    // Times with too few places stay in the list: with two left and a party of three, `disponivel`
    // is false.
    return {
      data: day,
      horarios: timesOf(call, offer, day, (horarioInicio, left, slot) => ({
        id: slotId(slot),
        horarioInicio,
        disponivel: left >= people.length,
      })),
    };
  }),
  route('GET', `${path}/listar-dependentes/{credencial}`, (call) => {
    callMustHave(call, { credencial: personOf(call).credencial });
    // Any unit number would do here, because the day of the meals does not depend on the unit.
    const { offer, day } = mealsAt(call, 0);
    return familyOf(call.state, personOf(call)).map((person) => ({
      credencial: person.credencial,
      idadeRestrita: isTooOld(call, person),
      permiteAgendamento: !busyOn(call, { ...offer, at: day }, [ownerKey(person)]).length,
      permiteAgendamentoPiscina: true,
    }));
  }),
  /** Who of the family comes along to a meal. The person who asks is not in the list. */
  route('GET', `${path}/meus-agendamentos/{credencial}`, (call) => {
    callMustHave(call, { credencial: personOf(call).credencial, grupoId: aNumber });
    const me = personOf(call);
    // An unknown group gives an empty list; then nobody is marked as coming and everybody may be
    // taken along.
    const group = call.state.booking.bookings.filter(
      ({ tipo, grupoId }) => tipo === 'TABERNIL' && String(grupoId) === call.query.get('grupoId'),
    );
    return familyOf(call.state, me)
      .filter((person) => person !== me)
      .map((person) => {
        const owner = ownerKey(person);
        return {
          credencial: person.credencial,
          nome: person.nome,
          agendado: group.some((one) => one.owner === owner),
          idadeRestrita: isTooOld(call, person),
          // This meal counts too.
          permiteAgendamento: !group[0] || !busyOn(call, group[0], [owner]).length,
        };
      });
  }),
  route('POST', `${path}/validar-confirmacao-agendamento`, (call) => {
    // The same checks as for booking, but nothing is booked and the place in the queue stays.
    mealBooking(call);
    return { cod: 'COD_SUCESSO' };
  }),
  route('POST', `${path}/agendar`, (call) => {
    const { slot, owners } = mealBooking(call);
    // Only after the checks, which need the place and what it notes. A refused booking therefore
    // keeps the turn, while a successful one ends it.
    leaveQueue(call);
    return book(call, slot, owners);
  }),
  route('PUT', `${path}/agendar`, changeParty),
  route('DELETE', `${path}/meus-agendamentos/{id}`, (call) => {
    const found = call.state.booking.bookings.find(({ id }) => `${id}` === call.params.id);
    // The group must be that of the booking. If no booking has this id, any group passes and
    // `cancel` decides the answer.
    callMustHave(call, { grupoId: (group: string) => !found || `${found.grupoId}` === group });
    return cancel(call, 'TABERNIL', 'COD_TABERNIL_EXCLUSAO_NAO_PERMITIDA');
  }),
  route('POST', `${path}/fila`, (call) => {
    // Checked first, because entering a queue gives up the place held until then. The party itself
    // is not stored.
    guests(call);
    return enterQueue(call, unitOf(call.body.unidade));
  }),
  route('GET', `${path}/fila`, (call) => queueStatus(call, unitOf(call.query.get('uo')))),
  route('DELETE', `${path}/fila`, (call) => {
    const uo = unitOf(call.query.get('uo'));
    // `leaveQueue` drops the asker's place whatever its unit, so a place in another queue is
    // refused here. Having no place at all is no error.
    const isElsewhere = call.state.diningHall.queue.some(
      (one) => one.owner === ownerKey(personOf(call)) && one.uo !== uo,
    );
    if (isElsewhere) throw new Refusal(404, 'COD_TABERNIL_FILA_CONSULTA_ERRO');
    return leaveQueue(call);
  }),
];
