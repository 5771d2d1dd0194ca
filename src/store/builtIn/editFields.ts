/**
 * Builds the rules for the fields of employment, personal data, contacts and dependants. `rules`
 * turns a table of codes and labels into records of one key each through `rule`, and the four
 * groups are joined into one flat array.
 */
export type FieldRule = { passo: string; label: string; obrigatorio: boolean; descricaoCampo: string };

/** The rules of each field in a change of data, and of the holder's in a renewal; the first rule's `passo` names the field's step. */
export type FieldRules = Record<string, FieldRule[]>[];

const rule = (passo: string, cod: string, label: string, obrigatorio: boolean) => ({
  [cod]: [{ passo, label, obrigatorio, descricaoCampo: obrigatorio ? `Informe o campo "${label}"` : '' }],
});
/**
 * `optional` is compared with the code before the prefix goes on, so its entries must be bare:
 * 'NOME_PAI' makes 'DEPENDENTE_NOME_PAI' optional too.
 */
const rules = (passo: string, prefix: string, labels: Record<string, string>, optional: string[]) =>
  Object.entries(labels).map(([cod, label]) => rule(passo, prefix + cod, label, !optional.includes(cod)));

const person = {
  NOME: 'Nome',
  SOBRENOME: 'Sobrenome',
  NOME_SOCIAL: 'Nome social',
  SOBRENOME_SOCIAL: 'Sobrenome social',
  NOME_AFETIVO: 'Nome afetivo',
  SOBRENOME_AFETIVO: 'Sobrenome afetivo',
  SEXO: 'Sexo',
  DATA_NASCIMENTO: 'Data de nascimento',
  CPF: 'CPF',
  RG_RNE: 'RG ou RNE',
  EMISSOR: 'Órgão emissor',
  ESTADO_CIVIL: 'Estado civil',
  ESCOLARIDADE: 'Escolaridade',
  NOME_MAE: 'Nome da mãe',
  NOME_PAI: 'Nome do pai',
};
const contacts = {
  CEP: 'CEP',
  ENDERECO: 'Endereço',
  NUMERO: 'Número',
  COMPLEMENTO: 'Complemento',
  BAIRRO: 'Bairro',
  CIDADE: 'Cidade',
  ESTADO: 'Estado',
  TELEFONE_CELULAR: 'Telefone celular',
  TELEFONE_RESIDENCIAL: 'Telefone residencial',
  TELEFONE_COMERCIAL: 'Telefone comercial',
  EMAIL: 'E-mail',
};
/**
 * Shared by three groups. The employment group passes an empty list instead, so all its fields are
 * required.
 */
const optional = [
  'NOME_SOCIAL',
  'SOBRENOME_SOCIAL',
  'NOME_AFETIVO',
  'SOBRENOME_AFETIVO',
  'NOME_PAI',
  'COMPLEMENTO',
  'TELEFONE_RESIDENCIAL',
  'TELEFONE_COMERCIAL',
  'EMAIL',
];

/**
 * A dependant's mobile number is optional, though the holder's is required, so that code is added
 * for the last group alone.
 */
const editFields: FieldRules = [
  ...rules(
    'VINCULO_EMPREGATICIO',
    '',
    {
      NOME_EMPRESA: 'Nome da empresa',
      CNPJ_EMPRESA: 'CNPJ da empresa',
      FAIXA_SALARIAL: 'Faixa salarial',
      RENDA_FAMILIAR: 'Renda familiar',
    },
    [],
  ),
  ...rules('DADOS_PESSOAIS', '', person, optional),
  ...rules('CONTATO', '', contacts, optional),
  ...rules('DEPENDENTE', 'DEPENDENTE_', { ...person, ...contacts }, [...optional, 'TELEFONE_CELULAR']),
];

export default editFields;
