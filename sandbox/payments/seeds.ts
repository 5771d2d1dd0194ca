/*
 * Builds the payments that the sandbox starts with: charges, orders and one person's saved cards.
 * The tables hold days relative to the start, and `seedPayments` turns them into dates from the
 * one `now` it gets, so the same charges are owed, waiting or overdue whenever it runs. Charges,
 * orders and people are tied together by plain numbers, which have to agree across the tables.
 */
import type { State } from '../state.ts';
import { DAY, localDay } from '../time.ts';
import type { Charge, Method, PaymentOrder, SavedCard } from './records.ts';

/**
 * These keys have to equal what `ownerKey` gives for the person, or `myPayments` and `myCards`
 * find nothing; the numbers are those of the seeds in people.ts.
 */
const MARIA = 'credencial:123456';
const JOAO = 'credencial:123457';
const PEDRO = 'credencial:123458';
const ANA_CLARA = 'credencial:123459';
const BEATRIZ = 'visitante:9001';

const all: Method[] = ['CREDITO', 'DEBITO', 'BOLETO'];

/** Months of courses; days are counted from the sandbox's first one. */
const fees: [id: number, owner: string, nome: string, uo: number, valor: number, dueIn: number][] = [
  // Owed
  [8001, MARIA, 'HIDROGINÁSTICA', 55, 10.1, 8],
  [8002, JOAO, 'MUSCULAÇÃO', 55, 20.2, 8],
  [8003, ANA_CLARA, 'NATAÇÃO INFANTIL', 58, 45, 12],
  [8004, PEDRO, 'FUTSAL', 53, 38.5, -4],
  [8005, MARIA, 'CORAL', 62, 15, 20],
  [8006, BEATRIZ, 'FOTOGRAFIA', 56, 60, 5],
  // With a bank slip that waits
  [8011, MARIA, 'ALONGAMENTO', 55, 25, -1],
  [8012, JOAO, 'DANÇA DE SALÃO', 58, 30, 0],
  [8013, ANA_CLARA, 'DESENHO', 53, 18.9, 3],
  // Settled
  [8021, MARIA, 'HIDROGINÁSTICA', 55, 10.1, -22],
  [8022, JOAO, 'MUSCULAÇÃO', 55, 20.2, -22],
  [8023, ANA_CLARA, 'NATAÇÃO INFANTIL', 58, 45, -18],
  [8024, PEDRO, 'CERÂMICA', 62, 72, -20],
  [8025, PEDRO, 'FUTSAL', 53, 38.5, -34],
  [8026, MARIA, 'HIDROGINÁSTICA', 55, 10.1, -52],
  [8027, PEDRO, 'FUTSAL', 53, 38.5, -22],
];

/**
 * Spread last over the finished charge, so a field here replaces the default: 8003 can be paid by
 * bank slip only, while the others share the `all` array.
 */
const special: Record<number, Partial<Charge>> = {
  8003: { meios: ['BOLETO'] },
  8005: { alerta: 'COD_PAGAMENTO_NA_UNIDADE' },
  8027: { tipo: 'Inscrição' },
};

/**
 * The position of a row gives its id, 8101 plus the index, so a new row belongs at the end; the
 * sort by date comes later. The last row, index 10, is 8111 and people see 508111, yet it is
 * listed between the orders of 21 and 30 days ago.
 */
const orders: (Pick<PaymentOrder, 'meio' | 'situacao' | 'charges'> &
  Partial<PaymentOrder> & { daysAgo: number })[] = [
  { daysAgo: 1, meio: 'BOLETO', situacao: 'EM_ABERTO', charges: [8013] },
  { daysAgo: 2, meio: 'BOLETO', situacao: 'EM_ABERTO', charges: [8012] },
  { daysAgo: 5, meio: 'BOLETO', situacao: 'EM_ABERTO', charges: [8011] },
  { daysAgo: 10, meio: 'CREDITO', situacao: 'PAGO', charges: [8021, 8022] },
  { daysAgo: 11, meio: 'CREDITO', situacao: 'REJEITADO', charges: [8021, 8022] },
  { daysAgo: 18, meio: 'DEBITO', situacao: 'PAGO', charges: [8023], origem: 'PDV' },
  { daysAgo: 19, meio: 'BOLETO', situacao: 'CANCELADO', charges: [8023] },
  {
    daysAgo: 21,
    meio: 'CREDITO',
    situacao: 'ESTORNADO',
    charges: [8024],
    observacao: 'A turma foi cancelada. O valor volta na fatura do cartão.',
  },
  { daysAgo: 30, meio: 'BOLETO', situacao: 'PAGO', charges: [8025] },
  { daysAgo: 31.5, meio: 'DEBITO', situacao: 'PAGO', charges: [8026] },
  { daysAgo: 25, meio: 'BOLETO', situacao: 'PAGO', charges: [8027] },
];

/** Maria's cards: kind, brand, last digits, and what is special about them. */
const cards: [
  tipo: SavedCard['tipo'],
  bandeira: string,
  ultimos_digitos: string,
  more?: Partial<SavedCard>,
][] = [
  ['CREDITO', 'visa', '1111', { principal: true }],
  ['CREDITO', 'mastercard', '4444', { isInUse: true }],
  ['CREDITO', 'ELO_CRÉDITO', '7013'],
  ['DEBITO', 'VISA_ELECTRON', '5100', { principal: true }],
  ['DEBITO', 'MAESTRO', '8453'],
];

/**
 * `nextId` has to start above the seeded numbers, as new orders and cards both draw from it:
 * charges end at 8027, orders at 8111, cards at 8155.
 */
export function seedPayments(now: Date): State['payments'] {
  const time = now.getTime();
  return {
    nextId: 8200,
    charges: fees.map(([id, owner, nome, uo, valor, dueIn]) => ({
      id,
      owner,
      tipo: 'Mensalidade',
      nome,
      uo,
      valor,
      dueOn: localDay(time + dueIn * DAY),
      meios: all,
      ...special[id],
    })),
    orders: orders
      .map(({ daysAgo, ...order }, i) => ({
        id: 8101 + i,
        payer: MARIA,
        data: new Date(time - daysAgo * DAY).toISOString(),
        origem: 'CRD' as const,
        token: crypto.randomUUID(),
        ...order,
      }))
      .sort((one, other) => other.data.localeCompare(one.data)),
    cards: cards.map(([tipo, bandeira, ultimos_digitos, more], i) => ({
      id: 8151 + i,
      owner: MARIA,
      tipo,
      bandeira,
      ultimos_digitos,
      validade: { mes: '09', ano: String(now.getFullYear() + 2) },
      principal: false,
      ...more,
    })),
  };
}
