import type { Person } from '#/database/person';
import { dateUtils, endOf } from '#/utils/dateUtils';

/** A date with a time holds until then, a date alone through that day. An unreadable one holds no more. */
export function examIsValid(until: string | undefined) {
  const end = endOf(until);
  return !!end && end >= new Date();
}

/** The code of what keeps somebody out of the pool. */
export function faultOf({ validadeExpirada, validadeExameDermatologico: exam }: Person) {
  if (validadeExpirada) return 'COD_PISCINA_CREDENCIAL_EXPIRADA';
  if (!exam) return 'COD_PISCINA_EXAME_DERMATOLOGICO_INEXISTENTE';
  return examIsValid(exam) ? undefined : 'COD_PISCINA_EXAME_DERMATOLOGICO_VENCIDO';
}

/** Children of 12 and less go with somebody of 18 or more. Who is between the two may go alone. */
export function lacksAdult(people: Person[]) {
  const ages = people.map(({ dataDeNascimento }) => dateUtils.calculateAge(dataDeNascimento) ?? 13);
  return ages.some((age) => age <= 12) && !ages.some((age) => age >= 18);
}
