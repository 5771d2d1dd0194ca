type Address = {
  tipoEndereco: string;
  /** "Rua", "Avenida". */
  titulo?: string;
  logradouro?: string;
  numero?: string;
  complemento?: string;
  bairro?: string;
  cidade?: string;
  /** The state's name; `uf` has its two letters. */
  estado?: string;
  uf?: string;
  cep?: string;
};

/** All that the organisation may know of a member. */
export type MemberRecord = {
  credencial: number;
  /** The last digit of the credential's number: the one in its bars, and the one that is read. */
  digitoDoCodigoDeBarras: string;
  digitoDaExibicao: string;
  nomeDoCredenciado: string;
  dataDeNascimento: string;
  sexo: string;
  estadoCivil: string;
  enumEstadoCivil: string;
  escolaridade: string;
  enumEscolaridade: string;
  nacionalidade: string;
  cpf: string;
  documentos: { tipo: string; numero: string; emissor: string }[];
  filiacao: { tipo: string; nome: string }[];
  enderecos: Address[];
  telefones: { numero?: string; tipo: string }[];
  credenciadoEmail: string;
  /** What may be sent to them; where and when they said so. */
  autorizacaoContato: {
    sms?: boolean;
    push?: boolean;
    email?: boolean;
    canalAtualizacao?: string;
    dataAtualizacao?: string;
  };
  vinculoEmpregaticio: {
    tipo?: string;
    nome?: string;
    cnpj?: string;
    ctps?: { numero?: string; serie?: string };
  };

  tipoDaCredencial: string;
  descricaoDaCredencial: string;
  categoria: string;
  abrangencia: string;
  dataDeValidade: string;
  validadeExpirada: boolean;
  permiteRenovacaoCredencial: boolean;
  validadeExameDermatologico: string;
  textoExameDermatologico: string;
};

/** A member of the family group, or a visitor, as the member API gives them. */
export type Person = Partial<MemberRecord> & {
  /** The holder of the family's credentials, and how many depend on them. */
  ehTitular?: boolean;
  numeroDeDependentes?: number;
  /** Whoever is logged in, and who is hidden from them. */
  ehPrincipal?: boolean;
  oculto?: boolean;

  /** Only visitors have these; the last is set once they have become a member. */
  id?: number;
  nome?: string;
  celular?: string;
  credenciamentoEm?: string;
};
