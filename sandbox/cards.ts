import { Lost } from './rules.ts';
import { localTime } from './time.ts';

/** A card as somebody typed it. */
export type TypedCard = {
  nome_portador?: string;
  numero?: string;
  bandeira?: string;
  cvv?: string;
  validade?: { mes: string; ano: string };
};

/** What a typed card is sent as. Whether the bank takes it is said by `faultOf`. */
export const typedCard = {
  nome_portador: /./,
  numero: /^\d{13,19}$/,
  bandeira: /./,
  cvv: /^\d*$/,
  validade: { mes: /^\d\d$/, ano: /^20\d\d$/ },
};

/** A valid number of each brand. */
export const cardNumbers = {
  Visa: '4111 1111 1111 1111',
  Mastercard: '5555 5555 5555 4444',
  'Maestro (débito)': '6759 6498 2643 8453',
  Elo: '6362 9700 0045 7013',
  Hipercard: '6062 8256 2425 4001',
};

/** What the last four digits lead to, each with a valid Visa number. */
export const cardEndings = {
  '0000': ['4111 1111 1117 0000', 'recusado'],
  '0002': ['4111 1111 1115 0002', 'espera a confirmação do banco'],
  '0003': ['4111 1111 1114 0003', 'é cobrado, mas a resposta se perde'],
  '0004': ['4111 1111 1113 0004', 'só é cobrado depois de 20 segundos'],
} as const;

const endsIn = (number: string, ending: keyof typeof cardEndings) => number.endsWith(ending);

const SLOW = 20_000;

/** What the bank finds wrong with a typed card, as the ticket office calls it. */
export function faultOf(card: TypedCard | undefined, now: Date) {
  const { numero = '', bandeira = 'UNKNOWN', validade, cvv = '', nome_portador = '' } = card ?? {};
  const expiry = `${validade?.ano}-${validade?.mes}`;
  const isCurrent = /^20\d\d-(0[1-9]|1[0-2])$/.test(expiry) && expiry >= localTime(now.getTime()).slice(0, 7);
  const checks: [string, boolean][] = [
    ['CARTAO_INVALIDO', /^\d{13,19}$/.test(numero) && !endsIn(numero, '0000') && bandeira !== 'UNKNOWN'],
    ['VALIDADE_INVALIDA', isCurrent],
    ['CVV_INVALIDO', /^\d{3,4}$/.test(cvv)],
    ['NOME_INVALIDO', nome_portador.length > 2],
  ];
  return checks.find(([, isGood]) => !isGood)?.[0];
}

/**
 * Takes the money as the card's last digits say. `take` looks once more whether there is anything to pay: others may
 * have paid meanwhile.
 */
export async function chargeCard<T>(digits: string, take: (waits: boolean) => T): Promise<T> {
  if (endsIn(digits, '0004')) await new Promise((resolve) => setTimeout(resolve, SLOW));
  const answer = take(endsIn(digits, '0002'));
  if (endsIn(digits, '0003')) throw new Lost('The card was charged, and the answer got lost');
  return answer;
}
