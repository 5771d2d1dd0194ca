/** A text of the organisation, found by its code. Its texts and buttons stand in lists or in plain fields. */
export type TextRecord = {
  cod: string;
  titulo?: string;
  conteudo?: string;
  conteudos?: { id: string; conteudo: string }[];
  botao?: string;
  botoes?: { id?: string; texto: string; padrao?: boolean; rota?: string; url?: string }[];
  /** Links to screens of the app, each put in the place of its `chave`. */
  rotas?: { rota: string; chave: string; texto: string }[];
  [field: string]: unknown;
};

/** The short name and the help text of an attachment, a field or a state. */
export type Tags = {
  etiquetas: { cod: string; titulo: string; descricao?: string; tooltip?: string; botao?: string }[];
};

/** One kind of booking in the scheduling menu. */
export type MenuEntry = { id: string; tipo: string; tags: string[] };

/** The units where the attendance desk can be booked. */
export type Units = {
  unidades: {
    cod_uo: number;
    uo: string;
    tipo: string;
    funcionamento: string;
    /** Weekdays, 0 = Sunday. */
    dias: number[];
  }[];
};

/** What to know before a booking at one unit. */
export type UnitInstruction = { uo: number | string; titulo: string; conteudo: string };

type Option = { cod: string; titulo: string; descricao?: string; [field: string]: unknown };

/** What the forms of a credential request offer and ask for. */
export type Forms = {
  anexo: {
    cod: string;
    maximoArquivos: number;
    tipos: string[];
    tiposDeUploads?: ('foto' | 'arquivo')[];
    obrigatorio: boolean;
    anexos?: unknown[];
    placeholder?: string;
    tooltip?: string;
  }[];
  pergunta: { cod: string; conteudo: string; descricao?: string; opcoes: Option[]; obrigatorio: boolean }[];
  tipoCliente: (Option & { textoAnexos?: string; perguntas?: string[]; anexos: string[] })[];
  orgaoEmissorDocumento: Option[];
  tipoDocumento: (Option & { exigeOrgaoEmissor: boolean })[];
  filiacao: Option[];
  filiacaoRelacao: (Option & { valor: string[] })[];
  parentescoDependente: (Option & {
    /** Attachments that the kinship needs. */
    anexos?: string[];
    /** In years; 0 sets no bound. */
    idadeMinima?: number;
    idadeMaxima?: number;
    /** Most dependents of this kinship; 0 sets no bound. */
    limite?: number;
    /** Kinships that the order must already hold. */
    requisitosParentesco?: string[];
  })[];
  nome: Option[];
  sobrenome: Option[];
  sexo: (Option & { tipo: string })[];
  estadoCivil: Option[];
  escolaridade: Option[];
  faixaSalarial: (Option & { valor: number })[];
  rendaFamiliar: (Option & { valor: number })[];
  estado: Option[];
  resultadoPedido: WeekdayText[];
  resultadoPedidoAnalise: WeekdayText[];
};

/** The code of a text that holds on some weekdays, 1 = Sunday, or on holidays. */
type WeekdayText = { cod: string; feriado: boolean; dias: number[] };
