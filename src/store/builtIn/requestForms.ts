/*
 * Supplies the choices and rules of the credential request forms: states, document issuers, income
 * ranges, kinships, attachments and result messages. The tables are built once, when the module
 * loads, and `commonForms` puts them into a new object on each call, so the arrays inside are
 * shared between calls and must not be changed in place. Attachments and employment are left out
 * of that object; `attachment`, `pdfOnly` and `dependentAttachments` are exported for building the
 * former. Kinships refer to attachments by code, so both sides must use the same suffixes.
 */
import type { Forms } from '../records.ts';

type Option = Forms['estado'][number];

/**
 * Keeps the order in which the keys are written, which is how SP stays ahead of the alphabetical
 * states. Keys that look like whole numbers would break this, since JavaScript lists those first
 * in ascending order.
 */
const options = (titles: Record<string, string>): Option[] =>
  Object.entries(titles).map(([cod, titulo]) => ({ cod, titulo, descricao: '' }));

const states = options({
  SP: 'SÃO PAULO',
  AC: 'ACRE',
  AL: 'ALAGOAS',
  AP: 'AMAPA',
  AM: 'AMAZONAS',
  BA: 'BAHIA',
  CE: 'CEARA',
  DF: 'DISTRITO FEDERAL',
  ES: 'ESPIRITO SANTO',
  GO: 'GOIAS',
  MA: 'MARANHAO',
  MT: 'MATO GROSSO',
  MS: 'MATO GROSSO DO SUL',
  MG: 'MINAS GERAIS',
  PA: 'PARA',
  PB: 'PARAIBA',
  PR: 'PARANA',
  PE: 'PERNAMBUCO',
  PI: 'PIAUI',
  RJ: 'RIO DE JANEIRO',
  RN: 'RIO GRANDE DO NORTE',
  RS: 'RIO GRANDE DO SUL',
  RO: 'RONDONIA',
  RR: 'RORAIMA',
  SC: 'SANTA CATARINA',
  SE: 'SERGIPE',
  TO: 'TOCANTINS',
});

/**
 * The SSP prefix keeps Sergipe's entry, SSPSE, apart from the last one, whose code is plain SE.
 * The list is split on single spaces, so a doubled space would add an issuer with an empty state.
 */
const issuers: Option[] = [
  ...'SP AC AL AM AP BA CE DF ES GO MA MG MS MT PA PB PE PI PR RJ RN RO RR RS SC SE TO'
    .split(' ')
    .map((state) => ({
      cod: `SSP${state}`,
      titulo: `SSP-${state}`,
      descricao: `Secretaria de Segurança Pública do Estado de ${state}`,
    })),
  { cod: 'SE', titulo: 'SE/DPMAF/DPF', descricao: ' ' },
];

/** `valor` is the range's upper bound in reais. */
const ranges: [titulo: string, valor: number][] = [
  ['Até 1 salário mínimo (R$1.212,00)', 1212],
  ['1 a menos de 2 salários mínimos (R$1.212,01 a R$2.424,00)', 2424],
  ['2 a menos de 3 salários mínimos (R$2.424,01 a R$3.636,00)', 3636],
  ['3 a menos de 4 salários mínimos (R$3.636,01 a R$4.848,00)', 4848],
  ['4 a menos de 5 salários mínimos (R$4.848,01 a R$6.060,00)', 6060],
  ['5 a menos de 6 salários mínimos (R$6.060,01 a R$7.272,00)', 7272],
  ['Acima de 6 salários mínimos (R$7.272,01)', 8000],
];
/**
 * Codes come from the position, counted from 1: `income('FS')` gives FS2 with `valor` 2424 for the
 * second range, and `income('RF')` gives RF2 with the same value. Inserting a range in the middle
 * therefore renumbers those after it, in both lists.
 */
const income = (prefix: string) =>
  ranges.map(([titulo, valor], index) => ({ cod: `${prefix}${index + 1}`, titulo, descricao: '', valor }));

type Kinship = Forms['parentescoDependente'][number];

/**
 * `documents` holds attachment suffixes parted by one space: 'PESSOAL CASAMENTO' becomes two full
 * codes. `more` is spread last, so it replaces the defaults. A 0 can't be read as a literal age
 * limit: CURATELADO has `idadeMinima` 18 beside the default `idadeMaxima` 0.
 */
const kinship = (
  cod: string,
  titulo: string,
  descricao: string,
  documents: string,
  more: Partial<Kinship> = {},
): Kinship => ({
  cod,
  titulo,
  descricao,
  anexos: documents.split(' ').map((document) => `ANEXO_DEPENDENTE_DOCUMENTO_${document}`),
  idadeMinima: 0,
  idadeMaxima: 0,
  limite: 0,
  requisitosParentesco: [],
  ...more,
});

/**
 * These ages are also written out in the menu texts of requestMenu.ts, which must change with
 * them.
 */
