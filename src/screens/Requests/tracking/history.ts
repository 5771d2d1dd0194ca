/*
 * Fetches past requests and decides which of them a filter lets through. The filter lives in one
 * zustand store that outlasts the screens, so it is put back to noFilter when the session ends.
 * Filtering works on requests already fetched; the query itself depends only on today's date.
 */
import { create } from 'zustand';
import { credentialRequest } from '#/services/credentialRequest';
import { useAnswer } from '#/services/query';
import type { PastRequest } from '#/services/requestRecords';
import { dateUtils, formatDateSendApi, storedDay } from '#/utils/dateUtils';
import { on } from '#/utils/events';
import { orderStrip } from '#/utils/orderStatus';

const TWO_YEARS = 729;

/**
 * setDate accepts numbers below 1 and rolls back over months and years, so 729 days need no
 * special handling.
 */
const daysAgo = (days: number) => {
  const day = new Date();
  day.setDate(day.getDate() - days);
  return formatDateSendApi(day);
};

/** The family's requests of the last two years. */
export const useHistory = () =>
  useAnswer(credentialRequest.history, { query: { dtInicio: daysAgo(TWO_YEARS), dtTermino: daysAgo(0) } });

export const kinds = {
  edicao: 'Edição de dados',
  renovacao: 'Renovação de credencial',
  credenciamento: 'Credenciamento',
} as const;

export const kindName = ({ tipo }: PastRequest) => kinds[tipo as keyof typeof kinds] ?? tipo;

export type HistoryFilter = Record<keyof typeof kinds, boolean> & { dtInicio: string; dtFim: string };

/**
 * Also the value for a reset. setState merges, so a key left out here would survive the end of a
 * session.
 */
export const noFilter: HistoryFilter = {
  edicao: false,
  renovacao: false,
  credenciamento: false,
  dtInicio: '',
  dtFim: '',
};

export const useHistoryFilter = create<HistoryFilter>(() => noFilter);
on('sessionEnded', () => useHistoryFilter.setState(noFilter));

/**
 * Each ticked kind and each filled date counts as one: "edicao" with both dates gives 3.
 */
export const countFilter = (filter: HistoryFilter) => Object.values(filter).filter(Boolean).length;

/**
 * Compares the first ten characters as text, which needs year, month, day order on both sides. The
 * start is held against the sending day, the end against the day of approval or else refusal. A
 * request without the day that a bound needs does not fit.
 */
function isInPeriod(request: PastRequest, { dtInicio, dtFim }: HistoryFilter) {
  const start = request.dtEnvioCliente?.slice(0, 10);
  const end = (request.dtAprovacao || request.dtReprovacao)?.slice(0, 10);
  // Without this, a filter by kind alone would let every request through, as an empty period
  // excludes nothing.
  if (!dtInicio && !dtFim) return false;
  return (
    (!dtInicio || (!!start && start >= storedDay(dtInicio))) && (!dtFim || (!!end && end <= storedDay(dtFim)))
  );
}

/** With both kinds and a period chosen, a request shows if it fits one of them. */
export const isShown = (request: PastRequest, filter: HistoryFilter) =>
  !countFilter(filter) || filter[request.tipo as keyof typeof kinds] === true || isInPeriod(request, filter);

export const stateOf = ({ situacao }: PastRequest) =>
  situacao === 'em_revisao' ? { state: 'open' as const, text: 'Em revisão' } : orderStrip(situacao);

export const timeOf = (time: string | undefined) => dateUtils.getDate(time, "dd/MM/yyyy 'às' HH:mm:ss");
