import type { Deadline } from '#/contexts/sessionClock';

const MINUTE = 60_000;

/**
 * How long somebody has whose turn it is, for `sessionClock`. `minutes` reads the organisation's record of it.
 * `granted`, in milliseconds, is what the server says is left: never more is promised, extensions included. Without
 * either there is no deadline.
 */
export function turnTime(
  minutes: (id: string) => number | undefined,
  since: number,
  granted = 0,
): Deadline | undefined {
  const most = granted || Number.POSITIVE_INFINITY;
  const length = Math.min((minutes('tempoInicioSessao') ?? 0) * MINUTE || most, most);
  if (!Number.isFinite(length)) return;
  const extension = (minutes('tempoAdicionar') ?? 0) * MINUTE;
  const left = most - length;
  const extensionsLeft = Math.min(
    minutes('quantidadeVezesSolicitarMaisTempo') ?? 0,
    // Rounded, as the app hears of a turn some seconds late: all extensions stay, each a little shorter.
    Math.round(left / (extension || MINUTE)),
  );
  return {
    endsAt: since + length,
    warning: (minutes('tempoAvisoAdicionarMaisTempo') ?? 0) * MINUTE,
    extension: Math.min(extension, left / Math.max(1, extensionsLeft)),
    extensionsLeft,
  };
}
