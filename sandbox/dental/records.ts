export type Inscribed = {
  codigoInscrito: number;
  credencial: number;
  email: string;
  telefones: { tipo: string; numero: string }[];
  aceitaSms: boolean;
  periodos: string[];
  unidades: { cod_uo: number; uo: string }[];
  situacao: 'Inscrito' | 'Cancelado';
  tsCancelamento?: string;
};

export type Answered = { QUEST_CODIGO: string; RESP_CODIGO: string; RESP_TEXTO?: string };

export type Inscription = {
  numeroInscricao: number;
  /** The holder's credential. */
  family: number;
  codigoPrograma: number;
  editavel: boolean;
  dtValidade: string;
  tsReconfirmacao?: string;
  inscritos: Inscribed[];
  questionarioRespostas: Answered[];
};

/** Somebody who may come to an evaluation. */
export type Called = { credencial: number; unit: number; until: string; at?: string };

declare module '../state.ts' {
  interface State {
    /** Set if nobody can enrol now. */
    isDentalClosed: boolean;
    dental: {
      inscriptions: Inscription[];
      called: Called[];
      /** The last day on which a family can say that it still wants care, by its holder's credential. */
      asked: Record<number, string>;
      nextId: number;
    };
  }
}
