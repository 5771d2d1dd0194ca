/*
 * Plays the bank that asks the holder of a debit card for consent. The token in the address finds
 * the order, without a login. GET shows the question or the answer already given; POST records an
 * answer on the shared order and shows the same page again.
 */
import { type BackEnd, type Call, openRoute, Reply } from '../frame.ts';
import { reais } from '../money.ts';
import { totalOf } from './charges.ts';
import { chargesOf, numberOf, orderByToken } from './orders.ts';
import type { PaymentOrder } from './records.ts';

const question = ({ state }: Call, order: PaymentOrder) => `
<p>A Tolv pede ${reais(totalOf(chargesOf(state, order)))} pelo pedido ${numberOf(order)}.</p>
<form method="post">
<button formaction="/banco/${order.token}/autorizado">Autorizar</button>
<button formaction="/banco/${order.token}/recusado">Recusar</button>
</form>`;

/**
 * Orders without a bank step have no bank record, and undefined is not false, so they are never
 * asked about.
 */
const isAsked = ({ situacao, bank }: PaymentOrder) => situacao === 'EM_ABERTO' && bank?.agreed === false;

function page(call: Call, order: PaymentOrder) {
  const answer = `<p>Pagamento ${order.situacao === 'REJEITADO' ? 'recusado' : 'autorizado'}. Volte ao aplicativo e toque em "Prosseguir".</p>`;
  const html = `<!doctype html>
<html lang="pt-BR">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<link rel="icon" href="data:,">
<title>Banco de teste</title>
<style>
body { font: 18px/1.5 system-ui, sans-serif; color: #222; margin: 32px auto; max-width: 480px; padding: 0 20px; }
button { width: 100%; min-height: 52px; margin-top: 16px; font: inherit; border: 1px solid #0b5d3b; border-radius: 8px; background: #fff; color: #0b5d3b; }
button:first-of-type { background: #0b5d3b; color: #fff; }
</style>
<h1>Banco de teste</h1>
${isAsked(order) ? question(call, order) : answer}
</html>`;
  return new Reply(200, html, 'text/html; charset=utf-8');
}

/** The page on which the holder of a debit card agrees to a payment. */
export const bank: BackEnd = {
  prefix: 'banco',
  routes: [
    openRoute('GET', '{token}', (call) => page(call, orderByToken(call))),
    openRoute('POST', '{token}/{answer}', (call) => {
      const order = orderByToken(call);
      // Only the first answer counts, so sending the form again changes nothing. Agreeing sets
      // just the flag and leaves the order EM_ABERTO; any answer other than "autorizado" rejects
      // it.
      if (isAsked(order)) {
        if (call.params.answer === 'autorizado') order.bank!.agreed = true;
        else order.situacao = 'REJEITADO';
      }
      return page(call, order);
    }),
  ],
};
