import unitsUo from '../../src/store/builtIn/unitsUo.ts';
import { unitNamed } from '../units.ts';

/** A class as its unit plans it. */
export type Plan = {
  id: number;
  titulo: string;
  category: string;
  uo: number;
  descricao: string;
  /** "livre", or from which age on. */
  classificacao: string;
  days: string;
  hours: keyof typeof hours;
  /** The prices to choose from, in reais, by their names. */
  prices: Record<string, number>;
  places: number;
  /** Places that are still to be opened. */
  toCome?: number;
  isClosed?: true;

  /** The places in the queue that are shown one after the other, until it is the person's turn. */
  queue?: number[];
  /** The queue lets nobody in. */
  isBlocked?: true;
  /** When somebody else takes the last place. */
  soldOut?: 'inQueue' | 'atConfirmation';
  /** What the class asks for is not answered in the app, but at the unit's desk. */
  atDesk?: true;
  /** The questions come in a form that can't be read. */
  isBroken?: true;
  /** A question that is answered in one's own words. */
  observation?: string;
};

type Subject = [titulo: string, classificacao: string, price: number, descricao: string];

const subjects: Record<string, Subject[]> = {
  'ARTES VISUAIS': [
    ['Desenho', 'livre', 0, 'Do ponto à linha, com lápis e carvão.'],
    ['Fotografia', '14 anos', 60, 'Luz, enquadramento e passeios com a câmera do celular.'],
    ['Aquarela', '12 anos', 45, 'Água, cor e papel.'],
  ],
  ARTESANATO: [
    ['Bordado', '12 anos', 0, 'Pontos antigos em panos novos.'],
    ['Crochê', 'livre', 0, 'Da correntinha ao primeiro casaquinho.'],
    ['Costura', '16 anos', 70, 'Consertos, barras e uma bolsa para levar para casa.'],
  ],
  MÚSICA: [
    ['Cavaquinho', '10 anos', 40, 'Os primeiros acordes do samba.'],
    ['Percussão', 'livre', 0, 'Pandeiro, surdo e tamborim em roda.'],
  ],
  'TEATRO E CIRCO': [
    ['Palhaçaria', '16 anos', 0, 'O riso de cada um.'],
    ['Malabares', '10 anos', 0, 'Bolas, lenços e paciência.'],
  ],
  DANÇA: [
    ['Dança de salão', '16 anos', 30, 'Bolero, samba e forró, com ou sem par.'],
    ['Forró', '14 anos', 0, 'Dois pra lá, dois pra cá.'],
  ],
  ESPORTES: [
    ['Futsal', '10 anos', 38.5, 'Jogo, regras e amizade.'],
    ['Vôlei', '12 anos', 38.5, 'Para quem começa e para quem volta.'],
    ['Judô', 'livre', 25, 'Equilíbrio, respeito e quedas bem feitas.'],
  ],
  'CORPO E SAÚDE': [
    ['Ioga', '16 anos', 0, 'Respiração e alongamento, sem pressa.'],
    ['Hidroginástica', '18 anos', 10.1, 'Na piscina coberta e aquecida.'],
    ['Musculação', '16 anos', 20.2, 'Com orientação na sala toda.'],
  ],
  IDIOMAS: [
    ['Inglês para viagem', '16 anos', 55, 'No aeroporto, no hotel e na rua.'],
    ['Espanhol', '14 anos', 55, 'Conversas do dia a dia.'],
    ['Libras', 'livre', 0, 'A língua brasileira de sinais, desde o começo.'],
  ],
  TECNOLOGIA: [
    ['Celular sem segredo', '18 anos', 0, 'Fotos, mensagens e segurança, no ritmo de cada um.'],
    ['Planilhas', '16 anos', 35, 'Contas da casa e do pequeno negócio.'],
  ],
  CULINÁRIA: [
    ['Pães de casa', '16 anos', 48, 'Fermentar, sovar e esperar.'],
    ['Doces de feira', '16 anos', 48, 'Cocada, quindim e pé de moleque.'],
  ],
};

export const categories = Object.keys(subjects).map((descricao, i) => ({ id: i + 1, descricao }));

const days = ['Segundas e quartas', 'Terças e quintas', 'Sextas-feiras', 'Sábados'];
export const hours = { Manhã: '9h às 10h30', Tarde: '14h às 15h30', Noite: '19h às 20h30' };
const partsOfDay = Object.keys(hours) as (keyof typeof hours)[];

const all = Object.entries(subjects).flatMap(([category, ofCategory]) =>
  ofCategory.map(([titulo, classificacao, price, descricao]) => ({
    category,
    titulo,
    classificacao,
    descricao,
    prices: price ? { Mensalidade: price } : ({} as Record<string, number>),
  })),
);

