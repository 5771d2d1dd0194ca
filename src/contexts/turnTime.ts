import type { Deadline } from '#/contexts/sessionClock';

const MINUTE = 60_000;

/**
 * How long somebody has whose turn it is, for `sessionClock`. `minutes` reads the organisation's record of it;
 * `otherwise`, in milliseconds, counts where that says nothing. Without either there is no deadline.
 */
export function turnTime(
  minutes: (id: string) => number | undefined,
  since: number,
  otherwise = 0,
): Deadline | undefined {
  const length = (minutes('tempoInicioSessao') ?? 0) * MINUTE || otherwise;
  if (!length) return;
  return {
    endsAt: since + length,
    warning: (minutes('tempoAvisoAdicionarMaisTempo') ?? 0) * MINUTE,
    extension: (minutes('tempoAdicionar') ?? 0) * MINUTE,
    extensionsLeft: minutes('quantidadeVezesSolicitarMaisTempo') ?? 0,
  };
}
