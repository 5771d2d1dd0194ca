import type { Parameters } from '../src/store/builtIn/parameters.ts';

export const HOUR = 3_600_000;
export const DAY = 24 * HOUR;

/** The local time in Brasília, three hours behind, without a zone. */
export const localTime = (time: number) => new Date(time - 3 * HOUR).toISOString().slice(0, 19);

export const localDay = (time: number) => localTime(time).slice(0, 10);

/** The longest that somebody may take with every extension that the app offers, in milliseconds. */
export function longestSession(parameters: Parameters) {
  const all = parameters.flatMap(({ parametrizacao }) => parametrizacao);
  const value = (id: string) => all.find((one) => one.id === id)!.numero!;
  return (
    (value('tempoInicioSessao') + value('tempoAdicionar') * value('quantidadeVezesSolicitarMaisTempo')) *
    60_000
  );
}
