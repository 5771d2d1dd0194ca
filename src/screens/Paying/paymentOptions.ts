import { keyValue } from '#/platform/keyValue';
import { type PaymentOption, paymentService } from '#/services/payments';
import { question, reread, useAnswer } from '#/services/query';
import { keyStorage } from '#/utils/keyStorage';

/** Used until a list has come from the server for the first time. */
const builtIn: PaymentOption[] = [
  { codigo: 'BOLETO', nome: 'Boleto bancário', tipo: 'BOLETO' },
  { codigo: 'MAESTRO', nome: 'MAESTRO', tipo: 'DEBITO' },
  { codigo: 'VISA_ELECTRON', nome: 'VISA ELECTRON', tipo: 'DEBITO' },
  { codigo: 'mastercard', nome: 'MasterCard', tipo: 'CREDITO' },
  { codigo: 'visa', nome: 'Visa', tipo: 'CREDITO' },
];

/** The list is asked for again, so many times at most, if it comes empty. */
const ATTEMPTS = 5;

async function fetchOptions() {
  for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
    const answer = await paymentService.fetchPaymentOptions();
    if (answer.kind !== 'accepted') return;
    if (answer.data.length) return answer.data;
  }
}

async function storedOptions(): Promise<PaymentOption[] | undefined> {
  try {
    const held = JSON.parse((await keyValue.get(keyStorage.cardFlags)) || 'null');
    return Array.isArray(held) ? held : undefined;
  } catch {
    return undefined;
  }
}

async function store(options: PaymentOption[] | undefined) {
  if (options) await keyValue.set(keyStorage.cardFlags, JSON.stringify(options));
  return options;
}

const options = question('paymentOptions', async () => ({
  kind: 'accepted' as const,
  status: 200,
  data: (await storedOptions()) ?? (await store(await fetchOptions())) ?? builtIn,
}));

/** The ways to pay and the card brands, as the server last listed them. They are stored, so no connection is needed. */
export const usePaymentOptions = () => useAnswer(options).data ?? builtIn;

export async function refreshPaymentOptions() {
  if (await store(await fetchOptions())) await reread(options);
}
