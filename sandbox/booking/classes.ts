/*
 * Lists the classes of the units, shows their free days and times, and books or cancels them for
 * the member who asks. An activity's id carries its unit, and a slot id carries kind, unit, class
 * name and start, so a booking can be checked without looking anything up between calls. The
 * validating routes run the checks of the booking route, as far as the data they get allows, but
 * store nothing. Bookings are kept in the call's state, shared with the other services, which is
 * how a class can collide with an appointment.
 */
import { type Call, incomplete, Refusal, type Route, route } from '../frame.ts';
import { callMustHave } from '../mustHold.ts';
import { DAY } from '../time.ts';
import { someUnits, unitOf } from '../units.ts';
import { personOf } from '../whoIs.ts';
import { admit, member } from './members.ts';
import { cancel } from './mine.ts';
import { book, checkSlot, readSlot, slotId, timesOf } from './slots.ts';
import { openDays, type Slot, timesOfDay } from './timetable.ts';

const tipo = 'FISICO_ESPORTIVO';

/**
 * The ids must keep two digits, because an activity's id is the unit times 100 plus this one: 52
 * and 41 give 5241. The optional fields replace the defaults that the list of units sets before
 * spreading a class.
 */
const classes = [
  { id: 41, nome: 'Ginástica', descricao: 'Para todas as idades, de pé ou na cadeira' },
  { id: 42, nome: 'Alongamento', descricao: 'Movimentos suaves, sem impacto' },
  { id: 43, nome: 'Musculação', descricao: 'Com orientação na sala toda' },
  { id: 44, nome: 'Dança', descricao: 'Volta no próximo mês', disponivel: false },
  { id: 45, nome: 'Ioga', descricao: 'Respiração, equilíbrio e força', parqValido: false },
  {
    id: 46,
    nome: 'Hidroginástica',
    descricao: 'Na piscina coberta e aquecida',
    codPendencia: 'COD_PARQ_EXAME_VENCIDO',
  },
];

/** The id of an activity: its unit's number and two more digits. */
const activityOf = (id: unknown) => ({
  uo: Math.floor(Number(id) / 100),
  found: classes.find((one) => one.id === Number(id) % 100),
});

/** Members book classes only for themselves. Every call names the member. */
function classMember(call: Call) {
  // A call that names another member fails here as an invalid request, before anything is said
  // about that member's own standing.
  callMustHave(call, { credencial: personOf(call).credencial, tipoAgendamento: /^FISICO_ESPORTIVO$/ });
  admit(personOf(call), 'aulas');
  return member(call);
}

/** The number of a week, from Monday to Sunday. */
const weekOf = (at: string) => Math.floor((Date.parse(`${at.slice(0, 10)}T00:00:00Z`) / DAY + 3) / 7);

/** The time of a class. Refuses if the member can't book it. */
function classTime(call: Call, owner: string): Slot {
  const slot = readSlot(call.body.horarioId, tipo);
  const full = 'COD_AGENDAMENTO_NAO_PERMITIDO';
  const mine = call.state.booking.bookings.filter((one) => one.owner === owner);
  // Compares with bookings of every kind, but only by exact start. It comes before checkSlot, so a
  // repeated booking of the same time is reported as a conflict and not as the daily limit.
  if (mine.some(({ at }) => at === slot.at)) throw new Refusal(409, 'COD_AGENDAMENTO_COM_CONFLITOS');
  checkSlot(call, slot, [owner], { full, again: 'COD_LIMITE_MAXIMO_DIARIO_ATINGIDO' });
  // Two classes already held make this one the third. Day 0 of the epoch was a Thursday, so adding
  // 3 makes the weeks turn on Mondays: 9 to 15 March 2026 share one number, and the 16th starts
  // the next.
  if (mine.filter((one) => one.tipo === tipo && weekOf(one.at) === weekOf(slot.at)).length > 1) {
    throw new Refusal(409, 'COD_LIMITE_MAXIMO_SEMANAL_ATINGIDO');
  }
  return slot;
}

/** The same, and refuses a time that belongs to another activity. */
function classBooking(call: Call) {
  const { uo, nome } = readSlot(call.body.horarioId, tipo);
  const activity = activityOf(call.body.atividadeId);
  // The activity and the slot id both name a unit and a class, and must agree: 5241 goes with 52
  // and Ginástica. A missing activity becomes NaN, which matches no class.
  if (!activity.found || activity.found.nome !== nome || activity.uo !== uo) throw incomplete();
  const owner = classMember(call);
  return { owner, slot: classTime(call, owner) };
}

/** Classes of physical activity, on the member API. */
export const physicalActivities: Route[] = [
  route('POST', 'api/agendamento/validar-agendamento', (call) => {
    const owner = classMember(call);
    // The time is optional, so this can be asked before one is chosen; then only the member is
    // checked.
    if (call.body.horarioId) classTime(call, owner);
    return { cod: 'COD_SUCESSO' };
  }),
  route('GET', 'api/agendamento/unidade-curso/{credencial}', (call) => {
    callMustHave(call, { credencial: personOf(call).credencial });
    member(call);
    return {
      unidades: someUnits(0).map((unit) => ({
        ...unit,
        atividades: classes.map((one) => ({
          disponivel: true,
          parqValido: true,
          codPendencia: null,
          ...one,
          id: unit.uo * 100 + one.id,
        })),
      })),
    };
  }),
  route('GET', 'api/agendamento/datas-disponiveis', (call) => {
    const { uo, found } = activityOf(call.query.get('atividadeId'));
    if (!found || uo !== unitOf(call.query.get('unidadeId'))) throw incomplete();
    // Always full, so that the app can show it.
    if (found.nome === 'Musculação') {
      throw new Refusal(404, 'COD_FISICO_ESPORTIVO_SEM_HORARIOS_DISPONIVEIS');
    }
    return openDays(call.now, 7);
  }),
  route('GET', 'api/agendamento/horarios-disponiveis', (call) => {
    const { uo, found } = activityOf(call.query.get('atividadeId'));
    if (!found) throw incomplete();
    const offer = { tipo, uo, nome: found.nome };
    // A unit without classes answers with an empty array, not with an object of empty periods.
    if (!timesOfDay(offer).length) return [];
    return timesOf(call, offer, call.query.get('data'), (horario, left, slot) => ({
      id: slotId(slot),
      horario,
      disponivel: left > 0,
    }));
  }),
  route('POST', 'api/agendamento/validar-confirmacao-agendamento', (call) => {
    classBooking(call);
    return { cod: 'COD_SUCESSO' };
  }),
  route('POST', 'api/agendamento/agendar', (call) => {
    // The checks must come first: they throw, so a refused class never reaches `book`.
    const { owner, slot } = classBooking(call);
    return book(call, slot, [owner]);
  }),
  route('DELETE', 'api/agendamento/meus-agendamentos/{id}', (call) =>
    cancel(call, tipo, 'COD_EXCLUSAO_NAO_PERMITIDA'),
  ),
];
