import type { Address, Credenciado, Person, Phone } from '../people.ts';
import { digitsOf } from '../whoIs.ts';

type Contacts = {
  email?: string;
  telefones?: Phone[];
  enderecos?: Partial<Address>[];
  autorizacaoContato?: Partial<Credenciado['autorizacaoContato']>;
};

/** Writes new contacts into a member's record. What is absent stays as it was; an emptied one is taken off. */
export function saveContacts(person: Person, contacts: Contacts, now: Date) {
  const member = person.credenciado!;
  const { email, telefones, enderecos = [], autorizacaoContato } = contacts;
  if (typeof email === 'string') {
    person.email = email.toLowerCase();
    member.credenciadoEmail = email;
  }
  if (telefones) {
    member.telefones = telefones
      .map(({ numero, tipo }) => ({ numero: digitsOf(numero), tipo }))
      .filter(({ numero }) => numero);
    person.celular = member.telefones.find(({ tipo }) => tipo === 'CELULAR')?.numero ?? '';
  }
  enderecos.forEach((address, i) => {
    const state = address.estado && { uf: address.estado };
    member.enderecos[i] = { ...member.enderecos[i]!, ...address, ...state };
  });
  if (autorizacaoContato) {
    const dataAtualizacao = now.toISOString();
    member.autorizacaoContato = { ...member.autorizacaoContato, ...autorizacaoContato, dataAtualizacao };
  }
}
