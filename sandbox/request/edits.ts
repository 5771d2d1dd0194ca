import forms from '../../src/store/builtIn/editForms.ts';
import { type Call, Refusal } from '../frame.ts';
import type { Person } from '../people.ts';
import { portraits } from '../portraits.ts';
import { DAY, yearsSince } from '../time.ts';
import { byCredential, digitsOf, familyOf, personOf } from '../whoIs.ts';
import { type Applicant, applicantOf, type Form, formOf, income, isComplete } from './form.ts';

const steps = [
  'VINCULO_EMPREGATICIO',
  'DADOS_PESSOAIS',
  'CONTATO',
  'FOTO',
  'DEPENDENTE',
  'REVISAO',
  'TERMO_CIENCIA',
];

/** This server says which step comes next. */
export const stepAfter = (passo = '') => steps[steps.indexOf(passo) + 1] ?? passo;

/** What somebody is to the holder; their ages tell. */
function kinshipOf(holder: Person, { dataNascimento, credenciado }: Person, now: Date) {
  const younger = (Date.parse(dataNascimento) - Date.parse(holder.dataNascimento)) / (365 * DAY);
  if (younger < -15) return credenciado!.sexo === 'FEMININO' ? 'MAE' : 'PAI';
  if (younger < 15) return 'CONJUGUE';
  return yearsSince(dataNascimento, now) < 21 ? 'FILHOS_ATE_20' : 'FILHOS_ENTRE_21_E_24';
}

const photoOf = ({ state }: Call, { credencial, foto }: Person) =>
  state.member.photos[credencial!]?.foto.split(',').at(-1) ?? (foto === null ? undefined : portraits[foto]);

/** A request to change data begins with all that the organisation knows, photos included. */
export function recordedForm(call: Call, token: string): Form {
  const holder = personOf(call);
  const { request } = call.state;
  const photos = (person: Person) => {
    const content = photoOf(call, person);
    if (!content) return [];
    return ['ORIGINAL', 'CROPADA'].map((cut) => {
      const id = request.nextId++;
      request.files[id] = { type: 'image/jpeg', content, token };
      const file = { name: 'foto', filename: 'foto.jpg', url: `/credenciamento/arquivos/${id}.jpg` };
      return { grupo: `ANEXO_EDICAO_FOTO_${cut}`, arquivos: [file] };
    });
  };
  const form = formOf(holder, 'EDICAO', '');
  Object.assign(form.pedido.titular!, { infoSocioeconomica: income, anexos: photos(holder) });
  form.pedido.dependentes = familyOf(call.state, holder)
    .filter((one) => one !== holder)
    .map((one) => ({
      ...applicantOf(one),
      parentesco: one.parentesco ?? kinshipOf(holder, one, call.now),
      anexos: photos(one),
      camposEditados: [],
    }));
  return form;
}

const paper = (applicant: Applicant, kind: string) =>
  applicant.documentos?.find(({ tipo }) => tipo === kind)?.numero ?? '';
const parent = (applicant: Applicant, kind: string) => {
  const found = applicant.filiacao?.find(({ tipo }) => tipo === kind);
  return `${found?.nome ?? ''} ${found?.sobrenome ?? ''}`.trim();
};
const cellOf = ({ telefones }: Applicant) =>
  digitsOf(telefones?.find(({ tipo }) => tipo === 'CELULAR')?.numero);

type Fields = Record<string, (applicant: Applicant) => unknown>;

/** What has to be proved, by the names of the fields. */
const proved: Fields = {
  NOME: ({ nome }) => nome,
  SOBRENOME: ({ sobrenome }) => sobrenome,
  DATA_NASCIMENTO: ({ dataNascimento }) => dataNascimento?.slice(0, 10),
  RG_RNE: (applicant) => paper(applicant, 'RG'),
  NOME_MAE: (applicant) => parent(applicant, 'MAE'),
  NOME_PAI: (applicant) => parent(applicant, 'PAI'),
};

