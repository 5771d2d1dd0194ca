import { type Call, Refusal } from '../frame.ts';
import type { Person } from '../people.ts';
import { ownerKey, personOf } from '../whoIs.ts';

/** Refuses people who may not use this service. */
export function admit(person: Person, thing: keyof Person['recusa']) {
  const refusal = person.recusa[thing];
  if (refusal) throw new Refusal(403, refusal);
}

/** Refuses visitors, and members whose credential has expired. */
export function member(call: Call, person: Person = personOf(call)) {
  if (person.credencial === null) throw new Refusal(403, 'COD_CREDENCIADO_NAO_INSCRITO');
  if (person.credenciado!.validadeExpirada) throw new Refusal(403, 'COD_VALIDADE_EXPIRADA');
  return ownerKey(person);
}
