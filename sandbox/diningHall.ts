import diningHallParameters from '../src/store/builtIn/diningHallParameters.ts';
import {
  type Booking,
  book,
  bookingsOf,
  cancel,
  checkSlot,
  hasPlaces,
  incomplete,
  isBusy,
  openDays,
  readSlot,
  slotId,
  timesOf,
  unitName,
  unitOf,
} from './booking/slots.ts';
import { someUnits } from './booking.ts';
import { type Call, Refusal, Reply, type Route, route } from './frame.ts';
import { HOUR, localDay, longestSession } from './time.ts';
import { editable, familyOf, ownerKey, personOf, relative } from './whoIs.ts';

export type DiningHallState = { queue: { uo: number; owner: string; since: number }[] };

export const seedDiningHall = (): DiningHallState => ({ queue: [] });

/** How many people stand before somebody who enters, and how long each of them takes. */
const AHEAD = 3;
const EACH = 8000;
const TURN = longestSession(diningHallParameters);

const mealRefusals = {
  tipo: 'TABERNIL',
  full: 'COD_TABERNIL_HORARIO_INDISPONIVEL',
  again: 'COD_TABERNIL_CREDENCIADO_OU_DEPENDENTE_COM_AGENDAMENTO',
};
const deskRefusals = {
  tipo: 'ATENDIMENTO',
  full: 'COD_ATENDIMENTO_SEM_AGENDAMENTOS_DISPONIVEIS',
  again: 'COD_ATENDIMENTO_LIMITE_DIARIO',
};

const units = someUnits(2);
/** Here the people ahead always take the last places. */
const popular = units.at(-1)!.uo;

const me = (call: Call) => ownerKey(personOf(call));
const placeOf = (call: Call) => call.state.diningHall.queue.find(({ owner }) => owner === me(call));

/** The meals that are booked now: those of the next open day. */
const mealsAt = (call: Call, uo: unknown) => ({
  tipo: 'TABERNIL',
  nome: 'Almoço',
  uo: Number(uo),
  day: openDays(call, 7)[0]!,
});

function queueStatus(call: Call) {
  const place = placeOf(call);
  if (!place) throw new Refusal(404, 'COD_TABERNIL_FILA_CONSULTA_ERRO');
  const meals = mealsAt(call, place.uo);
  const waited = call.now.getTime() - place.since;
  const posicao = Math.max(0, AHEAD - Math.floor(waited / EACH));
  const left = AHEAD * EACH + TURN - waited;
  const isSoldOut = place.uo === popular || !hasPlaces(call, meals);
  return {
    status: posicao ? 'ESPERA' : isSoldOut ? 'ESGOTADO' : left > 0 ? 'LIBERADO' : 'BLOQUEADO',
    posicao,
    data: meals.day,
    nomeUnidade: unitName(place.uo),
    tempoSessao: Math.max(0, Math.round(Math.min(left, TURN) / 1000)),
  };
}

const turnRefusals: Record<string, string> = {
  ESPERA: 'COD_TABERNIL_AGENDAMENTO_FILA_BLOQUEADO',
  ESGOTADO: 'COD_TABERNIL_HORARIO_INDISPONIVEL',
  BLOQUEADO: 'COD_TABERNIL_TEMPO_LIMITE_AGENDAMENTO_ATINGIDO',
};

/** Only somebody whose turn it is may book, at the dining hall that they waited for. */
function checkTurn(call: Call) {
  const waited = placeOf(call)?.uo === readSlot(call.body.horarioId).uo;
  const refusal = turnRefusals[waited ? queueStatus(call).status : 'ESPERA'];
  if (refusal) throw new Refusal(403, refusal);
}

/** Holders bring whom they like of their family, everybody else comes alone. */
const party = (call: Call) =>
  (call.body.credenciais as unknown[]).map((credencial) => ownerKey(editable(call, credencial)));

/** A meal begins with the person who asks. */
function guests(call: Call) {
  const owners = party(call);
  if (owners[0] !== me(call)) throw incomplete();
  return owners;
}