/** What somebody may change at will. */
const free: Fields = {
  ESTADO_CIVIL: ({ estadoCivil }) => estadoCivil,
  ESCOLARIDADE: ({ escolaridade }) => escolaridade,
  TELEFONE_CELULAR: cellOf,
  EMAIL: ({ contato }) => contato?.[0]?.email,
  ENDERECO: ({ enderecos: [home] = [] }) => `${home?.titulo ?? ''} ${home?.logradouro ?? ''}`,
};

const fileOf = ({ state }: Call, { anexos }: Applicant) => {
  const face = anexos?.find(({ grupo }) => grupo.endsWith('FOTO_CROPADA'))?.arquivos[0];
  return state.request.files[Number(/(\d+)\.\w+(\?|$)/.exec(face?.url ?? '')?.[1])]?.content;
};

/** The names of the fields in which a request differs from somebody's record. */
function changesIn(fields: Fields, person: Person, applicant: Applicant) {
  const known = applicantOf(person);
  const written = (value: unknown) =>
    String(value ?? '')
      .trim()
      .toUpperCase();
  return Object.keys(fields).filter(
    (name) => written(fields[name]!(applicant)) !== written(fields[name]!(known)),
  );
}

function toProve(call: Call, person: Person, applicant: Applicant) {
  const changed = changesIn(proved, person, applicant);
  return fileOf(call, applicant) === photoOf(call, person) ? changed : [...changed, 'FOTO'];
}

const holds = (applicant: Applicant, document: string) =>
  applicant.anexos?.some(({ grupo, arquivos }) => grupo.endsWith(document) && arquivos.length);

const ofDependent = (fields: string[]) => fields.map((name) => `DEPENDENTE_${name}`);

/** What a request changes about members of the family, for the app to see. */
export const withChanges = (call: Call, dependents: Applicant[] = []) =>
  dependents.map((one) => {
    const person = byCredential(call.state, one.credencial);
    if (!person) return one;
    const changed = [...toProve(call, person, one), ...changesIn(free, person, one)];
    return { ...one, camposEditados: ofDependent(changed) };
  });

/** Somebody stays in the family, or comes into it, with all data, and with papers for what has changed. */
function checkDependent(call: Call, dependent: Applicant) {
  const { credencial, nome, sobrenome, parentesco } = dependent;
  const person = byCredential(call.state, credencial);
  // Whoever is new has no number to be named by.
  const cod = person ? `COD_EDICAO_DEPENDENTE_${credencial}` : 'COD_EDICAO_DEPENDENTE';
  if (!isComplete(dependent)) {
    const message = `Faltam dados de ${nome} ${sobrenome}.`;
    throw new Refusal(400, `${cod}_CAMPOS_OBRIGATORIOS`, { message });
  }
  const campos = person ? toProve(call, person, dependent) : [];
  const papers = forms.parentescoDependente.find((kind) => kind.cod === parentesco)?.anexos ?? [];
  if (campos.length && !papers.every((document) => holds(dependent, document))) {
    throw new Refusal(400, `${cod}_DOCUMENTO_OBRIGATORIO`, { campos: ofDependent(campos) });
  }
}

/** A step is not left before all is there that it needs. */
export function checkStep(call: Call, { pedido }: Form) {
  const holder = personOf(call);
  const { passo, titular = {}, dependentes = [] } = pedido;
  if (passo === 'DADOS_PESSOAIS' || passo === 'FOTO') {
    const campos = toProve(call, holder, titular);
    if (campos.length && !holds(titular, 'DOCUMENTO_PESSOAL')) {
      throw new Refusal(400, 'COD_EDICAO_CREDENCIADO_DOCUMENTO_OBRIGATORIO', { campos });
    }
  }
  if (passo === 'CONTATO') {
    const cell = cellOf(titular);
    const email = titular.contato?.[0]?.email?.toLowerCase();
    const isTaken = call.state.people.some(
      (one) => one !== holder && ((cell && one.celular === cell) || (email && one.email === email)),
    );
    if (isTaken) {
      throw new Refusal(400, 'COD_CONTATO_EM_USO', {
        message: 'Este celular ou e-mail já está no cadastro de outra pessoa.',
      });
    }
  }
  if (passo !== 'DEPENDENTE') return;
  for (const one of dependentes) if (!one.excluir) checkDependent(call, one);
}
