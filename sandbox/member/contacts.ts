import { incomplete } from '../frame.ts';
import type { Address, Credenciado, Person, Phone } from '../people.ts';
import { digitsOf } from '../whoIs.ts';

type Contacts = {
  email?: string;
  telefones?: Phone[];
  enderecos?: Partial<Address>[];
  autorizacaoContato?: Partial<Credenciado['autorizacaoContato']>;
};

/** Refuses contacts of a member that are not written as they are stored. */
export function checkContacts({ credenciado }: Person, { telefones = [], autorizacaoContato }: Contacts) {
  const isWritten = ({ numero }: Phone) =>
    /^\d*$/.test(numero) || credenciado!.telefones.some((known) => known.numero === numero);
  const { sms, push, email, canalAtualizacao, dataAtualizacao = '' } = autorizacaoContato ?? {};
  const isSaid =
    [sms, push, email].every((one) => typeof one === 'boolean') &&
    canalAtualizacao === 'MOBILE' &&
    !!Date.parse(dataAtualizacao);
  if (!telefones.every(isWritten) || (autorizacaoContato && !isSaid)) throw incomplete();
}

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
    // The kind of street may be written with its name.
    const title = address.logradouro && { titulo: '' };
    member.enderecos[i] = { ...member.enderecos[i]!, ...title, ...address, ...state };
  });
  if (autorizacaoContato) {
    const dataAtualizacao = now.toISOString();
    member.autorizacaoContato = { ...member.autorizacaoContato, ...autorizacaoContato, dataAtualizacao };
  }
}
