import { useEffect, useState } from 'react';
import { bankPages } from '#/screens/Paying/bankPages';
import { isWaiting, type MemberPayment } from '#/screens/Paying/memberPayments';

const known = 'Falta a sua autorização no banco. Se você já autorizou, é só esperar.';
const lost =
  'Falta a sua autorização no banco, e a página do banco não está neste celular. Procure a Central de Atendimento de uma unidade. Se você já autorizou, é só esperar.';

/**
 * What a debit payment may still wait for: its holder's word at the bank. Gives what to say of that and, where the
 * page's address is known, the payment with it.
 */
export function useBankWay(payment: MemberPayment | undefined): { text?: string; payment?: MemberPayment } {
  const isDebit = payment?.paymentType === 'DEBITO';
  const waits = isDebit && isWaiting(payment);
  const number = payment?.pedido_id;
  const url = payment?.debito?.url;
  const [found, setFound] = useState<{ address?: string }>();
  useEffect(() => {
    if (waits) bankPages.find(number).then((address) => setFound({ address }));
    // Only the list of orders counts: the answer to the payment may say yes before the bank does.
    else if (isDebit && !url) bankPages.forget(number);
  }, [isDebit, waits, number, url]);

  if (!waits || !found) return {};
  const address = url ?? found.address;
  return address ? { text: known, payment: { ...payment, debito: { url: address } } } : { text: lost };
}
