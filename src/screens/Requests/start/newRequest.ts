import type { Person } from '#/database/person';
import type { credentialListItem } from '#/database/schemas';
import { splitName } from '#/screens/Requests/people/person';
import type { PersonField, personFields } from '#/screens/Requests/people/personFields';
import type {
  Applicant,
  Company,
  CredentialRequest,
  Dependent,
  RequestKind,
} from '#/services/requestRecords';
import { StringUtils } from '#/utils/StringUtils';

export type NewRequest = Omit<CredentialRequest, 'id' | 'situacao'>;

/** The server knows three kinds: retired, unemployed, and everybody who works. */
export const generalKind = (kind = '') =>
  `TRABALHADOR_${['APOSENTADO', 'DESEMPREGADO'].find((other) => kind.endsWith(other)) ?? 'EMPREGADO'}`;

const documentsOf = ({ documentos = [], cpf }: Person): Applicant['documentos'] => {
  const own = documentos.map(({ tipo, ...document }) => ({
    ...document,
    tipo: tipo === 'RNE' ? 'RG' : tipo,
  }));
  if (!cpf) return own;
  const numero = StringUtils.getNumbers(cpf).padStart(11, '0');
  return [...own.filter(({ tipo }) => tipo !== 'CPF'), { tipo: 'CPF', numero, emissor: '' }];
};

const consentsOf = ({ autorizacaoContato: known }: Person) => ({
  email: !!known?.email,
  push: !!known?.push,
  sms: !!known?.sms,
});

/** All that is asked of a person under a name of its own. The organisation's record knows no second names. */
type Known = Exclude<
  Extract<(typeof personFields)[PersonField]['at'], string>,
  `${string}Social` | `${string}Afetivo`
>;

/** What the organisation's record says of a person. The address is left out: it is asked for again. */
const applicantOf = (person: Person): Applicant & Record<Known, string> => ({
  ...splitName(person.nomeDoCredenciado),
  dataNascimento: person.dataDeNascimento?.slice(0, 10) ?? '',
  sexo: person.sexo ?? '',
  estadoCivil: person.enumEstadoCivil ?? '',
  escolaridade: person.enumEscolaridade ?? '',
  documentos: documentsOf(person),
  filiacao: (person.filiacao ?? []).map(({ tipo, nome }) => ({
    tipo,
    ...splitName(nome),
  })),
  enderecos: [],
  telefones: person.telefones ?? [],
  autorizacaoContato: consentsOf(person),
  contato: [{ email: person.credenciadoEmail ?? '' }],
  anexos: [],
  credencial: person.credencial,
});

const emptyRequest = (tipo: RequestKind) => ({
  passo: '' as const,
  tipo,
  finalizar: false,
  ip: '0.0.0.0',
  canal: 'APP',
});

/** A first credential for a visitor, of whom little is known. */
export function accreditationOf(family: credentialListItem[], company: Company = {}): NewRequest {
  const person = family.find(({ user }) => user.ehPrincipal)?.user ?? {};
  const name = splitName(person.nome || person.nomeDoCredenciado);
  return {
    tipo: generalKind(),
    razaoSocial: company.razaoSocial ?? '',
    cnpj: company.cnpj ?? '',
    cpf: person.cpf,
    ctpsNumero: null,
    ctpsSerie: null,
    ...name,
    pedido: {
      ...emptyRequest('CREDENCIAMENTO'),
      titular: {
        ...name,
        documentos: documentsOf({ cpf: person.cpf }),
        filiacao: [],
        enderecos: [],
        telefones: [{ tipo: 'CELULAR', numero: person.celular }],
        autorizacaoContato: consentsOf(person),
        contato: [],
        anexos: [],
      },
      dependentes: [],
    },
  };
}

/** A renewal for the whole family, with all that is known of them. */
export function renewalOf(family: credentialListItem[], company: Company = {}): NewRequest {
  const holder = family.find(({ user }) => user.ehTitular)?.user ?? {};
  const others = family.filter(({ user }) => !user.ehTitular);
  const job = holder.vinculoEmpregaticio;
  return {
    tipo: generalKind(job?.tipo),
    razaoSocial: company.razaoSocial ?? job?.nome ?? '',
    cnpj: company.cnpj ?? job?.cnpj ?? '',
    cpf: holder.cpf,
    ctpsNumero: job?.ctps?.numero ?? null,
    ctpsSerie: job?.ctps?.serie ?? null,
    ...splitName(holder.nomeDoCredenciado),
    pedido: {
      ...emptyRequest('RENOVACAO'),
      titular: {
        ...applicantOf(holder),
        tipo: `TRABALHADOR_${job?.tipo ?? 'EMPREGADO'}`,
        infoSocioeconomica: {
          faixaSalarial: { cod: '', titulo: '' },
          rendaFamiliar: { cod: '', titulo: '' },
        },
      },
      dependentes: others.map(({ user }): Dependent => applicantOf(user)),
    },
  };
}

/** Sent as null, which the types of what is read don't know. */
const unknown: object = { cod: null, titulo: null };

/** A change of data. It says little more than who asks: the server fills in what it knows. */
export function changeOf(family: credentialListItem[]): NewRequest {
  const { pedido, ...request } = renewalOf(family);
  return {
    ...request,
    pedido: {
      ...pedido,
      tipo: 'EDICAO',
      titular: {
        ...pedido.titular,
        estadoCivil: '',
        escolaridade: '',
        documentos: [],
        filiacao: [],
        telefones: [],
        infoSocioeconomica: { faixaSalarial: unknown, rendaFamiliar: unknown },
      },
      dependentes: [],
    },
  };
}
