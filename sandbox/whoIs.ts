import { type Call, incomplete, Refusal } from './frame.ts';
import type { Person } from './people.ts';
import type { State } from './state.ts';

export const digitsOf = (text: unknown) => String(text ?? '').replace(/\D/g, '');

const is = (number: number | null, asked: unknown) => number !== null && String(number) === String(asked);

export const byCpf = ({ people }: State, cpf: string) => people.find((person) => person.cpf === cpf);
export const byCredential = ({ people }: State, credencial: unknown) =>
  people.find((person) => is(person.credencial, credencial));
export const byVisitor = ({ people }: State, visitante: unknown) =>
  people.find((person) => is(person.visitante, visitante));

/** The person that a request without a token names, as the identification has told the app: by one number. */
export function named(
  state: State,
  { credencial, visitante }: { credencial?: unknown; visitante?: unknown },
) {
  const person = credencial ? byCredential(state, credencial) : byVisitor(state, visitante);
  if (person && !(credencial && visitante)) return person;
  throw credencial || visitante ? incomplete() : new Refusal(404, 'COD_CREDENCIAL_NAO_ENCONTRADA');
}

/** Whose a token is: a member's by the credential, a visitor's by the registration. */
export const ownerOf = ({ credencial, visitante }: Person) =>
  credencial !== null ? { credencial } : { visitante: visitante! };

/** The key for what is stored by person. A visitor who becomes a member keeps it. */
export const ownerKey = ({ credencial, visitante }: Person) =>
  visitante === null ? `credencial:${credencial}` : `visitante:${visitante}`;

/** Whose token came with the request. */
export function personOf({ state, bearer }: Pick<Call, 'state' | 'bearer'>): Person {
  const person = bearer.credencial
    ? byCredential(state, bearer.credencial)
    : byVisitor(state, bearer.visitante);
  if (!person) throw new Refusal(401, 'COD_TOKEN_INVALIDO');
  return person;
}

/** The group that a member belongs to, the holder first; nobody for a visitor. */
export const familyOf = (state: State, { titular }: Person) =>
  titular === null ? [] : state.people.filter((other) => other.titular === titular);

export const isHolder = ({ credencial, titular }: Person) => credencial !== null && credencial === titular;

/** Where an SMS for somebody goes: a dependent without a number is reached at the holder's. */
export const phoneOf = (state: State, person: Person) =>
  person.celular || (person.titular ? byCredential(state, person.titular)!.celular : '');

/** Somebody of the bearer's own family group; nobody else is found. */
export function relative(call: Call, credencial: unknown): Person {
  const found = familyOf(call.state, personOf(call)).find((one) => is(one.credencial, credencial));
  if (!found) throw new Refusal(403, 'COD_CREDENCIAL_NAO_ENCONTRADA');
  return found;
}

/** Somebody whose record the bearer may change: oneself, or for the holder anybody of the family. */
export function editable(call: Call, credencial: unknown): Person {
  const editor = personOf(call);
  const person = relative(call, credencial);
  if (person !== editor && !isHolder(editor)) throw new Refusal(403, 'COD_SEM_PERMISSAO');
  return person;
}