const leaveQueue = (call: Call) => {
  const { diningHall } = call.state;
  diningHall.queue = diningHall.queue.filter(({ owner }) => owner !== me(call));
  return { cod: 'COD_SUCESSO' };
};

const asItem = ({ id, tipo, uo, nome, at, grupoId, madeAt }: Booking) => ({
  id,
  tipo,
  uo,
  unidade: unitName(uo),
  nome,
  dataInicio: at,
  dataFim: new Date(Date.parse(`${at}Z`) + HOUR).toISOString().slice(0, 19),
  qrCode: `TOLV-${id}`,
  grupoId,
  data: madeAt,
});

/** The bookings of a person as the list shows them: by month, then by day. */
function myBookings(call: Call) {
  const mine = bookingsOf(call, me(call)).sort((a, b) => a.at.localeCompare(b.at));
  return [...Map.groupBy(mine, ({ at }) => at.slice(0, 7))].map(([month, bookings]) => ({
    mes: Number(month.slice(5)),
    agendamentos: [...Map.groupBy(bookings, ({ at }) => at.slice(0, 10))].map(([day, ofDay]) => ({
      diaSemana: new Date(`${day}T12:00:00Z`).getUTCDay(),
      diaMes: Number(day.slice(8)),
      atividades: ofDay.map(asItem),
    })),
  }));
}

/** Whoever booked a meal may change who comes along, but not take more places. */
function changeParty(call: Call) {
  const { booking } = call.state;
  const group = booking.bookings.filter(({ grupoId }) => String(grupoId) === String(call.body.grupoId));
  const own = group.find(({ owner, madeBy }) => owner === me(call) && madeBy === owner);
  const owners = [...new Set([me(call), ...party(call)])];
  if (!own || owners.length > group.length) throw new Refusal(409, 'COD_TABERNIL_ALTERACAO_NAO_PERMITIDA');

  const added = owners.filter((owner) => !group.some((one) => one.owner === owner));
  if (isBusy(call, own, added)) throw new Refusal(409, mealRefusals.again);
  booking.bookings = [
    ...booking.bookings.filter((one) => !group.includes(one) || owners.includes(one.owner)),
    ...added.map((owner) => ({ ...own, id: booking.nextId++, owner })),
  ];
  return { cod: 'COD_SUCESSO' };
}

const meals = 'api/agendamento-tabernil';
const desk = 'api/agendamento-uo';

