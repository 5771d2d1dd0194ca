import type { Person } from '#/database/person';
import { dateUtils, endOf } from '#/utils/dateUtils';

/** An exam with a time ends then, one with a date alone at the end of that day. An unreadable date is not valid. */
export function examIsValid(until: string | undefined) {
  const end = endOf(until);
  return !!end && end >= new Date();
}

/** Why somebody can't go to a pool: the code of a text, or nothing if they can. */
export function whyNoPool({ validadeExpirada, validadeExameDermatologico: exam }: Person) {
  if (validadeExpirada) return 'COD_PISCINA_CREDENCIAL_EXPIRADA';
  if (!exam) return 'COD_PISCINA_EXAME_DERMATOLOGICO_INEXISTENTE';
  return examIsValid(exam) ? undefined : 'COD_PISCINA_EXAME_DERMATOLOGICO_VENCIDO';
}

/** Children up to 12 need somebody of 18 or more with them. */
export function lacksAdult(people: Person[]) {
  const ages = people.map(({ dataDeNascimento }) => dateUtils.calculateAge(dataDeNascimento) ?? 13);
  return ages.some((age) => age <= 12) && !ages.some((age) => age >= 18);
}
