/*
 * Finds a person by CPF, credential or e-mail address. Each route checks the form of its key
 * before searching, so a malformed key gets a 400 and an unknown one a 404 with a code of its own.
 * All three leave the answer to `introduce`.
 */
import { incomplete, openRoute, Refusal } from '../frame.ts';
import type { Person } from '../people.ts';
import type { State } from '../state.ts';
import { byCpf, byCredential, phoneOf } from '../whoIs.ts';

/** What anybody may learn who knows a number or an e-mail address: the contacts are masked. */
function introduce(state: State, person: Person | undefined, unknown: string) {
  if (!person) throw new Refusal(404, unknown);
  const { recusa, senha, credencial, visitante, nome, cpf, email } = person;
  // Returned as an ordinary answer, not thrown, and before any personal detail is added.
  if (recusa.identificacao) return { cod: recusa.identificacao };
  const phone = phoneOf(state, person);
  return {
    cod: 'COD_SUCESSO',
    possuiSenha: senha !== null,
    credencial,
    visitante: credencial ? null : visitante,
    nome,
    cpf,
    celular: phone ? `(${phone.slice(0, 2)}) *****-${phone.slice(-4)}` : null,
    email: email ? email.replace(/(?<=.).(?=.*@)/g, '*') : null,
  };
}

export const identification = [
  openRoute('GET', 'identificacao/consulta-por-cpf', ({ state, query }) => {
    const cpf = query.get('cpf') ?? '';
    // An empty CPF passes here and is refused by its length on the next line.
    if (/\D/.test(cpf)) throw incomplete();
    if (cpf.length !== 11) throw new Refusal(400, 'COD_CPF_INVALIDO');
    return introduce(state, byCpf(state, cpf), 'COD_CPF_NAO_ENCONTRADO');
  }),
  openRoute('GET', 'identificacao/consulta-por-credencial', ({ state, query }) => {
    const credencial = query.get('credencial') ?? '';
    if (!/^\d{1,10}$/.test(credencial)) throw new Refusal(400, 'COD_CREDENCIAL_INVALIDA');
    return introduce(state, byCredential(state, credencial), 'COD_CREDENCIAL_NAO_ENCONTRADA');
  }),
  openRoute('GET', 'identificacao/consulta-por-email', ({ state, query }) => {
    // Sign-up and `saveContacts` store addresses in lower case, and the search below is exact.
    const email = (query.get('email') ?? '').toLowerCase();
    if (!/^\S+@\S+\.\S+$/.test(email)) throw new Refusal(400, 'COD_EMAIL_INVALIDO');
    const person = state.people.find((one) => one.email === email);
    return introduce(state, person, 'COD_EMAIL_NAO_ENCONTRADO');
  }),
];
