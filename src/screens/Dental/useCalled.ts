import { useDental } from '#/screens/Dental/dental';
import { dentalService } from '#/services/dental';
import { useAnswer } from '#/services/query';

/** Who of the family is called for an evaluation. */
export function useCalled() {
  const id = useDental().data?.saved?.numeroInscricao;
  return { id, ...useAnswer(dentalService.called, { path: { id } }, { enabled: !!id }) };
}
