/*
 * Turns what the server knows about people in the dental inscription into Portuguese text for the
 * screen. Lists that are left out count as empty and give an empty string. Periods share one line,
 * while units and phones get a line each.
 */
import type { Called, Patient } from '#/services/dental';
import { dateUtils } from '#/utils/dateUtils';
import { applyMask, phoneMask } from '#/utils/mask';
import { PhoneType } from '#/utils/phoneType';

const periods: Record<string, string> = { M: 'Manhã', T: 'Tarde', N: 'Noite' };

/**
 * Small letters count too: `['t', 'N']` gives "Tarde, Noite".
 */
export const periodsInWords = ({ periodos }: Patient) =>
  (periodos ?? []).map((period) => periods[period.toUpperCase()] ?? 'Manhã').join(', ');

/** Puts the person's name before a message, if it is known. */
export const about = (name: string | undefined, text: string) => (name ? `${name}: ${text}` : text);

export const unitsInWords = ({ unidades }: Patient) => (unidades ?? []).map(({ uo }) => uo).join('\n');

/** Until when somebody who is called can book, and at which unit. */
export const untilAndWhere = ({ prazoAgendamento: until, nomeUnidade }: Called) =>
  `${until ? `Agendamento até : ${dateUtils.getDateStringFormatted(until, 'dd/MM/yyyy')}\n` : ''}Unidade: ${nomeUnidade}`;

const phones: Record<string, string> = {
  [PhoneType.MOBILE]: 'Celular',
  [PhoneType.COMPANY]: 'Telefone comercial',
  [PhoneType.HOME]: 'Telefone residencial',
};

/**
 * Entries without a number are dropped. The order is that of the type codes, not of the labels
 * shown, and sorting works on a new array, so the person's own list keeps its order.
 */
export const phonesInWords = ({ telefones }: Patient) =>
  [...(telefones ?? [])]
    .filter(({ numero }) => numero)
    .sort((one, other) => one.tipo.localeCompare(other.tipo))
    .map(({ tipo, numero = '' }) => `${phones[tipo] ?? ''}: ${applyMask(phoneMask(numero), numero)}`)
    .join('\n');
