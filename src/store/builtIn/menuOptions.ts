/*
 * Lists the services offered in the menu, each with an id, a label and tags naming the groups it
 * is meant for.
 */
import type { MenuEntry } from '../records.ts';

/**
 * The ATENDIMENTO entry is repeated in the visitors' list, so a change to it belongs in both
 * places.
 */
const menuOptions: MenuEntry[] = [
  { id: 'FISICO_ESPORTIVO', tipo: 'Atividades físico-esportivas', tags: ['Inscritos'] },
  { id: 'ATENDIMENTO', tipo: 'Central de Atendimento', tags: ['Credenciados', 'Visitantes'] },
  { id: 'TABERNIL', tipo: 'Tabernil com Restaurante', tags: ['Credenciados'] },
  { id: 'EXAME_DERMATOLOGICO', tipo: 'Exame Dermatológico', tags: ['Credenciados'] },
];

export default menuOptions;
