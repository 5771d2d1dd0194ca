import type { RequestSummary } from '#/utils/orderStatus';

/** A file that a request holds. An image opens with the holder's `token` behind its address. */
export type StoredFile = { name?: string; filename?: string; url: string };
export type FileGroup = { grupo: string; arquivos: StoredFile[] };

export type RequestAddress = {
  /** "Rua", where the organisation's record keeps it apart. */
  titulo?: string;
  cep: string;
  logradouro: string;
  numero: string | number;
  complemento: string;
  bairro: string;
  cidade: string;
  /** Its two letters. */
  estado: string;
};

/** Somebody in a request: its holder, or a dependent. Most of it may be missing. */
export type Applicant = {
  credencial?: number;
  nome?: string;
  sobrenome?: string;
  nomeSocial?: string;
  sobrenomeSocial?: string;
  nomeAfetivo?: string;
  sobrenomeAfetivo?: string;
  /** "yyyy-MM-dd" */
  dataNascimento?: string;
  sexo?: string;
  estadoCivil?: string;
  escolaridade?: string;
  documentos?: { tipo: string; numero: string | number; emissor?: string }[];
  filiacao?: { tipo: string; nome?: string; sobrenome?: string }[];
  enderecos?: Partial<RequestAddress>[];
  telefones?: { numero?: string; tipo: string }[];
  autorizacaoContato?: { sms?: boolean; push?: boolean; email?: boolean };
  contato?: { email?: string }[];
  anexos?: FileGroup[];
};

export type Dependent = Applicant & {
  /** The server's; a dependent who was just included has none yet. */
  id?: number;
  parentesco?: string;
  /** Where the organisation's own photo lies. */
  imageProfile?: string;
  /** To be taken out of the family. */
  excluir?: boolean;
  /** Nothing is missing. The server says so. */
  completo?: boolean;
  /** The fields that this request has changed about a member, by their codes. */
  camposEditados?: string[];
};

type Choice = { cod?: string; titulo?: string };

export type Holder = Applicant & {
  /** The kind of employment, as the forms list it. */
  tipo?: string;
  infoSocioeconomica?: { faixaSalarial?: Choice; rendaFamiliar?: Choice };
  perguntas?: { cod: string; resposta: string }[];
  /** Opens the files of the request. */
  token?: string;
};

/** The steps of a request, by the codes that say how far it has come. */
export type Step =
  'DADOS_PESSOAIS' | 'VINCULO_EMPREGATICIO' | 'CONTATO' | 'FOTO' | 'DEPENDENTE' | 'REVISAO' | 'TERMO_CIENCIA';

export type RequestKind = 'RENOVACAO' | 'CREDENCIAMENTO' | 'EDICAO';

/** A request for a credential, with all that it holds. */
export type CredentialRequest = RequestSummary & {
  tipo: string;
  razaoSocial?: string;
  cnpj?: string;
  cpf?: string | number;
  ctpsNumero?: string | null;
  ctpsSerie?: string | null;
  nome?: string;
  sobrenome?: string;
  pedido: {
    /** Saved last; empty before the first. */
    passo: Step | '';
    tipo: RequestKind;
    /** Sent for analysis. */
    finalizar: boolean;
    ip: string;
    canal: string;
    titular: Holder;
    dependentes: Dependent[];
  };
};

/** The employer as a check knows it. */
export type Company = { razaoSocial?: string; cnpj?: string };

/** A request of the family that was sent once. Times are local: "yyyy-MM-dd HH:mm:ss". */
export type PastRequest = {
  /** Its protocol number. */
  id: number;
  tipo: string;
  situacao: string;
  dtEnvioCliente?: string;
  dtAprovacao?: string;
  dtReprovacao?: string;
  nomeTitular?: string;
  parecer?: { justificativa?: string; detalhe?: string };
};
