import unitsUo from '../src/store/builtIn/unitsUo.ts';
import {
  type BookingState,
  book,
  cancel,
  checkSlot,
  incomplete,
  openDays,
  readSlot,
  timesOf,
  unitName,
  unitOf,
} from './booking/slots.ts';
import { type Call, Refusal, type Route, route } from './frame.ts';
import type { Person } from './people.ts';
import { localTime } from './time.ts';
import { editable, ownerKey, personOf, relative } from './whoIs.ts';

export type { BookingState } from './booking/slots.ts';

export const seedBooking = (): BookingState => ({ bookings: [], nextId: 900 });

/** Every third unit from there on offers a thing. */
export const someUnits = (from: number) =>
  unitsUo.unidades.filter((_, i) => i % 3 === from % 3).map(({ cod_uo, uo }) => ({ uo: cod_uo, nome: uo }));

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

/** A member whose credential is good. */
function member(call: Call, person: Person = personOf(call)) {
  if (person.credencial === null) throw new Refusal(403, 'COD_CREDENCIADO_NAO_INSCRITO');
  if (person.credenciado!.validadeExpirada) throw new Refusal(403, 'COD_VALIDADE_EXPIRADA');
  return ownerKey(person);
}

/** Classes are for the logged-in member alone, and every call says so. */
function classMember(call: Call) {
  const { credencial, tipoAgendamento } = call.body;
  if (tipoAgendamento !== 'FISICO_ESPORTIVO' || Number(credencial) !== personOf(call).credencial) {
    throw incomplete();
  }
  return member(call);
}

/** The same, with the activity that the chosen time belongs to. */
function classBooking(call: Call) {
  const { uo, nome } = readSlot(call.body.horarioId);
  const { id } = classes.find((one) => one.nome === nome) ?? {};
  if (!id || Number(call.body.atividadeId) !== uo * 100 + id) throw incomplete();
  return classMember(call);
}

const classRefusals = {
  tipo: 'FISICO_ESPORTIVO',
  full: 'COD_AGENDAMENTO_NAO_PERMITIDO',
  again: 'COD_LIMITE_MAXIMO_DIARIO_ATINGIDO',
};

/** The two exams are booked alike. */
const exam = (area: string, tipo: string, nome: string): Route[] => {
  const path = `api/${area}`;
  const examRefusals = { tipo, full: 'COD_EXAME_VAGAS_ESGOTADAS', again: 'COD_EXAME_AGENDADO' };
  /** Who is examined; only a clinical exam that names nobody is the member's own. */
  const examined = (call: Call, credencial: unknown) =>
    credencial || tipo !== 'EXAME_CLINICO' ? editable(call, credencial) : personOf(call);
  const booked = (call: Call) => [member(call, examined(call, call.body.credencial))];
  return [
    route('GET', `${path}/unidades`, (call) => {
      examined(call, call.query.get('credencial'));
      return someUnits(1).map((unit) => ({
        ...unit,
        descricao: 'Leve um documento com foto.',
        funcionamento: '<b>Terça a sexta</b>, das 8h às 20h',
      }));
    }),
    route('GET', `${path}/datas-disponiveis`, (call) => {
      unitOf(call.query.get('uo'));
      return openDays(call, 14);
    }),
    route('GET', `${path}/unidades-horarios`, (call) =>
      timesOf(
        call,
        { tipo, nome, uo: unitOf(call.query.get('uo')), day: call.query.get('data') ?? '' },
        { time: 'horarioInicio', id: 'horarioId' },
      ),
    ),
    route('GET', `${path}/agendamentos`, (call) =>
      (call.query.get('credenciais') ?? '')
        .split(',')
        .filter(Boolean)
        .map((credencial) => {
          const owner = ownerKey(relative(call, credencial));
          const now = localTime(call.now.getTime());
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
      checkSlot(call, call.body.horarioId, booked(call), examRefusals);
      return { cod: 'COD_SUCESSO' };
    }),
    route('POST', `${path}/agendar`, (call) => book(call, call.body.horarioId, booked(call), examRefusals)),
    route('DELETE', `${path}/meus-agendamentos/{id}`, (call) =>
      cancel(call, 'COD_EXAME_EXCLUSAO_NAO_PERMITIDA'),
    ),
  ];
};

/** Classes of physical activity and exams, on the member API. */
export const booking: Route[] = [
  route('POST', 'api/agendamento/validar-agendamento', (call) => {
    const owner = classMember(call);
    if (call.body.horarioId) checkSlot(call, call.body.horarioId, [owner], classRefusals);
    return { cod: 'COD_SUCESSO' };
  }),
  route('GET', 'api/agendamento/unidade-curso/{credencial}', (call) => {
    member(call, relative(call, call.params.credencial));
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
    const unit = unitOf(call.query.get('unidadeId'));
    if (Math.floor(Number(call.query.get('atividadeId')) / 100) !== unit) throw incomplete();
    // The strength training is full for weeks.
    if (call.query.get('atividadeId')?.endsWith('43')) {
      throw new Refusal(404, 'COD_FISICO_ESPORTIVO_SEM_HORARIOS_DISPONIVEIS');
    }
    return openDays(call, 7);
  }),
  route('GET', 'api/agendamento/horarios-disponiveis', (call) => {
    const atividade = Number(call.query.get('atividadeId'));
    const found = classes.find(({ id }) => id === atividade % 100);
    if (!found) return [];
    return timesOf(
      call,
      {
        tipo: 'FISICO_ESPORTIVO',
        nome: found.nome,
        uo: Math.floor(atividade / 100),
        day: call.query.get('data') ?? '',
      },
      { time: 'horario', id: 'id' },
    );
  }),
  route('POST', 'api/agendamento/validar-confirmacao-agendamento', (call) => {
    checkSlot(call, call.body.horarioId, [classBooking(call)], classRefusals);
    return { cod: 'COD_SUCESSO' };
  }),
  route('POST', 'api/agendamento/agendar', (call) =>
    book(call, call.body.horarioId, [classBooking(call)], classRefusals),
  ),
  route('DELETE', 'api/agendamento/meus-agendamentos/{id}', (call) =>
    cancel(call, 'COD_EXCLUSAO_NAO_PERMITIDA'),
  ),
  ...exam('agendamento-exame', 'EXAME_DERMATOLOGICO', 'Exame dermatológico'),
  ...exam('agendamento-exame-clinico', 'EXAME_CLINICO', 'Exame clínico'),
];
