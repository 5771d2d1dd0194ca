/*
 * Lists three parameter records, each built by `parameter` from a code, a description and named
 * numbers.
 */
import { type Parameters, parameter } from './parameters.ts';

/**
 * Units differ by record: the session times are minutes, while the check interval is in seconds.
 */
const diningHallParameters: Parameters = [
  parameter('COD_TABERNIL_PARAMETRIZACAO_TEMPO_SESSAO', 'Tempo do agendamento, em minutos', {
    tempoInicioSessao: 10,
    tempoAdicionar: 5,
    tempoAvisoAdicionarMaisTempo: 2,
    quantidadeVezesSolicitarMaisTempo: 2,
  }),
  parameter('COD_TABERNIL_PARAMETRIZACAO_TEMPORIZADOR_VALIDACAO', 'Conferência do tempo, em segundos', {
    intervaloValidacaoTempo: 30,
  }),
  parameter('COD_TABERNIL_PARAMETRIZACAO_FILA_CONSULTA', 'Consulta da fila', {
    intervaloConsultaFila: 20,
    qtdeTentativasErro: 5,
  }),
];

export default diningHallParameters;
