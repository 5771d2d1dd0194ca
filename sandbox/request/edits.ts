import forms from '../../src/store/builtIn/editForms.ts';
import { type Call, Refusal } from '../frame.ts';
import type { Person } from '../people.ts';
import { portraits } from '../portraits.ts';
import { DAY, yearsSince } from '../time.ts';
import { byCredential, digitsOf, familyOf, personOf } from '../whoIs.ts';
import { type Applicant, type Form, formOf, hasPhoto } from './form.ts';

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

const applicantOf = (person: Person): Applicant => {
  const { tipo, infoSocioeconomica, ...known } = formOf(person, '', '').pedido.titular!;
  return known;
};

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
  const range = { cod: 'FS2', titulo: '1 a menos de 2 salários mínimos (R$1.212,01 a R$2.424,00)' };
  Object.assign(form.pedido.titular!, {
    infoSocioeconomica: { faixaSalarial: range, rendaFamiliar: { ...range, cod: 'RF2' } },
    anexos: photos(holder),
  });
  form.pedido.dependentes = familyOf(call.state, holder)
    .filter((one) => one !== holder)
    .map((one) => ({
      ...applicantOf(one),
      parentesco: kinshipOf(holder, one, call.now),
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
/** What has to be proved, by the names of the fields. */
const proved: Record<string, (applicant: Applicant) => unknown> = {
  NOME: ({ nome }) => nome,
  SOBRENOME: ({ sobrenome }) => sobrenome,
  DATA_NASCIMENTO: ({ dataNascimento }) => dataNascimento?.slice(0, 10),
  RG_RNE: (applicant) => paper(applicant, 'RG'),
  NOME_MAE: (applicant) => parent(applicant, 'MAE'),
  NOME_PAI: (applicant) => parent(applicant, 'PAI'),
};

const fileOf = ({ state }: Call, { anexos }: Applicant) => {
  const face = anexos?.find(({ grupo }) => grupo.endsWith('FOTO_CROPADA'))?.arquivos[0];
  return state.request.files[Number(/(\d+)\.\w+(\?|$)/.exec(face?.url ?? '')?.[1])]?.content;
};

function changesOf(call: Call, person: Person, applicant: Applicant) {
  const known = applicantOf(person);
  const changed = Object.keys(proved).filter((name) => proved[name]!(applicant) !== proved[name]!(known));
  return fileOf(call, applicant) === photoOf(call, person) ? changed : [...changed, 'FOTO'];
}

const holds = (applicant: Applicant, grupo: string) =>
  applicant.anexos?.some((group) => group.grupo.includes(grupo) && group.arquivos.length);

/** What a request changes about members of the family, for the app to see. */
export const withChanges = (call: Call, dependents: Applicant[] = []) =>
  dependents.map((one) => {
    const person = one.credencial && byCredential(call.state, one.credencial);
    if (!person) return one;
    return { ...one, camposEditados: changesOf(call, person, one).map((name) => `DEPENDENTE_${name}`) };
  });

/** A step is not left before all is there that it needs. */
export function checkStep(call: Call, { pedido }: Form) {
  const holder = personOf(call);
  const { passo, titular = {}, dependentes = [] } = pedido;
  if (passo === 'DADOS_PESSOAIS' || passo === 'FOTO') {
    const campos = changesOf(call, holder, titular);
    if (campos.length && !holds(titular, 'DOCUMENTO_PESSOAL')) {
      throw new Refusal(400, 'COD_EDICAO_CREDENCIADO_DOCUMENTO_OBRIGATORIO', { campos });
    }
  }
  if (passo === 'CONTATO') {
    const cell = digitsOf(titular.telefones?.find(({ tipo }) => tipo === 'CELULAR')?.numero);
    const email = titular.contato?.[0]?.email;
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
  for (const one of withChanges(call, dependentes)) {
    if (one.excluir || !one.credencial) continue;
    const cod = `COD_EDICAO_DEPENDENTE_${one.credencial}`;
    if (!hasPhoto(one)) throw new Refusal(400, `${cod}_CAMPOS_OBRIGATORIOS`);
    const campos = one.camposEditados as string[];
    const papers = forms.parentescoDependente.find(({ cod: kind }) => kind === one.parentesco)?.anexos ?? [];
    if (campos.length && !papers.every((group) => holds(one, group))) {
      throw new Refusal(400, `${cod}_DOCUMENTO_OBRIGATORIO`, { campos });
    }
  }
}
