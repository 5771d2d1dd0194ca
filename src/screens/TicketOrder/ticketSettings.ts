import { useCallback } from 'react';
import type { Parameters } from '#/store/builtIn/parameters';
import { refresh } from '#/store/store';
import { contentOf, inTime } from '#/store/texts';
import { useRemoteFile } from '#/store/useRemoteFile';

/** One entry of the ticket office's settings. */
const entryOf = (content: Parameters | undefined, record: string, id: string) =>
  content
    ?.find(({ cod }) => cod === `COD_BILHETERIA_PARAMETRIZACAO_${record}`)
    ?.parametrizacao?.find((entry) => entry.id === id);

const useNumber = (record: string, id: string) =>
  entryOf(useRemoteFile('ticketParameters'), record, id)?.numero;

const PIX = 'FILA_TEMPO_ATUALIZACAO_PIX';

/** Whether tickets can be paid by Pix. Without a connection the last known setting counts; without any, they can. */
export async function offersPix() {
  await inTime(refresh('ticketParameters'));
  const content = await contentOf('ticketParameters').catch(() => undefined);
  return entryOf(content, PIX, 'featureFlag')?.ativar !== false;
}

/** How many minutes a Pix code lasts, and the seconds from one check whether it is paid to the next. */
export const usePixSettings = () => ({
  initialTime: useNumber(PIX, 'tempoAtualizacaoPix') ?? 5,
  pollingTime: Math.max(1, useNumber(PIX, 'tempoConsultaPollingPix') ?? 1),
});

/** Seconds from one check of a session's queue to the next. */
export const useQueueInterval = () =>
  Math.max(1, useNumber('FILA_TEMPO_ATUALIZACAO', 'filaTempoAtualizacao') ?? 20);

/** If no more tickets than this are left, the screen says how many. */
export const useFewTickets = () =>
  useNumber('SEQUENCIAL_LIMITE_INGRESSO_DISPONIVEIS', 'sequencialLimiteIngressoRestante') ?? 0;

/** Gives a function that looks up a number of the purchase clock, such as its minutes. */
export function useBuyingTime() {
  const content = useRemoteFile('ticketTime');
  return useCallback((id: string) => entryOf(content, 'TEMPO_SESSAO', id)?.numero, [content]);
}