/** Meals at the dining halls, appointments at the desks, and everybody's list of bookings. */
export const diningHall: Route[] = [
  route('GET', 'api/agendamento/meus-agendamentos-mobile', myBookings),

  route(
    'GET',
    `${meals}/verifica-funcionario-sede`,
    (call) => new Reply(200, personOf(call).credencial !== null),
  ),
  route('GET', `${meals}/unidades`, (call) => {
    const people = Number(call.query.get('lugares') ?? 1);
    const open = units.filter(({ uo }) => hasPlaces(call, mealsAt(call, uo), people));
    if (!open.length) throw new Refusal(404, 'COD_TABERNIL_SEM_HORARIOS_DISPONIVEIS');
    return open.map((unit) => ({
      ...unit,
      descricao:
        unit.uo === popular
          ? 'Muito procurado: os lugares <b>costumam acabar</b> antes de a fila andar'
          : 'Almoço das <b>11h</b> às <b>14h</b>',
    }));
  }),
  route('GET', `${meals}/unidades-horarios`, (call) => {
    const people = (call.query.get('credenciais') ?? '').split(',').length;
    const offered = mealsAt(call, unitOf(call.query.get('uo')));
    const status = placeOf(call) && queueStatus(call).status;
    if (status === 'BLOQUEADO') throw new Refusal(403, 'COD_TABERNIL_AGENDAMENTO_FILA_BLOQUEADO');
    if (status === 'ESGOTADO' || !hasPlaces(call, offered, people)) {
      throw new Refusal(404, 'COD_TABERNIL_SEM_HORARIOS_DISPONIVEIS');
    }
    return {
      data: offered.day,
      horarios: timesOf(call, offered, { time: 'horarioInicio', id: 'id', people }),
    };
  }),
  route('GET', `${meals}/listar-dependentes/{credencial}`, (call) => {
    relative(call, call.params.credencial);
    const { day, ...meal } = mealsAt(call, 0);
    return familyOf(call.state, personOf(call)).map((person) => ({
      credencial: person.credencial,
      idadeRestrita: false,
      permiteAgendamento: !isBusy(call, { ...meal, at: day }, [ownerKey(person)]),
      permiteAgendamentoPiscina: true,
    }));
  }),
  /** Who of the family comes along; the person who asks is none of the companions. */
  route('GET', `${meals}/meus-agendamentos/{credencial}`, (call) => {
    const person = personOf(call);
    const companions = familyOf(call.state, person).filter((one) => one !== person);
    return companions.map((one) => ({
      credencial: one.credencial,
      nome: one.nome,
      agendado: call.state.booking.bookings.some(
        ({ owner, grupoId }) => owner === ownerKey(one) && String(grupoId) === call.query.get('grupoId'),
      ),
    }));
  }),
  route('POST', `${meals}/validar-confirmacao-agendamento`, (call) => {
    checkTurn(call);
    checkSlot(call, call.body.horarioId, guests(call), mealRefusals);
    return { cod: 'COD_SUCESSO' };
  }),
  route('POST', `${meals}/agendar`, (call) => {
    checkTurn(call);
    const done = book(call, call.body.horarioId, guests(call), mealRefusals);
    leaveQueue(call);
    return done;
  }),
  route('PUT', `${meals}/agendar`, changeParty),
  route('DELETE', `${meals}/meus-agendamentos/{id}`, (call) =>
    cancel(call, 'COD_TABERNIL_EXCLUSAO_NAO_PERMITIDA'),
  ),
  route('POST', `${meals}/fila`, (call) => {
    guests(call);
    const uo = unitOf(call.body.unidade);
    leaveQueue(call);
    call.state.diningHall.queue.push({
      uo,
      owner: me(call),
      since: call.now.getTime(),
    });
    return queueStatus(call);
  }),
  route('GET', `${meals}/fila`, (call) => {
    unitOf(call.query.get('uo'));
    return queueStatus(call);
  }),
  route('DELETE', `${meals}/fila`, (call) => {
    unitOf(call.query.get('uo'));
    return leaveQueue(call);
  }),

  route('POST', `${desk}/validar-agendamento`, (call) => {
    personOf(call);
    return { cod: 'COD_SUCESSO' };
  }),
  route('GET', `${desk}/datas`, (call) => {
    const uo = unitOf(call.query.get('uo'));
    const days = openDays(call, Number(call.query.get('limite') ?? 60));
    const closed = { data: localDay(call.now.getTime()), situacao: 'UNIDADE_FECHADA' };
    return [
      closed,
      ...days.map((day) => ({
        data: day,
        situacao: hasPlaces(call, { tipo: 'ATENDIMENTO', nome: 'Atendimento', uo, day })
          ? 'DISPONIVEL'
          : 'SEM_VAGAS',
      })),
    ];
  }),
  route('GET', `${desk}/horarios`, (call) => ({
    horarios: timesOf(
      call,
      {
        tipo: 'ATENDIMENTO',
        nome: 'Atendimento',
        uo: unitOf(call.query.get('uo')),
        day: call.query.get('data') ?? '',
      },
      { time: 'horario' },
    ),
  })),
  route('POST', `${desk}/agendar`, (call) => {
    if (!/^\d{4}-\d\d-\d\d \d\d:\d\d$/.test(call.body.data)) throw incomplete();
    const slot = {
      tipo: 'ATENDIMENTO',
      nome: 'Atendimento',
      uo: Number(call.body.uo),
      at: `${String(call.body.data).replace(' ', 'T')}:00`,
    };
    return book(call, slotId(slot), [me(call)], deskRefusals);
  }),
  route('DELETE', `${desk}/agendar/{id}`, (call) => cancel(call, 'COD_EXCLUSAO_NAO_PERMITIDA')),
];
