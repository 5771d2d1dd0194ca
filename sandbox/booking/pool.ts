/*
 * Books pool places for several people at once, and shows or changes who goes. A request is first
 * read into a place, a slot and a list of people, then checked, and only then are the shared
 * bookings touched. Each person gets a booking of their own; the places of a visit are found again
 * by kind, unit and start among what the caller owns or has made. Refusals are thrown, so a step
 * that is reached can rely on the checks before it.
 */
import { type Call, incomplete, Refusal, type Route, route } from '../frame.ts';
import { aDay, aTime, callMustHave, mustHave } from '../mustHold.ts';
import type { Person } from '../people.ts';
import { localTime, yearsSince } from '../time.ts';
import { unitName } from '../units.ts';
import { editable, isHolder, ownerKey, personOf } from '../whoIs.ts';
import { hasBegun, myBookings } from './mine.ts';
import { mostAt, type Place, placeOf, places } from './offers.ts';
import { book, busyOn, isOffered, placesLeft } from './slots.ts';
import type { Slot } from './timetable.ts';

/** This service refuses with a status of success and a code. A yes has no code. */
const refuse = (cod: string, more?: object) => new Refusal(200, `COD_PISCINA_${cod}`, more);
const accepted = {};

/** Why somebody may not go to a pool. */
function faultOf({ credenciado }: Person, now: Date) {
  // The exam's date is read only if the credential is valid, so a person with both faults is
  // reported for the credential.
  const { validadeExpirada, validadeExameDermatologico: exam } = credenciado!;
  if (validadeExpirada) return 'CREDENCIAL_EXPIRADA';
  if (!exam) return 'EXAME_DERMATOLOGICO_INEXISTENTE';
  return exam < localTime(now.getTime()) ? 'EXAME_DERMATOLOGICO_VENCIDO' : undefined;
}

function checkPeople({ now }: Call, people: Person[]) {
  // Gives the first fault in the order of the list, even if several people have one.
  const fault = people.map((person) => faultOf(person, now)).find(Boolean);
  if (fault) throw refuse(fault);
  const ages = people.map(({ dataNascimento }) => yearsSince(dataNascimento, now));
  // Somebody of 12 or less needs somebody of 18 or more in the same request: 8 with 40 passes, 8
  // with 17 doesn't. From 13 on they may go alone, and an empty list passes.
  if (ages.some((age) => age <= 12) && !ages.some((age) => age >= 18)) {
    throw refuse('AGENDAMENTO_MENOR_NAO_PERMITIDO');
  }
}

function checkDay(call: Call, slot: Slot, people: Person[]) {
  const busy = busyOn(call, slot, people.map(ownerKey));
  if (!busy.length) return;
  const agendadosDoDia = people
    .filter((person) => busy.includes(ownerKey(person)))
    .map((person) => ({ nome: person.nome, ehTitular: isHolder(person) }));
  throw refuse('AGENDADOS_PARA_O_DIA', { agendadosDoDia });
}

/** Reads who wants to go where and when. The app sends every number as text. */
function wanted(call: Call) {
  const { usuario, agendamento, agendados } = call.body;
  if (!usuario || !agendamento || !Array.isArray(agendados)) throw incomplete();
  // An empty list of people gets through this function, because it cancels a booking when editing;
  // checkNew refuses it for new ones.
  mustHave(agendamento, { data: aDay, horario: aTime, acao: /^(INCLUIR|EDITAR)$/ });
  const { tipoAgendamento, uoCodigo, codPiscina, data, horario, qtdAgendamentos } = agendamento;
  const me = personOf(call);
  const place = placeOf(uoCodigo, codPiscina);
  // The name only has to be there; the credential, as text, and the CPF must match.
  const names = (entry: any, { credencial, cpf }: Person) =>
    !!entry.nome && entry.credencial === String(credencial) && entry.cpf === cpf;
  const people = agendados.map((entry: any) => {
    const person = editable(call, entry.credencial);
    if (!names(entry, person)) throw incomplete();
    return person;
  });
  const isWhole = tipoAgendamento === 'PISCINA' && qtdAgendamentos === String(people.length);
  // The set compares the objects themselves, so this relies on `editable` giving the same one for
  // the same person.
  const isTwice = new Set(people).size < people.length;
  if (!place || !isWhole || isTwice || !names(usuario, me)) throw incomplete();
  return { place, slot: slotOf(place, `${data}T${horario}:00`), people };
}

