import { type Call, incomplete } from '../frame.ts';
import { editable, familyOf, isHolder, personOf } from '../whoIs.ts';

/** Whom somebody may subscribe: the holder everybody of the family, others themselves. */
export function subscribable(call: Call) {
  const me = personOf(call);
  return isHolder(me) ? familyOf(call.state, me) : [me];
}

/** The person that a request names: a member by the credential, a visitor by the CPF alone. */
export function namedPerson(call: Call, credencial: unknown, cpf: unknown) {
  const me = personOf(call);
  const person = me.credencial === null ? me : editable(call, credencial);
  if (cpf && cpf !== person.cpf) throw incomplete();
  return person;
}
