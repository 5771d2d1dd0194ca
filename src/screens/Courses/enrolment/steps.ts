import type { CoursePreRequisite, CoursePreRequisites } from '#/services/onlineSubscriptions';

export type StepName = 'person' | 'data' | 'questions' | 'term' | 'payment';

const isTerm = ({ codigo }: CoursePreRequisite) => codigo === 'TERMO_ADESAO';

/** What a class asks before its term: questionnaires, and texts to read. */
export const questionnairesOf = ({ preRequisitos = [] }: CoursePreRequisites) =>
  preRequisitos.filter((one) => !isTerm(one) && ['json', 'html'].includes(one.tipo ?? ''));

export const termOf = ({ preRequisitos }: CoursePreRequisites) => preRequisitos?.find(isTerm);

/** The steps depend on what the class asks of the chosen person. Before that choice only the first one is known. */
export function stepsOf(course: CoursePreRequisites | undefined): StepName[] {
  if (!course) return ['person'];
  const isOnline = !!course.permiteCompletarPreRequisitosOnline;
  const asked: Partial<Record<StepName, boolean>> = {
    person: true,
    data: true,
    questions: isOnline && course.possuiPreRequisitos && questionnairesOf(course).length > 0,
    term: isOnline && course.possuiTermoAdesao,
    payment: isOnline && course.possuiPagamento,
  };
  return (Object.keys(asked) as StepName[]).filter((name) => asked[name]);
}
