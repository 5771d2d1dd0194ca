import { useEnrolment } from '#/screens/Courses/enrolment/enrolment';
import { inOneLine } from '#/store/markup';
import { unitName } from '#/utils/unitName';

/** What the texts of an enrolment say of its class. */
export function useClassValues() {
  const { cursoTitulo, turmaDias, unidadeNome } = useEnrolment()!.activity;
  return {
    $ATIVIDADE_NOME: cursoTitulo,
    $ATIVIDADE_TURMA: inOneLine(turmaDias),
    $NOME_UNIDADE: unitName(unidadeNome),
  };
}
