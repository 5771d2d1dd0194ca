import forms from '../../src/store/builtIn/editForms.ts';
import { saveContacts } from '../member/contacts.ts';
import { credenciadoOf, type Person, personOf } from '../people.ts';
import type { State } from '../state.ts';
import { byCredential, digitsOf, familyOf } from '../whoIs.ts';
import { type Applicant, type Form, photoFile } from './form.ts';

const fullName = ({ nome, sobrenome }: { nome?: string | null; sobrenome?: string | null }) =>
  [nome, sobrenome].filter(Boolean).join(' ').toUpperCase();

const titleOf = (options: { cod: string; titulo: string }[], cod: unknown) =>
  options.find((option) => option.cod === cod)?.titulo;

/** Puts what a request says of somebody into their record. What it leaves empty stays as it was. */
function change(state: State, person: Person, applicant: Applicant, now: Date) {
  const { dataNascimento, sexo, estadoCivil, escolaridade, documentos, filiacao } = applicant;
  const said = {
    nomeDoCredenciado: fullName(applicant),
    dataDeNascimento: dataNascimento && `${dataNascimento.slice(0, 10)}T00:00:00.000+0000`,
    sexo,
    enumEstadoCivil: estadoCivil,
    estadoCivil: titleOf(forms.estadoCivil, estadoCivil),
    enumEscolaridade: escolaridade,
    escolaridade: titleOf(forms.escolaridade, escolaridade),
    documentos,
    filiacao: filiacao?.map((parent) => ({ tipo: parent.tipo, nome: fullName(parent) })),
  };
  const member = person.credenciado!;
  Object.assign(member, Object.fromEntries(Object.entries(said).filter(([, value]) => value?.length)));
  const cpf = digitsOf(documentos?.find(({ tipo }) => tipo === 'CPF')?.numero);
  if (cpf) person.cpf = member.cpf = cpf;
  person.nome = member.nomeDoCredenciado;
  person.parentesco = applicant.parentesco ?? person.parentesco;

  const { contato, telefones, enderecos, autorizacaoContato } = applicant;
  const phones = telefones?.length ? telefones : undefined;
  saveContacts(person, { email: contato?.[0]?.email, telefones: phones, enderecos, autorizacaoContato }, now);

  const [foto, whole] = ['FOTO_CROPADA', 'FOTO_ORIGINAL'].map((kind) => {
    const file = photoFile(state, applicant, kind);
    return file && `data:${file.type};base64,${file.content}`;
  });
  // `person` may still be a visitor without a number: the new credential has one.
  if (foto) state.member.photos[member.credencial] = { foto, whole, at: now.getTime() };
}

/** Puts a member into a family. Without a family, their credential is not valid any more. */
function place(member: Person, titular: number | null) {
  member.titular = titular;
  const identificacao = titular === null ? 'COD_CREDENCIAL_DESABILITADA' : undefined;
  member.recusa = { ...member.recusa, identificacao };
}

/** Makes a visitor a member, or a dependent the holder of a family of their own. */
export function accredit(person: Person, id: number, now: Date) {
  const { nome, cpf, email, celular, dataNascimento: nascimento, credencial } = person;
  const number = credencial ?? 800_000 + id;
  place(person, number);
  person.credenciado = {
    ...credenciadoOf({ nome, nascimento, about: '' }, number, now),
    cpf,
    credenciadoEmail: email,
    telefones: [{ numero: celular, tipo: 'CELULAR' }],
  };
  if (credencial === null) person.credenciamentoEm = now.toISOString();
}

/** A new member, whom the request has included. */
function join(state: State, { titular }: Person, { id, ...applicant }: Applicant, now: Date) {
  const member = applicant.credencial && byCredential(state, applicant.credencial);
  if (member) {
    place(member, titular);
    Object.assign(member.credenciado!, { descricaoDaCredencial: 'Dependente', vinculoEmpregaticio: null });
    return member;
  }
  const about = 'Entrou na família por um pedido feito no aplicativo. Sem senha e sem celular.';
  const nascimento = applicant.dataNascimento ?? '';
  const seed = { about, nome: fullName(applicant), nascimento, credencial: 810_000 + id!, titular: titular! };
  const person = personOf({ ...seed, senha: null, celular: '', email: '' }, now);
  // Children may have none.
  person.cpf = person.credenciado!.cpf = '';
  state.people.push(person);
  return person;
}

/** Changes the family's records once a request is accepted. */
export function acceptForm(state: State, holder: Person, { pedido }: Form, now: Date) {
  if (pedido.titular) change(state, holder, pedido.titular, now);
  for (const applicant of pedido.dependentes ?? []) {
    const known = familyOf(state, holder).find(({ credencial }) => credencial === applicant.credencial);
    if (!applicant.excluir) change(state, known ?? join(state, holder, applicant, now), applicant, now);
    else if (known) place(known, null);
  }
}
