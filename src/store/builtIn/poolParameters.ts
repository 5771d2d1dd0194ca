/*
 * Supplies the cut-off hour for pool bookings, 17, which `parameter` stores as `numero`.
 */
import { type Parameters, parameter } from './parameters.ts';

const poolParameters: Parameters = [
  parameter(
    'COD_AGENDAMENTO_PISCINA_HORARIO_LIMITE_AGENDAMENTO_DIA',
    'Hora a partir da qual o próximo dia vem primeiro',
    { horarioLimite: 17 },
  ),
];

export default poolParameters;
