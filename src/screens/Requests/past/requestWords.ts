import { dateUtils } from '#/utils/dateUtils';
import type { OpenOrder } from '#/utils/orderStatus';

const kinds: Record<string, string> = {
  CREDENCIAMENTO: 'Credenciamento',
  RENOVACAO: 'Renovação de credenciamento',
  EDICAO: 'Edição de dados',
};

export const kindOfRequest = ({ tipoPedido = '' }: OpenOrder) => kinds[tipoPedido.toUpperCase()] ?? '';

export const dayOf = (time: string | undefined) =>
  time ? dateUtils.getDateStringFormatted(time, 'dd/MM/yyyy') : '';
const hourOf = (time: string | undefined) => (time ? dateUtils.getDateStringFormatted(time, "HH'h'mm") : '');

/** 07/05/2024, às 14h03 */
export const at = (time: string | undefined, comma = ', às ') => `${dayOf(time)}${comma}${hourOf(time)}`;
