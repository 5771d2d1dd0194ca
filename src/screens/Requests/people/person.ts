import type { credentialListItem } from '#/database/schemas';
import { writtenDay } from '#/screens/Requests/people/writtenForm';
import type { Applicant, CredentialRequest } from '#/services/requestRecords';
import { dateUtils, storedDay } from '#/utils/dateUtils';

/** "MARIA DA SILVA" in two parts; a single word has no surname. */
export function splitName(name = '') {
  const [nome = '', ...others] = name.trim().split(/\s+/);
  return { nome, sobrenome: others.join(' ') };
}

export const fullName = ({ nome = '', sobrenome = '' }: Applicant) => `${nome} ${sobrenome}`.trim();

export const documentOf = ({ documentos = [] }: Applicant, kind: 'CPF' | 'RG') =>
  documentos.find(({ tipo }) => tipo === kind);

/** In whole years; `birthdate` is "dd/MM/yyyy". */
export const ageOf = (birthdate: string) => dateUtils.calculateAge(storedDay(birthdate));
export const isAdult = (birthdate: string) => (ageOf(birthdate) ?? 0) >= 18;
export const isGrownUp = ({ dataNascimento = '' }: Applicant) => isAdult(writtenDay(dataNascimento));

/** The organisation's record of somebody in a request. Most people who are being included have none. */
export const recordOf = (family: credentialListItem[] | null, { credencial }: Applicant = {}) =>
  credencial ? family?.find(({ user }) => user.credencial === credencial) : undefined;

/** The dependents of a request, without those who are to leave the family. */
export const dependentsOf = ({ pedido }: CredentialRequest) =>
  pedido.dependentes.filter(({ excluir }) => !excluir);
