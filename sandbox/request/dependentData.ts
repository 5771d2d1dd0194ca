import forms from '../../src/store/builtIn/editForms.ts';
import type { Call } from '../frame.ts';
import { cpfOf } from '../people.ts';
import { plain } from '../text.ts';
import { yearsSince } from '../time.ts';
import { byCredential, digitsOf } from '../whoIs.ts';
import { type Applicant, documentOf, type Form, hasPhoto, parentOf } from './form.ts';

/** The rules of a dependent's kinship; undefined while none is chosen. */
export const kinshipRule = ({ parentesco }: Applicant) =>
  forms.parentescoDependente.find(({ cod }) => cod === parentesco);

const areWritten = (...values: unknown[]) => values.every((value) => String(value ?? '').trim());
const birthOf = ({ dataNascimento }: Applicant) => /^\d{4}-\d\d-\d\d/.exec(dataNascimento ?? '')?.[0];
const cpfIn = (one: Applicant) => digitsOf(documentOf(one, 'CPF')?.numero);
const nameIn = ({ nome, sobrenome }: Applicant) => plain(`${nome} ${sobrenome}`).trim();

/** In a change of data a child needs no identity card, but everybody needs their mother's name. */
function isKnown(one: Applicant, isChange: boolean, isAdult: boolean) {
  const { nome, sobrenome, sexo, estadoCivil, escolaridade } = one;
  const card = documentOf(one, 'RG');
  return (
    areWritten(nome, sobrenome, sexo, estadoCivil, escolaridade) &&
    (areWritten(card?.numero, card?.emissor) || (isChange && !isAdult)) &&
    (areWritten(parentOf(one, 'MAE')) || !isChange)
  );
}

/** Dependents need no phone and no e-mail. */
function hasHome({ enderecos }: Applicant) {
  const { cep, logradouro, numero, bairro, cidade, estado } = enderecos?.[0] ?? {};
  return digitsOf(cep).length === 8 && areWritten(logradouro, numero, bairro, cidade, estado);
}

/** Checks the age, and who else is in the family. Twins don't count towards the limit. */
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

/** Whether all data of a dependent are there and allowed. Documents are checked elsewhere. */
export function hasData({ state, now }: Call, { pedido }: Form, one: Applicant) {
  const { tipo, titular = {}, dependentes = [] } = pedido;
  const birth = birthOf(one);
  if (!birth || !kinshipRule(one)) return false;
  const age = yearsSince(birth, now);
  const isAdult = age >= 18;
  // A request can't correct the CPF of somebody with a record, so it is not checked.
  const isRecorded = !!byCredential(state, one.credencial)?.cpf;
  return (
    isKnown(one, tipo === 'EDICAO', isAdult) &&
    hasHome(one) &&
    hasPhoto(one) &&
    fitsKinship(one, dependentes, age) &&
    (isRecorded || hasOwnCpf(one, [titular, ...dependentes], isAdult))
  );
}
