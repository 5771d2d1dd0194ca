import type { TicketEvent } from '../../src/services/ticketRecords.ts';
import unitsUo from '../../src/store/builtIn/unitsUo.ts';
import { seats as theatreSeats } from '../static/seatMap.ts';
import { DAY, localDay, localTime } from '../time.ts';

/** An event as the office plans it; days are counted from the sandbox's first one. */
export type Plan = Pick<
  TicketEvent,
  'id' | 'nome' | 'tipoEvento' | 'classificacao' | 'duracaoEvento' | 'detalhamento'
> & {
  /** Position in the list of units. */
  unit: number;
  venue: string;
  category: number;
  price: number;
  /** Day and hour of each session. */
  sessions: [day: number, time: string][];
  places?: number;
  /** As many as there are, and not the usual few for each person. */
  unlimited?: true;
  /** The days before each session on which the sale begins. */
  saleFrom?: number;
};

export const categories = [
  { id: 1, nome: 'Teatro' },
  { id: 2, nome: 'Música' },
  { id: 3, nome: 'Cinema' },
  { id: 4, nome: 'Crianças' },
  { id: 5, nome: 'Dança' },
  { id: 6, nome: 'Circo' },
];

const CHILDREN = 4;

export const plans: Plan[] = [
  {
    id: 301,
    nome: 'CANÇÕES DA SERRA',
    tipoEvento: 'SEQUENCIAL',
    classificacao: 'LIVRE',
    duracaoEvento: '90 minutos',
    detalhamento: 'Violas, sanfona e histórias de estrada num concerto para a família toda.',
    unit: 0,
    venue: 'Praça coberta',
    category: 2,
    price: 30,
    sessions: [
      [0, '20:00'],
      [7, '20:00'],
    ],
    places: 120,
  },
  {
    id: 302,
    nome: 'A MENINA E O VENTO',
    tipoEvento: 'NUMERADO',
    classificacao: '10 anos',
    duracaoEvento: '70 minutos',
    detalhamento: 'Uma menina aprende com a avó a escutar o vento antes da colheita.',
    unit: 1,
    venue: 'Teatro',
    category: 1,
    price: 40,
    sessions: [
      [12, '19:30'],
      [13, '18:00'],
    ],
  },
  {
    id: 303,
    nome: 'SESSÃO DA TARDE: O CARTEIRO',
    tipoEvento: 'SEQUENCIAL',
    classificacao: '12 anos',
    duracaoEvento: '105 minutos',
    detalhamento: 'Cinema com pipoca e conversa depois do filme.',
    unit: 0,
    venue: 'Sala de cinema',
    category: 3,
    price: 0,
    sessions: [[3, '15:00']],
    places: 60,
  },
  {
    id: 304,
    nome: 'OFICINA DE BRINQUEDOS DE PAPEL',
    tipoEvento: 'SEQUENCIAL',
    classificacao: 'LIVRE',
    duracaoEvento: '60 minutos',
    detalhamento: 'Para crianças de 5 a 10 anos, acompanhadas.',
    unit: 2,
    venue: 'Ateliê',
    category: CHILDREN,
    price: 10,
    sessions: [[5, '10:00']],
    places: 0,
  },
  {
    id: 305,
    nome: 'ORQUESTRA DE CORDAS',
    tipoEvento: 'NUMERADO',
    classificacao: 'LIVRE',
    duracaoEvento: '80 minutos',
    detalhamento: 'Abertura da temporada, com obras de compositoras brasileiras.',
    unit: 1,
    venue: 'Teatro',
    category: 2,
    price: 50,
    sessions: [[40, '20:00']],
    saleFrom: 20,
  },
  {
    id: 306,
    nome: 'PASSOS DE CHUVA',
    tipoEvento: 'NUMERADO',
    classificacao: '12 anos',
    duracaoEvento: '60 minutos',
    detalhamento: 'Oito bailarinos e uma percussionista dançam a chegada da chuva ao sertão.',
    unit: 1,
    venue: 'Teatro',
    category: 5,
    price: 40,
    sessions: [[9, '20:00']],
  },
  {
    id: 307,
    nome: 'O GRANDE CIRCO PEQUENO',
    tipoEvento: 'SEQUENCIAL',
    classificacao: 'LIVRE',
    duracaoEvento: '50 minutos',
    detalhamento: 'Palhaços, malabares e uma bicicleta que não gosta de ficar parada.',
    unit: 3,
    venue: 'Gramado',
    category: 6,
    price: 20,
    sessions: [
      [4, '11:00'],
      [4, '16:00'],
      [11, '16:00'],
    ],
    places: 200,
    unlimited: true,
  },
  {
    id: 308,
    nome: 'HISTÓRIAS PARA DORMIR MAIS TARDE',
    tipoEvento: 'SEQUENCIAL',
    classificacao: 'LIVRE',
    duracaoEvento: '45 minutos',
    detalhamento: 'Duas avós contam as histórias que ouviram das avós delas.',
    unit: 2,
    venue: 'Biblioteca',
    category: CHILDREN,
    price: 10,
    sessions: [[6, '17:00']],
    places: 8,
    unlimited: true,
  },
  {
    id: 309,
    nome: 'RODA DE SAMBA NO JARDIM',
    tipoEvento: 'SEQUENCIAL',
    classificacao: 'LIVRE',
    duracaoEvento: '120 minutos',
    detalhamento: 'Traga a família e, se tocar, o pandeiro.',
    unit: 4,
    venue: 'Jardim',
    category: 2,
    price: 0,
    sessions: [
      [2, '15:00'],
      [16, '15:00'],
    ],
    places: 300,
  },
  {
    id: 310,
    nome: 'CARTAS QUE NÃO ENVIEI',
    tipoEvento: 'NUMERADO',
    classificacao: '14 anos',
    duracaoEvento: '80 minutos',
    detalhamento: 'Dois irmãos abrem, trinta anos depois, a gaveta da mãe.',
    unit: 5,
    venue: 'Teatro',
    category: 1,
    price: 60,
    sessions: [
      [18, '20:00'],
      [19, '18:00'],
    ],
  },
];

