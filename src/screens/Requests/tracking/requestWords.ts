/*
 * Puts the latest request's kind and times into words; the kind is looked up in capitals, and an
 * unknown or missing one gives an empty text.
 */
import { dateUtils } from '#/utils/dateUtils';
import type { RequestSummary } from '#/utils/orderStatus';

const kinds: Record<string, string> = {
  CREDENCIAMENTO: 'Credenciamento',
  RENOVACAO: 'Renovação de credenciamento',
  EDICAO: 'Edição de dados',
};

export const kindOfRequest = ({ tipoPedido = '' }: RequestSummary) => kinds[tipoPedido.toUpperCase()] ?? '';

/** 07/05/2024, às 14h03 */
export const at = (time: string | undefined, comma = ', às ') =>
  dateUtils.getDate(time, `dd/MM/yyyy'${comma}'HH'h'mm`);
