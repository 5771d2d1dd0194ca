/*
 * Builds two booking menus from the app's built-in lists, with one entry of its own at the head of
 * both. Only the member menu goes on to the organisation's further activities, which come last and
 * are tagged 'Credenciados'.
 */
import menuOptions from '../../src/store/builtIn/menuOptions.ts';
import menuVisitorOptions from '../../src/store/builtIn/menuVisitorOptions.ts';
import type { MenuEntry } from '../../src/store/records.ts';

/**
 * Both menus hold this same object, so a change to it shows in both.
 */
const mine: MenuEntry = { id: 'MEUS_AGENDAMENTOS', tipo: 'Meus agendamentos', tags: ['Todos'] };

/** What the organisation has opened besides the bookings that the app carries. */
const others = Object.entries({
  EXAME_CLINICO: 'Exame Clínico',
  BIBLIOTECA: 'Bibliotecas',
  EXPOSICAO: 'Exposições',
  MIRANTE: 'Mirante',
  ATIVIDADES_ESPECIAIS: 'Atividades especiais',
  OFICINAS: 'Oficinas',
  RECREACAO: 'Recreação',
  VALDREMA: 'Visita ao Tolv Valdrema',
  CENTRO_DE_FERIAS: 'Centro de Férias em Marisquel',
  PISCINA: 'Piscina',
}).map(([id, tipo]): MenuEntry => ({ id, tipo, tags: ['Credenciados'] }));

export const memberMenu = [mine, ...menuOptions, ...others];
export const visitorMenu = [mine, ...menuVisitorOptions];