const child = { idadeMaxima: 20 };
/**
 * Starts right after `child` ends, so the two bands neither overlap nor leave a gap: 20 falls in
 * the first, 21 in the second.
 */
const student = { idadeMinima: 21, idadeMaxima: 24 };
/**
 * Must equal the `cod` of the spouse's kinship below, spelling included.
 */
const ofSpouse = { requisitosParentesco: ['CONJUGUE'] };

/**
 * Kinships with an age split have one entry per band, because the documents differ too: a child of
 * up to 20 needs PESSOAL_MENOR_IDADE, one of 21 to 24 needs PESSOAL and MATRICULA. `limite`
 * belongs to a single entry, so the two bands of FILHOS carry 100 each.
 */
const kinships: Kinship[] = [
  kinship('AVO_MAE', 'Avó', 'Mãe do pai ou da mãe do titular.', 'PESSOAL VINCULO_AVOS'),
  kinship('AVO_PAI', 'Avô', 'Pai do pai ou da mãe do titular.', 'PESSOAL VINCULO_AVOS'),
  kinship('CONJUGUE', 'Cônjuge', 'Pessoa casada ou em união estável com o titular.', 'PESSOAL CASAMENTO', {
    limite: 1,
  }),
  kinship('CURATELADO', 'Curatelado(a)', 'Adulto de quem o titular é curador.', 'PESSOAL CURATELADO', {
    idadeMinima: 18,
  }),
  kinship('ENTEADO_ATE_20', 'Enteado(a) até 20 anos', 'Filho ou filha do cônjuge.', 'PESSOAL_MENOR_IDADE', {
    ...child,
    ...ofSpouse,
  }),
  kinship(
    'ENTEADO_ENTRE_21_E_24',
    'Enteado(a) entre 21 a 24 anos',
    'Filho ou filha do cônjuge, estudante.',
    'PESSOAL MATRICULA',
    { ...student, ...ofSpouse },
  ),
  kinship('FILHOS_ATE_20', 'Filho(a) até 20 anos', 'Filho ou filha do titular.', 'PESSOAL_MENOR_IDADE', {
    ...child,
    limite: 100,
  }),
  kinship(
    'FILHOS_ENTRE_21_E_24',
    'Filho(a) entre 21 a 24 anos',
    'Filho ou filha do titular, estudante.',
    'PESSOAL MATRICULA',
    { ...student, limite: 100 },
  ),
  kinship('IRMAO_ATE_20', 'Irmão(ã) até 20 anos', 'Irmão ou irmã do titular.', 'PESSOAL_MENOR_IDADE', child),
  kinship(
    'IRMAO_ENTRE_21_E_24',
    'Irmão(ã) entre 21 a 24 anos',
    'Irmão ou irmã do titular, estudante.',
    'PESSOAL MATRICULA',
    student,
  ),
  kinship('MADRASTA', 'Madrasta', 'Esposa ou companheira do pai ou da mãe.', 'PESSOAL PADRASTO_MADRASTA', {
    limite: 2,
  }),
  kinship('MAE', 'Mãe', 'Mãe do titular.', 'PESSOAL', { limite: 2 }),
  kinship(
    'NETO_ATE_20',
    'Neto(a) até 20 anos',
    'Filho ou filha de um filho do titular.',
    'PESSOAL_MENOR_IDADE VINCULO_NETO',
    child,
  ),
  kinship(
    'NETO_ENTRE_21_E_24',
    'Neto(a) entre 21 a 24 anos',
    'Filho ou filha de um filho do titular, estudante.',
    'PESSOAL VINCULO_NETO MATRICULA',
    student,
  ),
  kinship('PADRASTO', 'Padrasto', 'Marido ou companheiro do pai ou da mãe.', 'PESSOAL PADRASTO_MADRASTA', {
    limite: 2,
  }),
  kinship('PAI', 'Pai', 'Pai do titular.', 'PESSOAL', { limite: 2 }),
  kinship('TUTELADO', 'Tutelado(a)', 'Menor de quem o titular é tutor.', 'PESSOAL TUTELADO', {
    idadeMaxima: 18,
  }),
];

/**
 * This one array is shared by the attachments that don't bring their own `tipos`; changing it in
 * place would change them together.
 */
const anyFormat = ['jpg', 'jpeg', 'png', 'svg', 'tiff', 'bmp', 'pdf'];

/**
 * Starts from a required attachment of up to 9 files, by file or photo, and lets `more` replace
 * single fields. A key passed as undefined still overwrites its default.
 */
export const attachment = (
  cod: string,
  more: Partial<Forms['anexo'][number]> = {},
): Forms['anexo'][number] => ({
  cod,
  maximoArquivos: 9,
  tipos: anyFormat,
  tiposDeUploads: ['arquivo', 'foto'],
  obrigatorio: true,
  ...more,
});

