/*
 * Offers days and times at the desks and books or cancels them. It asks only whether the desks
 * admit the person, not for a valid credential, so people without one can use it too. Bookings are
 * kept under the person's owner key, beside those of the other services.
 */
import { type Call, type Route, route } from '../frame.ts';
import { aNumber, callMustHave } from '../mustHold.ts';
import { unitOf } from '../units.ts';
import { ownerKey, personOf } from '../whoIs.ts';
import { admit } from './members.ts';
import { cancel } from './mine.ts';
import { book, checkSlot, hasPlaces, timesOf } from './slots.ts';
import { daysAhead, isMonday, timesOfDay } from './timetable.ts';

const tipo = 'ATENDIMENTO';
const deskAt = (uo: unknown) => ({ tipo, nome: 'Atendimento', uo: unitOf(uo) });

function visitor(call: Call) {
  const person = personOf(call);
  admit(person, 'atendimento');
  return ownerKey(person);
}

const path = 'api/agendamento-uo';

/** Appointments at the attendance desks, for members and visitors. */
export const desk: Route[] = [
  route('POST', `${path}/validar-agendamento`, (call) => {
    visitor(call);
    return { cod: 'COD_SUCESSO' };
  }),
  route('GET', `${path}/datas`, (call) => {
    callMustHave(call, { limite: aNumber });
    const offer = deskAt(call.query.get('uo'));
    // Monday is tested first, so a closed day is never reported as full. A unit that has no times
    // at all counts as available, and only its list of times shows that there are none.
    const situation = (day: string) => {
      if (isMonday(day)) return 'UNIDADE_FECHADA';
      return !timesOfDay(offer).length || hasPlaces(call, offer, day) ? 'DISPONIVEL' : 'SEM_VAGAS';
    };
    return daysAhead(call.now, Number(call.query.get('limite'))).map((data) => ({
      data,
      situacao: situation(data),
    }));
  }),
  route('GET', `${path}/horarios`, (call) => ({
    horarios: timesOf(call, deskAt(call.query.get('uo')), call.query.get('data'), (horario, left) => ({
      horario,
      disponivel: left > 0,
    })),
  })),
  route('POST', `${path}/agendar`, (call) => {
    const { uo, data } = call.body;
    // The pattern guards the conversion below, which turns '2026-03-11 09:00' into
    // '2026-03-11T09:00:00', the form in which starts are stored and compared.
    callMustHave(call, { data: /^\d{4}-\d\d-\d\d \d\d:\d\d$/ });
    const slot = { ...deskAt(uo), at: `${String(data).replace(' ', 'T')}:00` };
    const owner = visitor(call);
    checkSlot(call, slot, [owner], {
      full: 'COD_ATENDIMENTO_SEM_AGENDAMENTOS_DISPONIVEIS',
      again: 'COD_ATENDIMENTO_LIMITE_DIARIO',
    });
    return book(call, slot, [owner]);
  }),
  route('DELETE', `${path}/agendar/{id}`, (call) => cancel(call, tipo, 'COD_EXCLUSAO_NAO_PERMITIDA')),
];
