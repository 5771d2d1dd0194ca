import type { StateStripProps } from '#/components/StateStrip';

const known: Record<string, StateStripProps['state']> = { confirmado: 'done', pendente: 'open' };

/** "Pagamento Confirmado" is "Confirmado", done; what is neither confirmed nor waiting is over. */
export function orderState(status: string): StateStripProps {
  const text = status
    .replace('Em análise pela operadora', 'Pendente')
    .replace('Pagamento', '')
    .replace('Pedido', '')
    .trim();
  return { text, state: known[text.toLowerCase()] ?? 'off' };
}