export type Session = {
  code: number;
  event: number;
  /** Local time, without a zone. */
  at: string;
  /** For sessions without numbered seats. */
  places: number;
  saleFrom: string | null;
};

export const seedSessions = (now: Date): Session[] =>
  plans.flatMap(({ id, sessions, places = 0, saleFrom }) =>
    sessions.map(([day, time], i) => ({
      code: Number(id) * 10 + i,
      event: Number(id),
      at: `${localDay(now.getTime() + day * DAY)}T${time}:00`,
      places,
      saleFrom: saleFrom ? localTime(now.getTime() + (day - saleFrom) * DAY) : null,
    })),
  );

export const planOf = (event: unknown) => plans.find(({ id }) => String(id) === String(event));

const unitOf = ({ unit }: Plan) => {
  const { cod_uo, uo } = unitsUo.unidades[unit]!;
  return { id: cod_uo, nome: uo };
};

/** What every answer tells of an event. */
export function described(plan: Plan) {
  const { id, nome, tipoEvento, classificacao, duracaoEvento, detalhamento, price } = plan;
  return {
    id,
    nome,
    tipoEvento,
    classificacao,
    duracaoEvento,
    detalhamento,
    unidade: unitOf(plan),
    local: { id: 1, nome: plan.venue },
    categoria: categories.find((category) => category.id === plan.category)!,
    valorIngresso: { precoInteira: price, precoMeia: price / 2, precoCredencial: price * 0.3 },
  };
}

export const isNumbered = (session: Session) => planOf(session.event)!.tipoEvento === 'NUMERADO';
export const seatsOf = (session: Session) => (isNumbered(session) ? theatreSeats : []);

/** The most tickets that one person may hold for a session; null: no cap. */
export const mostOf = ({ event }: Session) => (planOf(event)!.unlimited ? null : 4);

export function pricesOf({ event }: Session) {
  const { price, category } = planOf(event)!;
  const child = {
    codigoCategoria: 4,
    nomeCategoria: 'INFANTIL',
    valor: 0,
    descricao: 'Até 3 anos, no colo de quem acompanha',
  };
  return [
    { codigoCategoria: 1, nomeCategoria: 'INTEIRA', valor: price, descricao: 'Sem desconto' },
    {
      codigoCategoria: 2,
      nomeCategoria: 'MEIA-ENTRADA',
      valor: price / 2,
      descricao: 'Estudantes, pessoas a partir de 60 anos e pessoas com deficiência',
    },
    {
      codigoCategoria: 3,
      nomeCategoria: 'CREDENCIAL PLENA',
      valor: price * 0.3,
      descricao: 'Trabalhadores credenciados e seus dependentes',
    },
    ...(category === CHILDREN ? [child] : []),
  ];
}
