/*
 * Holds the programme that the rest of the ticket office is built on: events written out by hand,
 * each with its own mix of price, seats and sale rules, and a generated tour that fills the lists.
 * Days are offsets and not dates, so the programme stays in the future whenever the sessions are
 * seeded. Sessions, prices, seat maps and purchase rules are read from the joined list at the end.
 * Each id in it must be unique, because plans are looked up by id and session codes are made from
 * it.
 */
import type { TicketEvent } from '../../src/services/ticketRecords.ts';
import unitsUo from '../../src/store/builtIn/unitsUo.ts';

/** What makes a session unlike the others. */
export type Special = {
  /** The places in its queue that one passes until it is one's turn. */
  queue?: number[];
  /** What the queue ends in, in place of the tickets. */
  end?: 'ESGOTADO' | 'BLOQUEADO' | 'BLOQUEADO_SESSAO_CPF';
  /** Why no tickets are sold online. */
  status?: string;
};

/** An event as the office plans it; days are counted from the sandbox's first one. */
export type Plan = Pick<
  TicketEvent,
  'id' | 'nome' | 'tipoEvento' | 'classificacao' | 'duracaoEvento' | 'detalhamento'
> & {
  /**
   * The unit's name, not its number: the catalogue looks the number up by this name, and the seat
   * maps compare it with the unit that has no map. A changed spelling breaks both.
   */
  unit: string;
  /**
   * Shown to people only. Where there is no venueId, the event's own id stands for the place, so
   * 301 has the place number 301.
   */
  venue: string;
  /** The number under which the venue's seat map is found. */
  venueId?: string;
  /**
   * Must be the id of one of the categories below, since the description of an event takes its
   * category from there. CHILDREN also adds the free INFANTIL price.
   */
  category: number;
  /**
   * The full price in whole units with decimals, not in cents. The others come from it: 40 gives
   * 20 for half and 12 for members. With 0, each category costs nothing and the order can be
   * confirmed without a payment.
   */
  price: number;
  /** Day and hour of each session, and what is special about it. */
  sessions: [day: number, time: string, special?: Special][];
  /**
   * Counts for events without numbered seats; with them, the seats of the map are counted. Left
   * out it becomes 0, and 0 means sold out from the start.
   */
  places?: number;
  /** As many as there are, and not the usual few for each person. */
  unlimited?: true;
  /** The days before each session on which the sale begins. */
  saleFrom?: number;
  /** One order for each person. */
  onceOnly?: true;
};

/**
 * Sent to the app as it stands, and its ids are what idCategoria filters by.
 */
export const categories = [
  { id: 1, nome: 'Teatro' },
  { id: 2, nome: 'Música' },
  { id: 3, nome: 'Cinema' },
  { id: 4, nome: 'Crianças' },
  { id: 5, nome: 'Dança' },
  { id: 6, nome: 'Circo' },
];

/**
 * Must stay the id of 'Crianças' in the list above.
 */
export const CHILDREN = 4;

/**
 * Each event brings about a case of its own. 303 is free and allows one order for each person, 304
 * has no places, and the sale of 305 begins 20 days before its session. 307 has the queues and
 * their ends, 308 has eight places and no cap, 312 has numbered seats but no map, and 313 goes
 * through the statuses. Ids stay below 400, where the tour begins, and an event has at most ten
 * sessions, or their codes would meet those of the next id.
 */