const slotOf = ({ tipo, uo, nome }: Place, at: string): Slot => ({ tipo, uo, nome, at });

/** The person's places at this time, booked by them or for them. */
const heldAt = (call: Call, slot: Slot) =>
  myBookings(call).filter(({ tipo, uo, at }) => tipo === slot.tipo && uo === slot.uo && at === slot.at);

function checkNew(call: Call) {
  const { place, slot, people } = wanted(call);
  if (!people.length) throw incomplete();
  // The order decides which code is given when several things are wrong. The limit uses the time
  // cut from the slot, so '2026-03-12T08:00:00' is looked up as '08:00' and allows one place.
  checkPeople(call, people);
  checkDay(call, slot, people);
  if (people.length > mostAt(place, slot.at.slice(11, 16))) throw refuse('LIMITE_AGENDAMENTO');
  if (!isOffered(call, slot) || placesLeft(call, slot) < people.length) throw refuse('HORARIO_INDISPONIVEL');
  return { slot, people };
}

/** Replaces the people of a booking. There can't be more than before, and without anybody it is cancelled. */
function changePeople(call: Call) {
  const { slot, people } = wanted(call);
  const held = heldAt(call, slot);
  // With nothing held at this time, naming anybody is refused here, so editing can't create a
  // booking.
  if (people.length > held.length) {
    throw refuse('AGENDAMENTO_EDITAR_CREDENCIADOS_QUANTIDADE_NAO_PERMITIDA');
  }
  if (held.some((one) => hasBegun(call, one))) throw refuse('HORARIO_INDISPONIVEL');
  checkPeople(call, people);
  // People who stay are left out of the check of the day: this very booking makes them busy, and
  // they would be refused because of it.
  const added = people.filter((person) => !held.some(({ owner }) => owner === ownerKey(person)));
  checkDay(call, slot, added);

  const { booking } = call.state;
  const owners = people.map(ownerKey);
  // Those who stay keep their entries, and so their ids. Free places needn't be counted: with two
  // held and one staying, at most one can be added, in the place just given up.
  booking.bookings = booking.bookings.filter((one) => !held.includes(one) || owners.includes(one.owner));
  book(call, slot, added.map(ownerKey));
  return accepted;
}

const path = 'api/agendamento-piscina';

/** Bookings of the pools by families, on the member API. */
export const pool: Route[] = [
  route('POST', `${path}/validar-horario`, (call) => {
    checkNew(call);
    return accepted;
  }),
  route('POST', `${path}/confirma_agendamento`, (call) => {
    // This is read before the body is checked, hence the `?.`. A body without `agendamento` goes
    // on to checkNew, which refuses it as incomplete.
    if (call.body.agendamento?.acao === 'EDITAR') return changePeople(call);
    const { slot, people } = checkNew(call);
    book(call, slot, people.map(ownerKey));
    return accepted;
  }),
  route('GET', `${path}/detalhes`, (call) => {
    callMustHave(call, {
      data: /^\d\d\/\d\d\/\d{4}$/,
      hora: aTime,
      credencial: personOf(call).credencial,
      cpf: personOf(call).cpf,
    });
    const [uo, data = '', horario] = ['unidade', 'data', 'hora'].map((name) => call.query.get(name) ?? '');
    // The request names no pool, only its unit, so this relies on a unit having no more than one.
    const place = places.find((one) => one.tipo === 'PISCINA' && String(one.uo) === uo);
    if (!place) throw incomplete();
    // Turns '12/03/2026' into '2026-03-12', to match the stored starts.
    const day = data.split('/').reverse().join('-');
    // Bookings hold only the owner's key, so names and credentials are looked up among all people.
    const byOwner = new Map(call.state.people.map((person) => [ownerKey(person), person]));
    return {
      agendamento: {
        uoCodigo: place.uo,
        codPiscina: place.codigo,
        data: day,
        horario,
        nomeUnidade: unitName(place.uo),
      },
      agendados: heldAt(call, slotOf(place, `${day}T${horario}:00`)).map(({ id, owner }) => {
        const person = byOwner.get(owner)!;
        return {
          credencial: person.credencial,
          nome: person.nome,
          ehTitular: isHolder(person),
          idAgendamento: id,
        };
      }),
    };
  }),
];
