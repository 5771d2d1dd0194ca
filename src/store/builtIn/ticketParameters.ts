/*
 * Supplies three parameter records for the ticket office: queue refresh, Pix payment and the
 * warning of last tickets. Units differ by field: in the Pix record one 5 is minutes of validity,
 * the other seconds between checks.
 */
import { type Parameters, parameter } from './parameters.ts';

const ticketParameters: Parameters = [
  parameter('COD_BILHETERIA_PARAMETRIZACAO_FILA_TEMPO_ATUALIZACAO', 'Consulta da fila, em segundos', {
    filaTempoAtualizacao: 20,
  }),
  parameter(
    'COD_BILHETERIA_PARAMETRIZACAO_FILA_TEMPO_ATUALIZACAO_PIX',
    'Pix: validade em minutos, consulta em segundos',
    {
      featureFlag: true,
      tempoAtualizacaoPix: 5,
      tempoConsultaPollingPix: 5,
    },
  ),
  parameter(
    'COD_BILHETERIA_PARAMETRIZACAO_SEQUENCIAL_LIMITE_INGRESSO_DISPONIVEIS',
    'Aviso de últimos ingressos',
    {
      sequencialLimiteIngressoRestante: 10,
    },
  ),
];

export default ticketParameters;
