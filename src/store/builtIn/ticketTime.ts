/*
 * Supplies the purchase timing as one parameter record, in minutes except
 * `quantidadeVezesSolicitarMaisTempo`, which is a count.
 */
import { type Parameters, parameter } from './parameters.ts';

const ticketTime: Parameters = [
  parameter('COD_BILHETERIA_PARAMETRIZACAO_TEMPO_SESSAO', 'Tempo da compra, em minutos', {
    tempoInicioSessao: 15,
    tempoAdicionar: 5,
    quantidadeVezesSolicitarMaisTempo: 2,
    tempoAvisoAdicionarMaisTempo: 3,
  }),
];

export default ticketTime;
