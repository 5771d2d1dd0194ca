/*
 * Builds the same set of routes twice, for dermatological and for clinical exams, which differ in
 * path, kind and name. Each call first settles who is examined, who may be somebody other than the
 * caller, and then which time. The booking belongs to the person examined, and slot ids from the
 * list of times come back in the booking request.
 */
import { type Call, type Route, route } from '../frame.ts';
import { localTime } from '../time.ts';
import { someUnits, unitName, unitOf } from '../units.ts';
import { editable, ownerKey, personOf, relative } from '../whoIs.ts';
import { member } from './members.ts';
import { cancel } from './mine.ts';
import { book, checkSlot, readSlot, slotId, timesOf } from './slots.ts';
import { openDays } from './timetable.ts';

const exam = (area: string, tipo: string, nome: string): Route[] => {
  const path = `api/${area}`;
  /** Who is examined. Only clinical exams may name nobody: then it is the member. */
  const examined = (call: Call, credencial: unknown) =>
    credencial || tipo !== 'EXAME_CLINICO' ? editable(call, credencial) : personOf(call);
  /** Who is booked, and when. Refuses if that is not possible. */
  const examBooking = (call: Call) => {
    // The credential that must be valid is that of the person examined, not of the caller. This
    // runs before the slot is read, so a missing permission is reported first.
    const owner = member(call, examined(call, call.body.credencial));
    const slot = readSlot(call.body.horarioId, tipo);
    checkSlot(call, slot, [owner], { full: 'COD_EXAME_VAGAS_ESGOTADAS', again: 'COD_EXAME_AGENDADO' });
    return { owner, slot };
  };
  return [
    route('GET', `${path}/unidades`, (call) => {
      // Called only for its refusal; the units are the same for everybody.
      examined(call, call.query.get('credencial'));
      return someUnits(1).map((unit) => ({
        ...unit,
        descricao: 'Leve um documento com foto.',
        funcionamento: '<b>Terça a sexta</b>, das 8h às 20h',
      }));
    }),
    route('GET', `${path}/datas-disponiveis`, (call) => {
      // Also called only to refuse a wrong unit: the days don't depend on it.
      unitOf(call.query.get('uo'));
      return openDays(call.now, 14);
    }),
    route('GET', `${path}/unidades-horarios`, (call) =>
      timesOf(
        call,
        { tipo, nome, uo: unitOf(call.query.get('uo')) },
        call.query.get('data'),
        (horarioInicio, left, slot) => ({ horarioId: slotId(slot), horarioInicio, disponivel: left > 0 }),
      ),
    ),
    route('GET', `${path}/agendamentos`, (call) =>
      (call.query.get('credenciais') ?? '')
        .split(',')
        .filter(Boolean)
        .map((credencial) => {
          // Looking uses `relative`, while booking uses `editable`. One credential that is refused
          // fails the whole list.
          const owner = ownerKey(relative(call, credencial));
          const now = localTime(call.now.getTime());
          // Both times are text in the same form, so they compare in order of time. An exam that
          // starts at this very moment still counts, and past ones don't.
          const held = call.state.booking.bookings.find(
            (one) => one.tipo === tipo && one.owner === owner && one.at >= now,
          );
          return {
            credencial: Number(credencial),
            possuiAgendamento: !!held,
            agendamento: held ? { data: held.at, unidade: unitName(held.uo) } : null,
          };
        }),
    ),
    route('GET', `${path}/validar-agendamento`, (call) => {
      member(call);
      return { cod: 'COD_SUCESSO' };
    }),
    route('POST', `${path}/validar-confirmacao-agendamento`, (call) => {
      // Runs the checks of the booking route and drops the result, so nothing is reserved: the
      // time can still be taken before it is booked.
      examBooking(call);
      return { cod: 'COD_SUCESSO' };
    }),
    route('POST', `${path}/agendar`, (call) => {
      const { owner, slot } = examBooking(call);
      return book(call, slot, [owner]);
    }),
    route('DELETE', `${path}/meus-agendamentos/{id}`, (call) =>
      cancel(call, tipo, 'COD_EXAME_EXCLUSAO_NAO_PERMITIDA'),
    ),
  ];
};

export const exams: Route[] = [
  ...exam('agendamento-exame', 'EXAME_DERMATOLOGICO', 'Exame dermatológico'),
  ...exam('agendamento-exame-clinico', 'EXAME_CLINICO', 'Exame clínico'),
];
