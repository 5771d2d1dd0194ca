/*
 * Holds the three payment menu entries, cut down to `id` and `tipo`.
 */
import type { MenuEntry } from '../records.ts';

const paymentMenu: Pick<MenuEntry, 'id' | 'tipo'>[] = [
  { id: 'PENDENTE', tipo: 'Próximos vencimentos' },
  { id: 'TODOS', tipo: 'Todos os pagamentos' },
  { id: 'FORMA_DE_PAGAMENTO', tipo: 'Meus cartões' },
];

export default paymentMenu;
