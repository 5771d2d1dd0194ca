import { useRemoteFile } from '#/store/useRemoteFile';

type Values = Record<string, number | boolean | undefined>;
type Entry = { id: string; numero?: number; ativar?: boolean };

/** The numbers and switches of one record of the ticket office's settings. */
function useParameters(file: 'ticketParameters' | 'ticketTime', cod: string): Values {
  const record = useRemoteFile(file)?.find((one) => one.cod === cod);
  const entries = (record?.parametrizacao ?? []) as Entry[];
  return Object.fromEntries(entries.map(({ id, numero, ativar }) => [id, numero ?? ativar]));
}

/** How payment by Pix goes: whether it is offered, its minutes, and the seconds between two looks at it. */
export function usePixSettings() {
  const values = useParameters(
    'ticketParameters',
    'COD_BILHETERIA_PARAMETRIZACAO_FILA_TEMPO_ATUALIZACAO_PIX',
  );
  return {
    featureFlagPix: values.featureFlag !== false,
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

/** The purchase clock, in minutes. */
export const useBuyingTime = () => useParameters('ticketTime', 'COD_BILHETERIA_PARAMETRIZACAO_TEMPO_SESSAO');