const programme: Plan[] = [
  {
    id: 301,
    nome: 'CANÇÕES DA SERRA',
    tipoEvento: 'SEQUENCIAL',
    classificacao: 'LIVRE',
    duracaoEvento: '90 minutos',
    detalhamento: 'Violas, sanfona e histórias de estrada num concerto para a família toda.',
    unit: 'Alto da Colina',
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
    unit: 'Alto da Colina',
    venue: 'Teatro',
    venueId: '52000000000005200',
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
    unit: 'Alto da Colina',
    venue: 'Sala de cinema',
    category: 3,
    price: 0,
    sessions: [[3, '15:00']],
    places: 60,
    onceOnly: true,
  },
  {
    id: 304,
    nome: 'OFICINA DE BRINQUEDOS DE PAPEL',
    tipoEvento: 'SEQUENCIAL',
    classificacao: 'LIVRE',
    duracaoEvento: '60 minutos',
    detalhamento: 'Para crianças de 5 a 10 anos, acompanhadas.',
    unit: 'Jardim das Palmeiras',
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
    unit: 'Ponte Velha',
    venue: 'Teatro',
    venueId: '57000000000000570',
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
    unit: 'Morro do Sol',
    venue: 'Teatro',
    venueId: '63000000000006310',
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
    unit: 'Largo do Relógio',
    venue: 'Gramado',
    category: 6,
    price: 20,
    sessions: [
      [4, '11:00', { queue: [7, 3] }],
      [4, '16:00', { queue: [5], end: 'ESGOTADO' }],
      [11, '16:00', { queue: [5], end: 'BLOQUEADO' }],
      [11, '19:00', { end: 'BLOQUEADO_SESSAO_CPF' }],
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
    unit: 'Jardim das Palmeiras',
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
    unit: 'Ponte Velha',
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
    unit: 'Rio Manso',
    venue: 'Teatro',
    venueId: '66000000000006600',
    category: 1,
    price: 60,
    sessions: [
      [18, '20:00'],
      [19, '18:00'],
    ],
  },
  {
    id: 311,
    nome: 'BAILE DE GALA',
    tipoEvento: 'NUMERADO',
    classificacao: '16 anos',
    duracaoEvento: '180 minutos',
    detalhamento: 'Orquestra, jantar e uma noite para lembrar.',
    unit: 'Praça do Carmo',
    venue: 'Salão nobre',
    venueId: '70000000000000700',
    category: 5,
    price: 1234.5,
    sessions: [[15, '20:00']],
  },
  {
    id: 312,
    nome: 'LEITURA NO ESCURO',
    tipoEvento: 'NUMERADO',
    classificacao: '12 anos',
    duracaoEvento: '50 minutos',
    detalhamento: 'Um conto, três vozes e nenhuma luz.',
    unit: 'Várzea Verde',
    venue: 'Auditório',
    venueId: '62000000000006200',
    category: 1,
    price: 20,
    sessions: [[14, '20:00']],
  },
  {
    id: 313,
    nome: 'SARAU DA VARANDA',
    tipoEvento: 'SEQUENCIAL',
    classificacao: 'LIVRE',
    duracaoEvento: '90 minutos',
    detalhamento: 'Poesia, café e microfone aberto.',
    unit: 'Largo do Relógio',
    venue: 'Varanda',
    category: 2,
    price: 10,
    sessions: [
      [7, '19:00'],
      [8, '19:00', { status: 'ESGOTADO' }],
      [9, '19:00', { status: 'ENCERRADO' }],
      [10, '19:00', { status: 'BILHETERIA' }],
      [11, '19:00', { status: 'SUSPENSO' }],
      [17, '19:00', { status: 'EM_BREVE' }],
    ],
    places: 40,
  },
];

/**
 * Seven shows with six guests make 42 events, with the ids 400 to 441. The two with price 0 can be
 * ordered without a payment.
 */
const shows: [nome: string, category: number, price: number, venue: string][] = [
  ['CHORO NO PÁTIO', 2, 0, 'Pátio'],
  ['BAILE DA VILA', 5, 15, 'Ginásio'],
  ['CONTOS DO QUINTAL', CHILDREN, 10, 'Biblioteca'],
  ['CINEMA NA PRAÇA', 3, 0, 'Praça coberta'],
  ['CENAS CURTAS', 1, 24, 'Sala de ensaio'],
  ['PICADEIRO ABERTO', 6, 12, 'Gramado'],
  ['CANTORIA DE DOMINGO', 2, 18, 'Jardim'],
];
/**
 * The length of this list is part of the numbering below: one guest more shifts the ids, days,
 * units and places of every show after the first.
 */
const guests = ['DONA ZULMIRA', 'SEU ARLINDO', 'TRIO DA SERRA', 'AS COMADRES', 'BANDA DO LARGO', 'OS NETOS'];

/** Every show with every guest, three of eight still on sale: enough for some pages of both. */
const tour = shows.flatMap(([nome, category, price, venue], show) =>
  guests.map((guest, i): Plan => {
    // A running number that spreads the events out. Show 2 with guest 3 is 15: id 415, day 36, and
    // no places, as 15 % 8 is 7. The next is 16: id 416, day 37 and 80 places. Days run from 21 to
    // 50 and then begin again, and 17 of the 42 are on sale, more than one page of ten.
    const n = show * guests.length + i;
    return {
      id: 400 + n,
      nome: `${nome} COM ${guest}`,
      tipoEvento: 'SEQUENCIAL',
      classificacao: 'LIVRE',
      duracaoEvento: '60 minutos',
      detalhamento: 'Chegue cedo: os melhores lugares são de quem vem primeiro.',
      unit: unitsUo.unidades[n % unitsUo.unidades.length]!.uo,
      venue,
      category,
      price,
      sessions: [[21 + (n % 30), '19:00']],
      places: n % 8 < 3 ? 80 : 0,
    };
  }),
);

export const plans: Plan[] = [...programme, ...tour];
