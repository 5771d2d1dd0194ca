export type Method = 'CREDITO' | 'DEBITO' | 'BOLETO';

/** Something that a person has to pay: a month of a course, an enrolment. */
export type Charge = {
  id: number;
  /** Whose it is; everybody of the family may pay it. */
  owner: string;
  /** Such as "Mensalidade". It stands before the person's name. */
  tipo: string;
  nome: string;
  uo: number;
  valor: number;
  /** The last day on which it can be paid. */
  dueOn: string;
  meios: Method[];
  /** The code of the text that says why it can't be paid here. */
  alerta?: string;
  isCancelled?: true;
};

export type PaymentOrder = {
  id: number;
  payer: string;
  /** The charges that it pays, by their numbers. */
  charges: number[];
  /** When it was made, in UTC. */
  data: string;
  meio: Method;
  situacao: 'EM_ABERTO' | 'PAGO' | 'CANCELADO' | 'REJEITADO' | 'ESTORNADO';
  /** Online, or at a unit. */
  origem: 'CRD' | 'PDV';
  observacao?: string;
  /** Opens its bank slip and the bank's page, which have no log-in. */
  token: string;
  /** For a debit card: whether its holder agreed, and how often the order is still read until that shows; 0: never. */
  bank?: { agreed: boolean; looks: number };
};

export type SavedCard = {
  id: number;
  owner: string;
  tipo: 'CREDITO' | 'DEBITO';
  bandeira: string;
  ultimos_digitos: string;
  validade: { mes: string; ano: string };
  /** The first one to be offered. */
  principal: boolean;
  /** Something is still paid with it: it can't be deleted. */
  isInUse?: boolean;
};

declare module '../state.ts' {
  interface State {
    payments: { charges: Charge[]; orders: PaymentOrder[]; cards: SavedCard[]; nextId: number };
  }
}