/** The nth class of all, at a time and with as many places as follow from that. */
const timesAndPlaces = (n: number) => ({
  days: days[n % days.length]!,
  hours: partsOfDay[n % partsOfDay.length]!,
  places: (n * 7) % 12,
});

const PER_UNIT = 5;

const ordinary: Plan[] = unitsUo.unidades.flatMap(({ cod_uo: uo }, unit) =>
  Array.from({ length: PER_UNIT }, (_, i) => {
    const n = unit * PER_UNIT + i;
    return { id: uo * 100 + i + 1, uo, ...all[n % all.length]!, ...timesAndPlaces(n) };
  }),
);

/** Classes that the family of Maria goes to. */
const attended: Plan[] = Object.entries({
  201: ['Hidroginástica', 'Jardim das Palmeiras'],
  202: ['Musculação', 'Jardim das Palmeiras'],
  203: ['Dança de salão', 'Parque dos Ipês'],
  204: ['Futsal', 'Vila Aurora'],
  205: ['Desenho', 'Vila Aurora'],
  206: ['Judô', 'Vila Aurora'],
  207: ['Ioga', 'Jardim das Palmeiras'],
  208: ['Libras', 'Largo do Relógio'],
  209: ['Percussão', 'Parque dos Ipês'],
}).map(([id, [titulo, unit]], n) => ({
  id: Number(id),
  uo: unitNamed(unit!),
  ...all.find((subject) => subject.titulo === titulo)!,
  ...timesAndPlaces(n),
  places: 20,
}));

const special = (
  id: number,
  titulo: string,
  category: string,
  unit: string,
  note: string,
  more: Partial<Plan> = {},
): Plan & { note: string } => ({
  id,
  titulo,
  category,
  uo: unitNamed(unit),
  note,
  descricao: 'Para começar do começo.',
  classificacao: 'livre',
  prices: {},
  ...timesAndPlaces(id),
  places: 12,
  ...more,
});

/** Each of these classes shows one thing that can happen during an enrolment. No other class has their names. */
export const specialPlans = [
  special(101, 'Violão', 'MÚSICA', 'Vila Aurora', 'sem fila, grátis e em um passo', {
    prices: { 'Para todas as pessoas': 0 },
  }),
  special(
    102,
    'Natação',
    'ESPORTES',
    'Jardim das Palmeiras',
    '3º lugar na fila; depois dois questionários, termo, dois preços e observação',
    {
      classificacao: '10 anos',
      descricao: 'Do primeiro mergulho aos quatro estilos.',
      prices: { 'Uma vez por semana': 45, 'Duas vezes por semana': 80 },
      queue: [3],
      observation: 'O que a equipe da piscina precisa saber?',
    },
  ),
  special(103, 'Teatro', 'TEATRO E CIRCO', 'Largo do Relógio', 'as vagas acabam durante a espera', {
    queue: [2],
    soldOut: 'inQueue',
  }),
  special(104, 'Coral', 'MÚSICA', 'Várzea Verde', 'ninguém entra na fila', { isBlocked: true }),
  special(105, 'Tai chi', 'CORPO E SAÚDE', 'Morro do Sol', 'as vagas acabam na confirmação', {
    soldOut: 'atConfirmation',
  }),
  special(
    106,
    'Pintura',
    'ARTES VISUAIS',
    'Praça do Carmo',
    'os pré-requisitos são vistos na unidade; um só preço',
    { prices: { Mensalidade: 52 }, atDesk: true },
  ),
  special(107, 'Marcenaria', 'ARTESANATO', 'Vila Operária', 'os pré-requisitos não podem ser lidos', {
    classificacao: '18 anos',
    isBroken: true,
  }),
  special(108, 'Cerâmica', 'ARTESANATO', 'Vila Aurora', '3 vagas', { places: 3 }),
  special(109, 'Cerâmica', 'ARTESANATO', 'Parque dos Ipês', 'nenhuma vaga, mas 2 por abrir', {
    places: 0,
    toCome: 2,
  }),
  special(110, 'Cerâmica', 'ARTESANATO', 'Lagoa Serena', 'fechada, com 10 vagas', {
    places: 10,
    isClosed: true,
  }),
  special(111, 'Capoeira', 'ESPORTES', 'Vila Aurora', 'um preço grátis e um pago', {
    prices: { 'Com bolsa': 0, Mensalidade: 36 },
  }),
];

export const plans: Plan[] = [...specialPlans, ...attended, ...ordinary];
