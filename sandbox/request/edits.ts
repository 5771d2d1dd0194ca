import { type Call, Refusal } from '../frame.ts';
import type { Person } from '../people.ts';
import { photosOf } from '../photos.ts';
import { DAY, yearsSince } from '../time.ts';
import { byCredential, digitsOf, familyOf, personOf } from '../whoIs.ts';
import { hasData, kinshipRule } from './dependentData.ts';
import {
  type Applicant,
  applicantOf,
  documentOf,
  type Form,
  filesOf,
  formOf,
  income,
  parentOf,
  photoFile,
} from './form.ts';

const steps = [
  'VINCULO_EMPREGATICIO',
  'DADOS_PESSOAIS',
  'CONTATO',
  'FOTO',
  'DEPENDENTE',
  'REVISAO',
  'TERMO_CIENCIA',
];

/** In a change of data the server says which step comes next. */
export const stepAfter = (passo = '') => steps[steps.indexOf(passo) + 1] ?? passo;

/** What somebody is to the holder, from an earlier request, or else guessed from their ages. */
function kinshipOf(holder: Person, { parentesco, dataNascimento, credenciado }: Person, now: Date) {
  if (parentesco) return parentesco;
  const younger = (Date.parse(dataNascimento) - Date.parse(holder.dataNascimento)) / (365 * DAY);
  if (younger < -15) return credenciado!.sexo === 'FEMININO' ? 'MAE' : 'PAI';
  if (younger < 15) return 'CONJUGUE';
  return yearsSince(dataNascimento, now) < 21 ? 'FILHOS_ATE_20' : 'FILHOS_ENTRE_21_E_24';
}

/** What the organisation knows of somebody, as a request holds it. */
function recorded(call: Call, person: Person): Applicant {
  const holder = personOf(call);
  const known = applicantOf(person);
  return person === holder ? known : { ...known, parentesco: kinshipOf(holder, person, call.now) };
}

/** In Base64, by what a request calls them. */
export function photosIn({ state }: Call, person: Person) {
  const { whole, cut } = photosOf(state, person);
  return { ORIGINAL: whole?.split(',').at(-1), CROPADA: cut?.split(',').at(-1) };
}

/** Fills a new change of data with all that the organisation knows, photos included. */
export function recordedForm(call: Call, token: string): Form {
  const holder = personOf(call);
  const { request } = call.state;
  const photos = (person: Person) =>
    Object.entries(photosIn(call, person)).flatMap(([cut, content]) => {
      if (!content) return [];
      const id = request.nextId++;
      request.files[id] = { type: 'image/jpeg', content, token };
      const file = { name: 'foto', filename: 'foto.jpg', url: `/credenciamento/arquivos/${id}.jpg` };
      return [{ grupo: `ANEXO_EDICAO_FOTO_${cut}`, arquivos: [file] }];
    });
  const form = formOf(holder, 'EDICAO', '');
  Object.assign(form.pedido.titular!, { infoSocioeconomica: income, anexos: photos(holder) });
  form.pedido.dependentes = familyOf(call.state, holder)
    .filter((one) => one !== holder)
    .map((one) => ({ ...recorded(call, one), anexos: photos(one), camposEditados: [] }));
  return form;
}

const cellOf = ({ telefones }: Applicant) =>
  digitsOf(telefones?.find(({ tipo }) => tipo === 'CELULAR')?.numero);

type Fields = Record<string, (applicant: Applicant) => unknown>;

/** Changes of these fields need documents. */
const proved: Fields = {
  NOME: ({ nome }) => nome,
  SOBRENOME: ({ sobrenome }) => sobrenome,
  DATA_NASCIMENTO: ({ dataNascimento }) => dataNascimento?.slice(0, 10),
  RG_RNE: (applicant) => documentOf(applicant, 'RG')?.numero,
  NOME_MAE: (applicant) => parentOf(applicant, 'MAE'),
  NOME_PAI: (applicant) => parentOf(applicant, 'PAI'),
  GRAU_PARENTESCO: ({ parentesco }) => parentesco,
};

