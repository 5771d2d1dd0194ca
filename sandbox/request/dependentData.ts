import forms from '../../src/store/builtIn/editForms.ts';
import type { Call } from '../frame.ts';
import { cpfOf } from '../people.ts';
import { plain } from '../text.ts';
import { yearsSince } from '../time.ts';
import { byCredential, digitsOf } from '../whoIs.ts';
import { type Applicant, documentOf, type Form, hasPhoto, parentOf } from './form.ts';

/** What a dependent's kinship asks for; nothing while none is chosen. */
export const kinshipRule = ({ parentesco }: Applicant) =>
  forms.parentescoDependente.find(({ cod }) => cod === parentesco);

const areWritten = (...values: unknown[]) => values.every((value) => String(value ?? '').trim());
const birthOf = ({ dataNascimento }: Applicant) => /^\d{4}-\d\d-\d\d/.exec(dataNascimento ?? '')?.[0];
const cpfIn = (one: Applicant) => digitsOf(documentOf(one, 'CPF')?.numero);
const nameIn = ({ nome, sobrenome }: Applicant) => plain(`${nome} ${sobrenome}`).trim();

/** A change of data asks no child for an identity card, and everybody for the mother's name. */
function isKnown(one: Applicant, isChange: boolean, isAdult: boolean) {
  const { nome, sobrenome, sexo, estadoCivil, escolaridade } = one;
  const card = documentOf(one, 'RG');
  return (
    areWritten(nome, sobrenome, sexo, estadoCivil, escolaridade) &&
    (areWritten(card?.numero, card?.emissor) || (isChange && !isAdult)) &&
    (areWritten(parentOf(one, 'MAE')) || !isChange)
  );
}

/** A phone and an e-mail of their own nobody needs. */
function hasHome({ enderecos }: Applicant) {
  const { cep, logradouro, numero, bairro, cidade, estado } = enderecos?.[0] ?? {};
  return digitsOf(cep).length === 8 && areWritten(logradouro, numero, bairro, cidade, estado);
}

/** By age, and by who else there is. People born on one day don't count against each other. */
function fitsKinship(one: Applicant, family: Applicant[], age: number) {
  const { idadeMinima = 0, idadeMaxima, limite, requisitosParentesco: before = [] } = kinshipRule(one)!;
  const others = family.filter(
    (other) => !other.excluir && other.parentesco === one.parentesco && birthOf(other) !== birthOf(one),
  );
  return (
    age >= idadeMinima &&
    (!idadeMaxima || age <= idadeMaxima) &&
    (!limite || others.length < limite) &&
    (!before.length || family.some(({ parentesco = '' }) => before.includes(parentesco)))
  );
}

/** Children may have no number. */
function hasOwnCpf(one: Applicant, people: Applicant[], isAdult: boolean) {
  const cpf = cpfIn(one);
  if (!cpf) return !isAdult;
  const isTaken = people.some((other) => cpfIn(other) === cpf && nameIn(other) !== nameIn(one));
  return cpf === cpfOf(cpf.slice(0, 9)) && !isTaken;
}

/** Whether a request holds all of a dependent but the papers, and it fits together. */
export function hasData({ state, now }: Call, { pedido }: Form, one: Applicant) {
  const { tipo, titular = {}, dependentes = [] } = pedido;
  const birth = birthOf(one);
  if (!birth || !kinshipRule(one)) return false;
  const age = yearsSince(birth, now);
  const isAdult = age >= 18;
  // The number on somebody's record can't be corrected in a request.
  const isRecorded = !!byCredential(state, one.credencial)?.cpf;
  return (
    isKnown(one, tipo === 'EDICAO', isAdult) &&
    hasHome(one) &&
    hasPhoto(one) &&
    fitsKinship(one, dependentes, age) &&
    (isRecorded || hasOwnCpf(one, [titular, ...dependentes], isAdult))
  );
}
