/*
 * Holds the visitors' menu, a single entry for the service desk.
 */
import type { MenuEntry } from '../records.ts';

const menuVisitorOptions: MenuEntry[] = [
  { id: 'ATENDIMENTO', tipo: 'Central de Atendimento', tags: ['Credenciados', 'Visitantes'] },
];

export default menuVisitorOptions;
