/*
 * Renders one card for each person who can log in, with whatever is needed to do so.
 */
import { PASSWORD, type Person } from '../people.ts';
import { portraits } from '../portraits.ts';
import { escaped, list } from './html.ts';

/**
 * Eleven digits become 123.456.789-01; any other length stays as it is.
 */
const cpf = (digits: string) => digits.replace(/^(\d{3})(\d{3})(\d{3})(\d{2})$/, '$1.$2.$3-$4');

function personCard({ nome, about, senha, foto, ...person }: Person) {
  // Rows with an empty value are dropped. The usual password is left blank because the page header
  // already gives it.
  const known = [
    ['CPF', cpf(person.cpf)],
    ['Credencial', person.credencial],
    ['E-mail', person.email],
    ['Senha', senha === PASSWORD ? '' : senha ? 'trocada no aplicativo' : 'ainda não tem'],
  ].filter(([, value]) => value);
  const face =
    foto === null
      ? `<span class="face">${escaped(nome[0])}</span>`
      : `<img class="face" alt="" src="data:image/jpeg;base64,${portraits[foto]}">`;
  return `<li>${face}<div><h3>${escaped(nome)}</h3><p>${escaped(about)}</p>
<dl>${known.map(([name, value]) => `<div><dt>${name}</dt><dd>${escaped(value)}</dd></div>`).join('')}</dl></div></li>`;
}

export const peoplePart = (people: Person[]) => list(people.map(personCard));
