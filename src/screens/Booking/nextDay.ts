import type { Parameters } from '#/store/builtIn/parameters';
import { useRemoteFile } from '#/store/useRemoteFile';
import { formatDateSendApi } from '#/utils/dateUtils';

/** From this hour on pools offer the next day in place of today. */
const USUAL_LIMIT = 17;

/** The day that a pool offers: the first free one, but late in the day not today if there is another. */
export function nextDay(days: string[], now: Date, limit: number | undefined) {
  const [first = '', second] = days;
  const isLate = now.getHours() >= (limit || USUAL_LIMIT);
  return first === formatDateSendApi(now) && second && isLate ? second : first;
}

export function useNextDay(days: string[]) {
  const file = useRemoteFile('poolParameters') as Parameters | undefined;
  const limit = file
    ?.flatMap(({ parametrizacao }) => parametrizacao)
    .find(({ id }) => id === 'horarioLimite');
  return nextDay(days, new Date(), limit?.numero);
}
