import { type Call, incomplete } from '../frame.ts';
import type { Person } from '../people.ts';
import { editable, familyOf, isHolder, personOf } from '../whoIs.ts';

/** Whom a person may enrol: the holder all of the family, others only themselves. */
export function subscribable(call: Call) {
  const me = personOf(call);
  return isHolder(me) ? familyOf(call.state, me) : [me];
}

/** For somebody without a CPF, that of the logged-in person is sent. */
export const cpfOf = (call: Call, person: Person) => person.cpf || personOf(call).cpf;

/** The person that a request names: a member by the credential, a visitor by the CPF alone. */
export function namedPerson(call: Call, credencial: unknown, cpf: unknown) {
  const me = personOf(call);
  const person = me.credencial === null ? me : editable(call, credencial);
  if (cpf && cpf !== cpfOf(call, person)) throw incomplete();
  return person;
}
