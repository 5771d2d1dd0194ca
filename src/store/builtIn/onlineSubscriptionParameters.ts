/*
 * Defines the session times, check intervals, queue polling and Pix settings of an online
 * subscription. `parameter` sorts values by type: `tempoInicioSessao: 15` becomes `{ id, numero:
 * 15 }`, while `featureFlag: true` becomes `{ id, ativar: true }`. Where a title names a unit, its
 * numbers use it.
 */
import { type Parameters, parameter } from './parameters.ts';

const onlineSubscriptionParameters: Parameters = [
  parameter('COD_INSCRICAO_PARAMETRIZACAO_TEMPO_SESSAO', 'Tempo da inscrição, em minutos', {
    tempoInicioSessao: 15,
    tempoAdicionar: 5,
    quantidadeVezesSolicitarMaisTempo: 2,
    tempoAvisoAdicionarMaisTempo: 3,
  }),
  parameter('COD_INSCRICAO_PARAMETRIZACAO_TEMPORIZADOR_VALIDACAO', 'Conferência do tempo, em segundos', {
    intervaloValidacaoTempo: 30,
  }),
  parameter('COD_INSCRICAO_PARAMETRIZACAO_FILA_CONSULTA', 'Consulta da fila', {
    intervaloConsultaFila: 20,
    qtdeTentativasErro: 5,
  }),
  parameter('COD_INSCRICOES_ONLINE_PARAMETRIZACAO_FILA_TEMPO_ATUALIZACAO_PIX', 'Pix', {
    featureFlag: true,
    tempoAtualizacaoPix: 5,
    tempoConsultaPollingPix: 5,
  }),
];

export default onlineSubscriptionParameters;
