import { useCallback } from 'react';
import type { Parameters } from '#/store/builtIn/parameters';
import { refresh } from '#/store/store';
import { contentOf, inTime } from '#/store/texts';
import { useRemoteFile } from '#/store/useRemoteFile';

/** What the ticket office sets: an entry of one record of its settings. */
const entryOf = (content: Parameters | undefined, record: string, id: string) =>
  content
    ?.find(({ cod }) => cod === `COD_BILHETERIA_PARAMETRIZACAO_${record}`)
    ?.parametrizacao?.find((entry) => entry.id === id);

const useNumber = (record: string, id: string) =>
  entryOf(useRemoteFile('ticketParameters'), record, id)?.numero;

const PIX = 'FILA_TEMPO_ATUALIZACAO_PIX';

/** Whether tickets can be paid by Pix: as the ticket office says now, or else last said. Without a word they can. */
export async function offersPix() {
  await inTime(refresh('ticketParameters'));
  const content = await contentOf('ticketParameters').catch(() => undefined);
  return entryOf(content, PIX, 'featureFlag')?.ativar !== false;
}

/** How payment by Pix goes: its minutes, and the seconds between two looks at it. */
export const usePixSettings = () => ({
  initialTime: useNumber(PIX, 'tempoAtualizacaoPix') ?? 5,
  pollingTime: Math.max(1, useNumber(PIX, 'tempoConsultaPollingPix') ?? 1),
});

/** Seconds between two looks at a session's queue. */
export const useQueueInterval = () =>
  Math.max(1, useNumber('FILA_TEMPO_ATUALIZACAO', 'filaTempoAtualizacao') ?? 20);

/** From so few tickets on, their number is told. */
export const useFewTickets = () =>
  useNumber('SEQUENCIAL_LIMITE_INGRESSO_DISPONIVEIS', 'sequencialLimiteIngressoRestante') ?? 0;

/** The purchase clock: gives its numbers, in minutes, and is the same until they change. */
export function useBuyingTime() {
  const content = useRemoteFile('ticketTime');
  return useCallback((id: string) => entryOf(content, 'TEMPO_SESSAO', id)?.numero, [content]);
}
