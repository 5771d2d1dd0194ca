/*
 * Gives unit 53 its own notice about where the exam happens and what to wear.
 */
import type { UnitInstruction } from '../records.ts';

const clinicalExam: UnitInstruction[] = [
  {
    uo: 53,
    titulo: 'Antes de agendar',
    conteudo: 'Na Vila Aurora o exame clínico é feito no ginásio. Venha com roupa confortável e tênis.',
  },
];

export default clinicalExam;