/** Changes of these need none. */
const free: Fields = {
  ESTADO_CIVIL: ({ estadoCivil }) => estadoCivil,
  ESCOLARIDADE: ({ escolaridade }) => escolaridade,
  TELEFONE_CELULAR: cellOf,
  EMAIL: ({ contato }) => contato?.[0]?.email,
  ENDERECO: ({ enderecos: [home] = [] }) => `${home?.titulo ?? ''} ${home?.logradouro ?? ''}`,
};

/** The names of the fields in which a request differs from somebody's record. */
function changesIn(call: Call, fields: Fields, person: Person, applicant: Applicant) {
  const known = recorded(call, person);
  const written = (value: unknown) =>
    String(value ?? '')
      .trim()
      .toUpperCase();
  return Object.keys(fields).filter(
    (name) => written(fields[name]!(applicant)) !== written(fields[name]!(known)),
  );
}

function toProve(call: Call, person: Person, applicant: Applicant) {
  const changed = changesIn(call, proved, person, applicant);
  return photoFile(call.state, applicant)?.content === photosIn(call, person).CROPADA
    ? changed
    : [...changed, 'FOTO'];
}

const ofDependent = (fields: string[]) => fields.map((name) => `DEPENDENTE_${name}`);

/** What a request changes about members of the family, for the app to see. */
export const withChanges = (call: Call, dependents: Applicant[] = []) =>
  dependents.map((one) => {
    const person = byCredential(call.state, one.credencial);
    if (!person) return one;
    const changed = [...toProve(call, person, one), ...changesIn(call, free, person, one)];
    return { ...one, camposEditados: ofDependent(changed) };
  });

/** What a dependent lacks, as the end of a refusal's code; undefined once their three pages are complete. */
export function lackOf(call: Call, form: Form, dependent: Applicant) {
  if (!hasData(call, form, dependent)) return 'CAMPOS_OBRIGATORIOS';
  const person = byCredential(call.state, dependent.credencial);
  // A member of the family needs documents only for what has changed.
  if (form.pedido.tipo === 'EDICAO' && person && !toProve(call, person, dependent).length) return;
  const papers = kinshipRule(dependent)?.anexos ?? [];
  if (!papers.every((document) => filesOf(dependent, document).length)) return 'DOCUMENTO_OBRIGATORIO';
}

function checkDependent(call: Call, form: Form, dependent: Applicant) {
  const lack = lackOf(call, form, dependent);
  if (!lack) return;
  const { credencial, nome, sobrenome } = dependent;
  const person = byCredential(call.state, credencial);
  // Somebody new has no credential number that the code could name.
  const whose = person ? `_${credencial}` : '';
  throw new Refusal(400, `COD_EDICAO_DEPENDENTE${whose}_${lack}`, {
    message: `Faltam dados de ${[nome, sobrenome].filter(Boolean).join(' ') || 'um dependente'}.`,
    campos: person && ofDependent(toProve(call, person, dependent)),
  });
}

/** Why a step can't be left yet, if something is missing. */
export function checkStep(call: Call, form: Form) {
  const holder = personOf(call);
  const { passo, titular = {}, dependentes = [] } = form.pedido;
  if (passo === 'DADOS_PESSOAIS' || passo === 'FOTO') {
    const campos = toProve(call, holder, titular);
    if (campos.length && !filesOf(titular, 'DOCUMENTO_PESSOAL').length) {
      throw new Refusal(400, 'COD_EDICAO_CREDENCIADO_DOCUMENTO_OBRIGATORIO', { campos });
    }
  }
  if (passo === 'CONTATO') {
    const cell = cellOf(titular);
    const email = titular.contato?.[0]?.email?.toLowerCase();
    // A family may share phones and e-mails.
    const isTaken = call.state.people.some(
      (one) =>
        one.titular !== holder.titular && ((cell && one.celular === cell) || (email && one.email === email)),
    );
    if (isTaken) {
      throw new Refusal(400, 'COD_CONTATO_EM_USO', {
        message: 'Este celular ou e-mail já está no cadastro de outra pessoa.',
      });
    }
  }
  if (passo !== 'DEPENDENTE') return;
  for (const one of dependentes) if (!one.excluir) checkDependent(call, form, one);
}
