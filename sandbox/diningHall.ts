import { type Booking, book, cancel, checkSlot, openDays, slotId, timesOf } from './booking/slots.ts';
import { someUnits, unitName } from './booking.ts';
import { type Call, Refusal, Reply, type Route, route } from './frame.ts';
import { localDay } from './time.ts';
import { familyOf, ownerKey, personOf, relative } from './whoIs.ts';

export type DiningHallState = { queue: { uo: number; owner: string; since: number }[] };

export const seedDiningHall = (): DiningHallState => ({ queue: [] });

/** How long the people before somebody take, and how long a turn lasts. */
const WAIT = 20_000;
const TURN = 10 * 60_000;

const mealRefusals = {
  full: 'COD_TABERNIL_HORARIO_INDISPONIVEL',
  again: 'COD_TABERNIL_CREDENCIADO_OU_DEPENDENTE_COM_AGENDAMENTO',
};
const deskRefusals = {
  full: 'COD_ATENDIMENTO_SEM_AGENDAMENTOS_DISPONIVEIS',
  again: 'COD_ATENDIMENTO_LIMITE_DIARIO',
};

const me = (call: Call) => ownerKey(personOf(call));
const placeOf = (call: Call) => call.state.diningHall.queue.find(({ owner }) => owner === me(call));

function queueStatus(call: Call) {
  const place = placeOf(call);
  if (!place) throw new Refusal(404, 'COD_TABERNIL_FILA_CONSULTA_ERRO');
  const left = place.since + WAIT + TURN - call.now.getTime();
  const waits = left > TURN;
  return {
    status: left <= 0 ? 'BLOQUEADO' : waits ? 'ESPERA' : 'LIBERADO',
    posicao: waits ? Math.ceil((left - TURN) / 10_000) : 0,
    data: openDays(call, 7)[0],
    nomeUnidade: unitName(place.uo),
    tempoSessao: Math.max(0, Math.round(Math.min(left, TURN) / 1000)),
  };
}

/** Only somebody whose turn it is may book. */
function checkTurn(call: Call) {
  if (!placeOf(call)) throw new Refusal(403, 'COD_TABERNIL_AGENDAMENTO_FILA_BLOQUEADO');
  const { status } = queueStatus(call);
  if (status === 'BLOQUEADO') throw new Refusal(403, 'COD_TABERNIL_TEMPO_LIMITE_AGENDAMENTO_ATINGIDO');
  if (status === 'ESPERA') throw new Refusal(403, 'COD_TABERNIL_AGENDAMENTO_FILA_BLOQUEADO');
}

const guests = (call: Call) =>
  (call.body.credenciais as unknown[]).map((credencial) => ownerKey(relative(call, credencial)));

const leaveQueue = (call: Call) => {
  const { diningHall } = call.state;
  diningHall.queue = diningHall.queue.filter(({ owner }) => owner !== me(call));
  return { cod: 'COD_SUCESSO' };
};

