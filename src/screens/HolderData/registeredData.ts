/*
 * Turns a registered person into rows of label and value, with one function for each page. The
 * functions keep no state and read only the record they are given. A missing list of documents or
 * parents gives no rows, while a missing single value keeps its row and leaves the value empty.
 */
import type { LabelValue } from '#/components/LabelValues';
import type { Person } from '#/database/person';
import { dateUtils } from '#/utils/dateUtils';
import { StringUtils } from '#/utils/StringUtils';
import { strings } from '#/utils/strings';

const { capitalize, capitalizeAllWords } = StringUtils;
const {
  credentialsDetailsPersonDataPage: person,
  credentialsDetailsEmploymentBondPage: bond,
  credentialsDetailsAddressPage: address,
} = strings;

/**
 * Missing parts are dropped before joining, so no stray space remains: 'RUA' and 'DA PAZ' give
 * 'Rua da Paz'. The parameter hides the labels that are also called `address`.
 */
export const street = (address: { titulo?: string; logradouro?: string } | undefined) =>
  capitalizeAllWords([address?.titulo, address?.logradouro].filter(Boolean).join(' '));

/** What the pages of `CredentialDetails` show. */
export const registeredData = {
  // A document gives two rows if it has an issuer and one if not.
  person: ({ documentos, ...user }: Person): LabelValue[] => [
    ...(documentos ?? []).flatMap(({ tipo, numero, emissor }): LabelValue[] => [
      [tipo, numero],
      ...(emissor ? [[person.emitter, emissor] satisfies LabelValue] : []),
    ]),
    [person.dateOfBirth, dateUtils.getDateFormattedISO(user.dataDeNascimento)],
    [person.age, dateUtils.calculateAge(user.dataDeNascimento)],
    [person.schooling, capitalize(user.escolaridade)],
    [person.maritalStatus, capitalize(user.estadoCivil)],
  ],
  affiliation: ({ filiacao }: Person): LabelValue[] =>
    (filiacao ?? []).map(({ tipo, nome }) => [capitalizeAllWords(tipo), capitalizeAllWords(nome)]),
  employmentBond: ({ vinculoEmpregaticio: job }: Person): LabelValue[] => [
    [bond.company, job?.cnpj],
    [bond.name, capitalize(job?.nome)],
    [bond.status, capitalize(job?.tipo)],
    [bond.workCard, job?.ctps?.numero],
    [bond.series, job?.ctps?.serie],
  ],
  address: ({ enderecos }: Person): LabelValue[] => {
    // No other address steps in for the main one; without it the seven rows stay, with empty
    // values.
    const main = enderecos?.find(({ tipoEndereco }) => tipoEndereco === 'PRINCIPAL');
    return [
      [address.address, street(main)],
      [address.number, main?.numero],
      [address.complement, main?.complemento],
      [address.neighborhood, capitalizeAllWords(main?.bairro)],
      [address.cep, main?.cep],
      [address.city, capitalizeAllWords(main?.cidade)],
      [address.state, main?.estado],
    ];
  },
};
