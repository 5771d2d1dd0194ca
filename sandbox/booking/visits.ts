/*
 * Serves the booking of visits: what units offer, the days, the times of a day, then booking and
 * cancelling. Days and times are read for the place that the query names, and a booking goes
 * through `checkSlot` before `book` adds one entry per place wanted to `state.booking.bookings`.
 * Pools show their days and times and can be cancelled here, but not booked.
 */
import { type Call, incomplete, Refusal, type Route, route } from '../frame.ts';
import { aDay, aTime, callMustHave } from '../mustHold.ts';
import { unitName } from '../units.ts';
import { personOf } from '../whoIs.ts';
import { member } from './members.ts';
import { hasBegun, myBookings } from './mine.ts';
import { mostAt, type Place, placeOf, places } from './offers.ts';
import { book, checkSlot, slotId, timesOf } from './slots.ts';
import { daysOf } from './timetable.ts';

const placesOf = (tipo: string) => places.filter((one) => one.tipo === tipo);
const unit = (uo: number) => ({ uo, nome: unitName(uo) });

/** Units whose offers are in a list with this name. */
const grouped = (tipo: string, list: 'exposicoes' | 'atividades') =>
  [...Map.groupBy(placesOf(tipo), ({ uo }) => uo)].map(([uo, offered]) => ({
    ...unit(uo),
    [list]: offered.map(({ codigo, nome, descricao }) => ({ codigo, titulo: nome, descricao })),
  }));

/** The path of each kind of visit, with what it lists. */
const lists: Record<string, () => object[]> = {
  'agendamento-biblioteca/unidades': () =>
    placesOf('BIBLIOTECA').map(({ uo, codigo, nome }) => ({
      ...unit(uo),
      cod_biblioteca: codigo,
      nome_biblioteca: nome,
    })),
  'agendamento-exposicao/exposicoes': () => grouped('EXPOSICAO', 'exposicoes'),
  'agendamento-mirante/mirante': () =>
    placesOf('MIRANTE').map(({ uo, codigo, nome, descricao }) => ({
      ...unit(uo),
      codigo,
      titulo: nome,
      descricao,
    })),
  'agendamento-atividades/artisticas': () => grouped('ATIVIDADES_ESPECIAIS', 'atividades'),
  'agendamento-atividades/oficinas': () => grouped('OFICINAS', 'atividades'),
  'agendamento-atividades/recreacao': () => grouped('RECREACAO', 'atividades'),
  'agendamento-atividades/valdrema': () => grouped('VALDREMA', 'atividades'),
  'agendamento-piscina/unidades': () =>
    placesOf('PISCINA').map(({ uo, codigo, nome, descricao }) => ({
      ...unit(uo),
      cod_piscina: codigo,
      nome_piscina: nome,
      descricao,
    })),
};

function askedPlace({ query }: Call): Place {
  const found = placeOf(query.get('uo'), query.get('cod_biblio_expo'));
  if (!found) throw incomplete();
  return found;
}

/** Places of the holiday centre are in the list of recreations, but are booked under its own name. */
const isKindOf = ({ tipo }: Place, asked: unknown) =>
  tipo === asked || (tipo === 'RECREACAO' && asked === 'CENTRO_DE_FERIAS');

/**
 * Bookings keep the kind they were asked under, so cancelling must know the holiday centre's name
 * besides the kinds in `places`.
 */
const kinds = new Set([...places.map(({ tipo }) => tipo), 'CENTRO_DE_FERIAS']);

const path = 'api/agendamento-biblio-expo';

/** Libraries, exhibitions and the like on the member API, with the days and times of the pools. */
export const visits: Route[] = [
  ...Object.entries(lists).map(([list, units]) => route('GET', `api/${list}`, units)),
  route('GET', `${path}/datas-disponiveis`, (call) => {
    const place = askedPlace(call);
    return place.noDays ? [] : daysOf(call.now, place, 14);
  }),
  route('GET', `${path}/unidades-horarios`, (call) => {
    const place = askedPlace(call);
    // With two places left the limit is at most 2. With none left, 0 is falsy, so `place.most` is
    // used instead and only `disponivel` tells that the time is full.
    return timesOf(call, place, call.query.get('data'), (horario, left) => ({
      horario,
      disponivel: left > 0,
      limite_agendamentos: Math.min(mostAt(place, horario), left || place.most),
    }));
  }),
  route('POST', `${path}/confirma-agendamento`, (call) => {
    callMustHave(call, {
      credencial: personOf(call).credencial,
      CPF: personOf(call).cpf,
      data: aDay,
      horario: aTime,
    });
    const { credencial, tipoAgendamento, uoCodigo, cod_bilio_expo, data, horario, qtdAgendamentos } =
      call.body;
    const place = placeOf(uoCodigo, cod_bilio_expo);
    // Numbers sent as text, such as "2", are refused, and so is a count of 0, which could
    // otherwise book nothing and still report success.
    const areNumbers = [credencial, qtdAgendamentos].every(Number.isInteger) && qtdAgendamentos > 0;
    if (!place || !areNumbers || !isKindOf(place, tipoAgendamento) || place.tipo === 'PISCINA') {
      throw incomplete();
    }
    const { uo, nome } = place;
    // Takes the kind that was asked for, not the place's own. `busyOn` compares kinds, so a
    // recreation and a holiday centre visit on one day don't exclude each other, yet `placesLeft`
    // counts both against the same six places.
    const slot = { tipo: tipoAgendamento, uo, nome, at: `${data}T${horario}:00` };
    const full = 'COD_EXPOSICAO_BIBLIOTECA_HORARIO_INDISPONIVEL';
    if (place.noDays || qtdAgendamentos > place.most) throw new Refusal(409, full);
    const owners = Array.from({ length: qtdAgendamentos }, () => member(call));
    // `book` checks nothing itself, so this has to come first. The same person several times in
    // `owners` is no second booking, as `busyOn` looks only at bookings already stored.
    checkSlot(call, slot, owners, { full, again: 'COD_LIMITE_MAXIMO_DIARIO_ATINGIDO' });
    return book(call, slot, owners);
  }),
  /** Cancels all of them or none. For pools the app also sends whose they are. */
  route('DELETE', `${path}/excluir`, (call) => {
    const { booking } = call.state;
    // Without ids this is a set of one empty string, which matches no booking, so the call ends in
    // the 409 below.
    const ids = new Set((call.query.get('ids') ?? '').split(','));
    const mine = myBookings(call).filter(({ tipo }) => kinds.has(tipo));
    const asked = mine.filter(({ id }) => ids.has(String(id)));
    if (asked.some(({ tipo }) => tipo === 'PISCINA'))
      callMustHave(call, { credencial: personOf(call).credencial, CPF: personOf(call).cpf });
    // Whoever gives up a time gives up all places there.
    const times = new Set(asked.map(slotId));
    // If 904 and 906 are two places at one time, asking for 904 alone finds 2 > 1 and is refused.
    if (mine.filter((one) => times.has(slotId(one))).length > asked.length) throw incomplete();
    const gone = asked.filter((one) => !hasBegun(call, one));
    // Ids that aren't among the caller's bookings, or whose visit has begun, are missing from
    // `gone`. One such id stops the call before anything is removed.
    if (gone.length < ids.size) throw new Refusal(409, 'COD_EXCLUSAO_NAO_PERMITIDA');
    // `includes` compares by identity, so `myBookings` has to pass on the stored objects, not
    // copies.
    booking.bookings = booking.bookings.filter((one) => !gone.includes(one));
    return { cod: 'COD_SUCESSO' };
  }),
];
