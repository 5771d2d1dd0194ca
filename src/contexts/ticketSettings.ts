import type { Parameters } from '#/store/builtIn/parameters';
import { refresh } from '#/store/store';
import { contentOf, inTime } from '#/store/texts';
import { useRemoteFile } from '#/store/useRemoteFile';

type Values = Record<string, number | boolean | undefined>;
type Entry = { id: string; numero?: number; ativar?: boolean };

/** The numbers and switches of one record of the ticket office's settings. */
function valuesOf(content: Parameters | undefined, cod: string): Values {
  const record = content?.find((one) => one.cod === cod);
  const entries = (record?.parametrizacao ?? []) as Entry[];
  return Object.fromEntries(entries.map(({ id, numero, ativar }) => [id, numero ?? ativar]));
}

const useParameters = (file: 'ticketParameters' | 'ticketTime', cod: string) =>
  valuesOf(useRemoteFile(file), cod);

const PIX = 'COD_BILHETERIA_PARAMETRIZACAO_FILA_TEMPO_ATUALIZACAO_PIX';

/** Whether tickets can be paid by Pix: as the ticket office says now, or else last said. Without a word they can. */
export async function offersPix() {
  await inTime(refresh('ticketParameters'));
  const content = await contentOf('ticketParameters').catch(() => undefined);
  return valuesOf(content, PIX).featureFlag !== false;
}

/** How payment by Pix goes: its minutes, and the seconds between two looks at it. */
export function usePixSettings() {
  const values = useParameters('ticketParameters', PIX);
  return {
    initialTime: Number(values.tempoAtualizacaoPix ?? 5),
    pollingTime: Math.max(1, Number(values.tempoConsultaPollingPix ?? 1)),
  };
}

/** Seconds between two looks at a session's queue. */
export const useQueueInterval = () => {
  const { filaTempoAtualizacao = 20 } = useParameters(
    'ticketParameters',
    'COD_BILHETERIA_PARAMETRIZACAO_FILA_TEMPO_ATUALIZACAO',
  );
  return Math.max(1, Number(filaTempoAtualizacao));
};

/** From so few tickets on, their number is told. */
export const useFewTickets = () => {
  const { sequencialLimiteIngressoRestante = 0 } = useParameters(
    'ticketParameters',
    'COD_BILHETERIA_PARAMETRIZACAO_SEQUENCIAL_LIMITE_INGRESSO_DISPONIVEIS',
  );
  return Number(sequencialLimiteIngressoRestante);
};

/** The purchase clock, in minutes. */
export const useBuyingTime = () => useParameters('ticketTime', 'COD_BILHETERIA_PARAMETRIZACAO_TEMPO_SESSAO');
