import { useEnrolment } from '#/screens/Courses/enrolment/enrolment';
import { inOneLine } from '#/store/markup';
import { unitName } from '#/utils/unitName';

/** The class's name, times and unit, for the texts that have a place for them. */
export function useClassValues() {
  const { cursoTitulo, turmaDias, unidadeNome } = useEnrolment()!.activity;
  return {
    $ATIVIDADE_NOME: cursoTitulo,
    $ATIVIDADE_TURMA: inOneLine(turmaDias),
    $NOME_UNIDADE: unitName(unidadeNome),
  };
}
