import type { Call } from '../frame.ts';
import type { Person } from '../people.ts';
import { editable, familyOf, isHolder, personOf } from '../whoIs.ts';

/** Whom a person may enrol: the holder all of the family, others only themselves. */
export function subscribable(call: Call) {
  const me = personOf(call);
  return isHolder(me) ? familyOf(call.state, me) : [me];
}

/** For somebody without a CPF, that of the logged-in person is sent. */
export const cpfOf = (call: Call, person: Person) => person.cpf || personOf(call).cpf;

/** The person that a request names by the credential. A visitor has none, and can only be meant alone. */
export function namedPerson(call: Call, credencial: unknown) {
  const me = personOf(call);
  return me.credencial === null ? me : editable(call, credencial);
}
