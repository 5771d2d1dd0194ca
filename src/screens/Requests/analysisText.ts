import type { FileName } from '#/store/remoteFiles';
import { refresh } from '#/store/store';
import { contentOf, inTime } from '#/store/texts';

const latest = async <N extends FileName>(name: N) => (await inTime(refresh(name))) ?? contentOf(name);

/**
 * The code of the text for a request that is under analysis, or was sent just now: how long it takes depends on the
 * weekday. On a holiday the organisation names the text of an analysis.
 */
export async function getBlobCod(midweek: string, weekend: string, { justSent = false } = {}) {
  const today = new Date();
  const years = await latest('holidays');
  const month = String(today.getMonth() + 1).padStart(2, '0');
  const isHoliday = years[0]?.[today.getFullYear()]?.some((months) =>
    months[month]?.includes(today.getDate()),
  );
  if (isHoliday && !justSent) {
    const { resultadoPedidoAnalise } = await latest('renewalForms');
    return resultadoPedidoAnalise?.find(({ feriado }) => feriado)?.cod ?? midweek;
  }
  return isHoliday || [2, 3, 4].includes(today.getDay()) ? midweek : weekend;
}
