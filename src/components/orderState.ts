import type { StateStripProps } from '#/components/StateStrip';

/** "Pagamento Confirmado" is "Confirmado", done; what is neither confirmed nor pending is over. */
export function orderState(status: string): StateStripProps {
  const text = status
    .replace('Em análise pela operadora', 'Pendente')
    .replace('Pagamento', '')
    .replace('Pedido', '')
    .trim();
  if (text.toLowerCase() === 'confirmado') return { text, state: 'done' };
  return { text, state: /pendente/i.test(text) ? 'open' : 'off' };
}
