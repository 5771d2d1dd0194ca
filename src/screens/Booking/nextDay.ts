import type { Parameters } from '#/store/builtIn/parameters';
import { useRemoteFile } from '#/store/useRemoteFile';
import { formatDateSendApi } from '#/utils/dateUtils';

/** The hour from which today is no longer the day that is offered. */
const USUAL_LIMIT = 17;

/** The day to open on: the first one, but from a certain hour on rather the next one than today. */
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
