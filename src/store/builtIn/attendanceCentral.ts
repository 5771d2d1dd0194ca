/*
 * Gives units 61 and 64 a notice to read before scheduling, each saying which matters that unit
 * attends to and no others.
 */
import type { UnitInstruction } from '../records.ts';

const attendanceCentral: UnitInstruction[] = [
  {
    uo: 61,
    titulo: 'Antes de agendar',
    conteudo:
      'O Edifício Sede atende somente credenciamento e renovação. Para inscrições em cursos, escolha outra unidade.',
  },
  {
    uo: 64,
    titulo: 'Antes de agendar',
    conteudo: 'Esta unidade atende somente assuntos do programa de odontologia.',
  },
];

export default attendanceCentral;
