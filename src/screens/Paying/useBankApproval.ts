import { useEffect, useState } from 'react';
import { bankPages } from '#/screens/Paying/bankPages';
import { isWaiting, type MemberPayment } from '#/screens/Paying/memberPayments';

const known = 'Falta a sua autorização no banco. Se você já autorizou, é só esperar.';
const lost =
  'Falta a sua autorização no banco, e a página do banco não está neste celular. Procure a Central de Atendimento de uma unidade. Se você já autorizou, é só esperar.';

/**
 * For a payment by debit card that waits until its holder approves it at the bank: a text that says so and, if the
 * address of the bank's page is known, the payment to open `BankPage` with.
 */
export function useBankApproval(payment: MemberPayment | undefined): {
  text?: string;
  payment?: MemberPayment;
} {
  const isDebit = payment?.paymentType === 'DEBITO';
  const waits = isDebit && isWaiting(payment);
  const number = payment?.pedido_id;
  const url = payment?.debito?.url;
  const [found, setFound] = useState<{ address?: string }>();
  useEffect(() => {
    if (waits) bankPages.find(number).then((address) => setFound({ address }));
    // Only without a `url` does it come from the list of orders. The answer to a payment may say yes before the bank.
    else if (isDebit && !url) bankPages.forget(number);
  }, [isDebit, waits, number, url]);

  if (!waits || !found) return {};
  const address = url ?? found.address;
  return address ? { text: known, payment: { ...payment, debito: { url: address } } } : { text: lost };
}