/**
 * Meant to be spread or passed as `more`: `attachment(cod, pdfOnly)` keeps the 9 files and
 * `obrigatorio`, but drops photos. `as const` keeps the literal type 'arquivo', which would
 * otherwise widen to string.
 */
export const pdfOnly = { tipos: ['pdf'], tiposDeUploads: ['arquivo' as const] };

/**
 * Covers the suffixes used in `kinships`. A new document there needs an entry here, and a text in
 * renewalTags.ts.
 */
export const dependentAttachments = [
  'PESSOAL',
  'PESSOAL_MENOR_IDADE',
  'MATRICULA',
  'CASAMENTO',
  'VINCULO_NETO',
  'VINCULO_AVOS',
  'PADRASTO_MADRASTA',
  'TUTELADO',
  'CURATELADO',
].map((code) => attachment(`ANEXO_DEPENDENTE_DOCUMENTO_${code}`));

/**
 * The two lists of days share no number and together cover 1 to 7, so a day picks exactly one
 * entry. The codes must exist among the request messages: COD_RENOVACAO_SUCESSO leads to
 * COD_RENOVACAO_SUCESSO_TERCA_QUINTA, which `requestMessages` builds from the same prefix.
 */
const byWeekday = (code: string) => [
  { cod: `${code}_TERCA_QUINTA`, feriado: true, dias: [3, 4, 5] },
  { cod: `${code}_SEXTA_SEGUNDA`, feriado: false, dias: [1, 2, 6, 7] },
];

/** What the forms of all credential requests offer; attachments and employment differ. */
export const commonForms = (messages: string): Omit<Forms, 'anexo' | 'pergunta' | 'tipoCliente'> => ({
  orgaoEmissorDocumento: issuers,
  tipoDocumento: [
    { cod: 'RG', titulo: 'RG', descricao: 'Registro Geral', exigeOrgaoEmissor: true },
    { cod: 'CPF', titulo: 'CPF', descricao: 'Cadastro de Pessoa Física', exigeOrgaoEmissor: false },
    { cod: 'RNE', titulo: 'RNE', descricao: 'Registro Nacional para Estrangeiros', exigeOrgaoEmissor: true },
    {
      cod: 'CTPS',
      titulo: 'Carteira de Trabalho',
      descricao: 'Carteira de Trabalho e Previdência Social',
      exigeOrgaoEmissor: false,
    },
  ],
  filiacao: options({ MAE: 'Nome da mãe', PAI: 'Nome do pai' }),
  filiacaoRelacao: [
    { cod: 'Parentesco1', valor: ['MAE', 'PAI'], titulo: 'Mãe + Pai' },
    { cod: 'Parentesco2', valor: ['MAE', 'MAE'], titulo: 'Mãe + Mãe' },
    { cod: 'Parentesco3', valor: ['MAE', 'PAI', 'PAI'], titulo: 'Mãe + Pai + Pai' },
  ],
  parentescoDependente: kinships,
  nome: options({ DOCUMENTO: 'Nome', SOCIAL: 'Nome social', AFETIVO: 'Nome afetivo' }),
  sobrenome: options({ DOCUMENTO: 'Sobrenome', SOCIAL: 'Sobrenome social', AFETIVO: 'Sobrenome afetivo' }),
  sexo: [
    { cod: 'MASCULINO', titulo: 'Masculino', tipo: 'DOCUMENTO' },
    { cod: 'FEMININO', titulo: 'Feminino', tipo: 'DOCUMENTO' },
    { cod: 'FEMININO_SOCIAL', titulo: 'Feminino', tipo: 'SOCIAL' },
    { cod: 'MASCULINO_SOCIAL', titulo: 'Masculino', tipo: 'SOCIAL' },
  ],
  estadoCivil: options({
    CASADO: 'Casado(a)',
    DIVORCIADO: 'Divorciado(a)',
    SEPARADO: 'Separado(a)',
    SOLTEIRO: 'Solteiro(a)',
    UNIAO_ESTAVEL: 'União Estável',
    VIUVO: 'Viúvo(a)',
  }),
  escolaridade: options({
    ANALFABETO: 'Analfabeto',
    FUNDAMENTAL_INCOMPLETO: 'Fundamental Incompleto',
    FUNDAMENTAL_COMPLETO: 'Fundamental Completo',
    MEDIO_INCOMPLETO: 'Médio Incompleto',
    MEDIO_COMPLETO: 'Médio Completo',
    SUPERIOR_INCOMPLETO: 'Superior Incompleto',
    SUPERIOR_COMPLETO: 'Superior Completo',
    POS_GRADUACAO: 'Pós-Graduação',
  }),
  faixaSalarial: income('FS'),
  rendaFamiliar: income('RF'),
  estado: states,
  resultadoPedido: byWeekday(`${messages}_SUCESSO`),
  resultadoPedidoAnalise: byWeekday(`${messages}_EM_ANALISE`),
});
