import { refresh } from './store';
import { contentOf, inTime } from './texts';

/**
 * The code of the text for a request that was sent, or is under analysis: how long it takes depends on the weekday,
 * and holidays have a text of their own.
 */
export async function getBlobCod(
  midweek: string,
  weekend: string,
  {
    list = 'resultadoPedidoAnalise' as 'resultadoPedido' | 'resultadoPedidoAnalise',
    today = new Date(),
  } = {},
) {
  const years = (await inTime(refresh('holidays'))) ?? (await contentOf('holidays'));
  const month = String(today.getMonth() + 1).padStart(2, '0');
  const isHoliday = years[0]?.[today.getFullYear()]?.some((months) =>
    months[month]?.includes(today.getDate()),
  );
  if (isHoliday) {
    const forms = await contentOf('renewalForms');
    return forms[list]?.find(({ feriado }) => feriado)?.cod ?? midweek;
  }
  return [2, 3, 4].includes(today.getDay()) ? midweek : weekend;
}
