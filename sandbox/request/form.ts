import type { Address, Person } from '../people.ts';
import type { State } from '../state.ts';
import { digitsOf } from '../whoIs.ts';

export type File = { name: string; filename: string; url: string };

/** Somebody in a request: the holder, or a dependent. */
export type Applicant = {
  id?: number;
  credencial?: number | null;
  /** What a dependent is to the holder. */
  parentesco?: string;
  nome?: string;
  sobrenome?: string;
  dataNascimento?: string | null;
  sexo?: string;
  /** Codes of the form's lists. */
  estadoCivil?: string;
  escolaridade?: string;
  documentos?: { tipo: string; numero: string; emissor: string }[] | null;
  filiacao?: { tipo: string; nome: string | null; sobrenome: string | null }[];
  enderecos?: Partial<Address>[];
  telefones?: { numero: string; tipo: string }[];
  autorizacaoContato?: { sms: boolean; push: boolean; email: boolean };
  contato?: { email: string }[];
  anexos?: { grupo: string; arquivos: File[] }[] | null;
  excluir?: boolean;
  [more: string]: unknown;
};

/** A request as the app fills it in. */
export type Form = {
  razaoSocial?: string;
  cnpj?: string;
  pedido: {
    tipo?: string;
    /** The step that was saved last. */
    passo?: string;
    finalizar?: boolean;
    titular?: Applicant;
    dependentes?: Applicant[];
    [more: string]: unknown;
  };
  [more: string]: unknown;
};

const nameParts = (name: string) => {
  const [nome = '', ...others] = name.split(' ');
  return { nome, sobrenome: others.join(' ') };
};

/** A request with what the organisation knows of a person. */
export function formOf(person: Person, tipo: string, passo: string): Form {
  const member = person.credenciado;
  const job = member?.vinculoEmpregaticio;
  const { sms, push, email } = (member ?? person).autorizacaoContato;
  return {
    ...nameParts(person.nome),
    tipo: 'TRABALHADOR_EMPREGADO',
    razaoSocial: job?.nome ?? '',
    cnpj: job?.cnpj ?? '',
    cpf: person.cpf,
    ctpsNumero: job?.ctps.numero ?? null,
    ctpsSerie: job?.ctps.serie ?? null,
    pedido: {
      passo,
      tipo,
      finalizar: false,
      ip: '0.0.0.0',
      canal: 'APP',
      titular: {
        ...nameParts(person.nome),
        tipo: 'TRABALHADOR_EMPREGADO',
        credencial: person.credencial,
        dataNascimento: member ? (member.dataDeNascimento?.slice(0, 10) ?? null) : person.dataNascimento,
        nomeSocial: '',
        sobrenomeSocial: '',
        sexoSocial: '',
        sexo: member?.sexo ?? '',
        estadoCivil: member?.enumEstadoCivil ?? '',
        escolaridade: member?.enumEscolaridade ?? '',
        documentos: member ? member.documentos : [{ tipo: 'CPF', numero: person.cpf, emissor: '' }],
        infoSocioeconomica: {
          faixaSalarial: { cod: '', titulo: '' },
          rendaFamiliar: { cod: '', titulo: '' },
        },
        filiacao: (member?.filiacao ?? []).map(({ tipo, nome }) =>
          nome ? { tipo, ...nameParts(nome) } : { tipo, nome: null, sobrenome: null },
        ),
        enderecos: member?.enderecos ?? [],
        telefones: member?.telefones ?? [{ numero: digitsOf(person.celular), tipo: 'CELULAR' }],
        autorizacaoContato: { sms: !!sms, push: !!push, email: !!email },
        contato: [{ email: person.email }],
        anexos: null,
      },
      dependentes: [],
    },
  };
}

/** What the organisation knows of somebody of a family. */
export function applicantOf(person: Person): Applicant {
  const { tipo, infoSocioeconomica, ...known } = formOf(person, '', '').pedido.titular!;
  return known;
}

const range = { cod: 'FS2', titulo: '1 a menos de 2 salários mínimos (R$1.212,01 a R$2.424,00)' };
/** What the holders here earn. */
export const income = { faixaSalarial: range, rendaFamiliar: { ...range, cod: 'RF2' } };

/** What the employer with this number is called. The people here work at the first one. */
export function employerOf(cnpj: string) {
  if (cnpj === '12345678000195') return 'COMERCIAL BOA VISTA LTDA';
  return cnpj.endsWith('6') ? 'Pão & Cia <i>$&</i>' : 'MERCADO SÃO BENTO LTDA';
}

export const documentOf = ({ documentos }: Applicant, kind: string) =>
  documentos?.find(({ tipo }) => tipo === kind);

export function parentOf({ filiacao }: Applicant, kind: string) {
  const found = filiacao?.find(({ tipo }) => tipo === kind);
  return `${found?.nome ?? ''} ${found?.sobrenome ?? ''}`.trim();
}

/** By the end of their group's code: its beginning names the kind of request. */
export const filesOf = ({ anexos }: Applicant, document: string) =>
  (anexos ?? []).flatMap(({ grupo = '', arquivos }) => (grupo.endsWith(document) ? arquivos : []));

export const hasPhoto = (applicant: Applicant) => filesOf(applicant, 'FOTO_CROPADA').length > 0;

/** What the server holds of somebody's photo: of what was cut out for the credential, or of the whole one. */
export const photoFile = ({ request }: State, applicant: Applicant, kind = 'FOTO_CROPADA') =>
  request.files[Number(/(\d+)\.\w+(\?|$)/.exec(filesOf(applicant, kind)[0]?.url ?? '')?.[1])];