/** The bookings of a person as the list shows them: by month, then by day. */
function myBookings(call: Call) {
  const mine = call.state.booking.bookings.filter(({ owner }) => owner === me(call));
  mine.sort((a, b) => a.at.localeCompare(b.at));
  const asItem = ({ id, tipo, uo, nome, at, grupoId, madeAt }: Booking) => ({
    id,
    tipo,
    uo,
    unidade: unitName(uo),
    nome,
    dataInicio: at,
    dataFim: at,
    qrCode: `TOLV-${id}`,
    grupoId,
    data: madeAt,
  });
  const months = Map.groupBy(mine, ({ at }) => Number(at.slice(5, 7)));
  return [...months].map(([mes, bookings]) => ({
    mes,
    agendamentos: [...Map.groupBy(bookings, ({ at }) => at.slice(0, 10))].map(([day, ofDay]) => ({
      diaSemana: new Date(`${day}T12:00:00Z`).getUTCDay(),
      diaMes: Number(day.slice(8)),
      atividades: ofDay.map(asItem),
    })),
  }));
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
  route('GET', `${meals}/unidades`, () =>
    someUnits(2).map((unit) => ({ ...unit, descricao: 'Almoço das <b>11h</b> às <b>14h</b>' })),
  ),
  route('GET', `${meals}/unidades-horarios`, (call) => {
    const data = openDays(call, 7)[0]!;
    const slot = { tipo: 'TABERNIL', nome: 'Almoço', uo: Number(call.query.get('uo')), day: data };
    return { data, horarios: timesOf(call, slot, { time: 'horarioInicio', id: 'id' }) };
  }),
  route('GET', `${meals}/listar-dependentes/{credencial}`, (call) => {
    relative(call, call.params.credencial);
    const day = openDays(call, 7)[0]!;
    return familyOf(call.state, personOf(call)).map((person) => {
      const busy = call.state.booking.bookings.some(
        ({ owner, tipo, at }) => tipo === 'TABERNIL' && owner === ownerKey(person) && at.startsWith(day),
      );
      return {
        credencial: person.credencial,
        idadeRestrita: false,
        permiteAgendamento: !busy,
        permiteAgendamentoPiscina: true,
      };
    });
  }),
  route('GET', `${meals}/meus-agendamentos/{credencial}`, (call) =>
    familyOf(call.state, personOf(call)).map((person) => ({
      credencial: person.credencial,
      agendado: call.state.booking.bookings.some(
        ({ owner, grupoId }) => owner === ownerKey(person) && String(grupoId) === call.query.get('grupoId'),
      ),
    })),
  ),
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
  route('PUT', `${meals}/agendar`, (call) => {
    const { booking } = call.state;
    const group = booking.bookings.filter(({ grupoId }) => grupoId === call.body.grupoId);
    const first = group.find(({ owner }) => owner === me(call));
    if (!first) throw new Refusal(404, 'COD_TABERNIL_ALTERACAO_NAO_PERMITIDA');
    const owners = guests(call);
    const added = owners.filter((owner) => !group.some((one) => one.owner === owner));
    if (added.length) checkSlot(call, slotId(first), added, mealRefusals);
    booking.bookings = [
      ...booking.bookings.filter((one) => !group.includes(one) || owners.includes(one.owner)),
      ...added.map((owner) => ({ ...first, id: booking.nextId++, owner })),
    ];
    return { cod: 'COD_SUCESSO' };
  }),
  route('DELETE', `${meals}/meus-agendamentos/{id}`, (call) =>
    cancel(call, 'COD_TABERNIL_EXCLUSAO_NAO_PERMITIDA', { group: true }),
  ),
  route('POST', `${meals}/fila`, (call) => {
    leaveQueue(call);
    call.state.diningHall.queue.push({
      uo: Number(call.body.unidade),
      owner: me(call),
      since: call.now.getTime(),
    });
    return queueStatus(call);
  }),
  route('GET', `${meals}/fila`, queueStatus),
  route('DELETE', `${meals}/fila`, leaveQueue),

  route('POST', `${desk}/validar-agendamento`, (call) => {
    personOf(call);
    return { cod: 'COD_SUCESSO' };
  }),
  route('GET', `${desk}/datas`, (call) => {
    const open = openDays(call, Number(call.query.get('limite') ?? 60));
    const closed = { data: localDay(call.now.getTime()), situacao: 'UNIDADE_FECHADA' };
    return [closed, ...open.map((data, i) => ({ data, situacao: i === 1 ? 'SEM_VAGAS' : 'DISPONIVEL' }))];
  }),
  route('GET', `${desk}/horarios`, (call) => ({
    horarios: timesOf(
      call,
      {
        tipo: 'ATENDIMENTO',
        nome: 'Atendimento',
        uo: Number(call.query.get('uo')),
        day: call.query.get('data') ?? '',
      },
      { time: 'horario' },
    ),
  })),
  route('POST', `${desk}/agendar`, (call) => {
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
