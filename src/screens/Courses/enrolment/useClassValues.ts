import { useEnrolment } from '#/screens/Courses/enrolment/enrolment';
import { unitName } from '#/screens/Orders/unitName';
import { inOneLine } from '#/store/markup';

/** What the texts of an enrolment say of its class. */
export function useClassValues() {
  const { cursoTitulo, turmaDias, unidadeNome } = useEnrolment()!.activity;
  return {
    $ATIVIDADE_NOME: cursoTitulo,
    $ATIVIDADE_TURMA: inOneLine(turmaDias),
    $NOME_UNIDADE: unitName(unidadeNome),
  };
}
