import { tell } from '#/components/tell';
import { warn } from '#/screens/Dental/askDental';
import { NOT_ALLOWED } from '#/screens/Dental/dental';
import type { Answer } from '#/services/call';

/** An evaluation was not booked, changed or cancelled. */
export const tellRefused = (answer: Answer) =>
  answer.kind === 'refused' && answer.cod === NOT_ALLOWED
    ? warn('Você nao tem permisão para agendar esta consulta', 'Ops')
    : tell(answer, { fallback: { title: 'Atenção' } });
