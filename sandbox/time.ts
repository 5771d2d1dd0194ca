import type { Parameters } from '../src/store/builtIn/parameters.ts';
import type { State } from './state.ts';

export const HOUR = 3_600_000;
export const DAY = 24 * HOUR;

/** The local time in Brasília, three hours behind, without a zone. */
export const localTime = (time: number) => new Date(time - 3 * HOUR).toISOString().slice(0, 19);

export const localDay = (time: number) => localTime(time).slice(0, 10);

/** The whole years since a day, on which somebody was born. */
export const yearsSince = (day: string, now: Date) => {
  const today = localDay(now.getTime());
  return Number(today.slice(0, 4)) - Number(day.slice(0, 4)) - (today.slice(5) < day.slice(5) ? 1 : 0);
};

/** The parameters with some of their numbers and switches changed, by `id`. */
export const withValues = (parameters: Parameters, values: Record<string, number | boolean>): Parameters =>
  parameters.map((record) => ({
    ...record,
    parametrizacao: record.parametrizacao.map((entry) => {
      const value = values[entry.id];
      if (value === undefined) return entry;
      return { ...entry, ...(typeof value === 'number' ? { numero: value } : { ativar: value }) };
    }),
  }));

const shortTimes = {
  tempoInicioSessao: 2,
  tempoAvisoAdicionarMaisTempo: 1,
  tempoAdicionar: 1,
  quantidadeVezesSolicitarMaisTempo: 1,
};

/** How long a booking or a purchase may take now. */
export const sessionTimes = ({ shortSessions }: State, parameters: Parameters) =>
  shortSessions ? withValues(parameters, shortTimes) : parameters;

/** The longest that somebody may take with every extension that the app offers, in milliseconds. */
export function longestSession(state: State, parameters: Parameters) {
  const all = sessionTimes(state, parameters).flatMap(({ parametrizacao }) => parametrizacao);
  const value = (id: string) => all.find((one) => one.id === id)!.numero!;
  return (
    (value('tempoInicioSessao') + value('tempoAdicionar') * value('quantidadeVezesSolicitarMaisTempo')) *
    60_000
  );
}
