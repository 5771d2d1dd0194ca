import { list, operation, record } from '#/services/call';

/** Sent back as it came. */
export type Id = number | string;

export type Method = 'CREDITO' | 'DEBITO' | 'BOLETO' | 'PIX';

/** Something that a family has to pay. */
export type PendingCourse = {
  id: Id;
  nome?: string;
  uo_nome: string;
  valor: number;
  dt_vencimento: string;
  /** The code of the text that says why it can't be paid here. */
  alerta?: string;
  /** "VENCIDO" is overdue. */
  situacao: string;
  meios_pagamento: Method[];
  credencial: Id;
};

/** A card as it is typed, with the code of its brand. */
export type TypedCard = {
  nome_portador: string;
  numero: string;
  bandeira: string;
  cvv: string;
  validade: { mes: string; ano: string };
};

export type SavedCard = {
  id: Id;
  tipo: 'CREDITO' | 'DEBITO';
  /** The one that is offered first. */
  principal?: boolean;
  bandeira: string;
  ultimos_digitos: string;
  validade?: { mes?: string; ano?: string };
};

/** A card brand or another way to pay. */
export type PaymentOption = { codigo: string; nome: string; tipo: Method; imagem_url?: string };

export type PaymentRequest = {
  pedido: {
    valor_total?: number;
    parcelas?: number;
    itens: { valor: number; nome: string; quantidade: 1; id: Id; tipo: 'CURSO' }[];
  };
  cartao: (TypedCard & { gravar_cartao: boolean }) | { id: Id; cvv: string } | null;
  boleto: boolean;
  cliente: {
    nome?: string;
    tipo: 'F';
    documento?: string;
    email?: string;
    endereco: Record<string, unknown> | null;
  };
};

/** How somebody wants to pay; with a card, what the bank needs to know of it. */
export type PaymentChoice = { method: Method; cartao: PaymentRequest['cartao'] };

export type PaymentResult = {
  cod?: string;
  /** As text here, as a number in the lists. */
  pedido_id?: Id;
  boleto?: { url?: string };
  /** The bank's page, on which the holder of a debit card agrees. */
  debito?: { url?: string };
};

export type PaymentOrder = {
  /** For the servers; `pedidoId` is the number that people are told. */
  id: Id;
  pedidoId: Id;
  qtd_itens?: number;
  valor_total: number;
  /** When it was made, paid or not. */
  data: string;
  meio_pagamento?: string;
  situacao?: string;
  observacao?: string;
};

export type PaymentOrderDetails = {
  situacao?: string;
  itens?: {
    id: Id;
    nome: string;
    descricao?: string | { tipo?: string; nome_aluno?: string };
    valor: number;
    /** Records of one field each. */
    metadados?: Record<string, string>[];
  }[];
  pagamento?: {
    meio_pagamento?: string;
    /** "CRD" is online, "PDV" at a unit. */
    origem_baixa?: string;
    boleto?: { url?: string };
  };
};

/** What the member API does with money: course fees, and the charge of an enrolment. */
export const paymentService = {
  fetchPendingPaymentCourses: operation<PendingCourse[]>('member', 'GET api/pagamentos/cursos', list),
  /** Only a refusal of the card says that nothing was paid; see `payOnce`. */
  doPayCourses: operation<PaymentResult>('member', 'POST api/pagamentos/pagar'),
  fetchPaymentsDone: operation<PaymentOrder[]>('member', 'GET api/pagamentos/pedidos/', list),
  fetchPaymentDetails: operation<PaymentOrderDetails>('member', 'GET api/pagamentos/pedidos/{id}', record),
  fetchOrderSummary: operation<{ situacao?: string }>(
    'member',
    'GET api/pagamentos/pedidos/{id}?resumo=true',
  ),
  fetchPaymentOptions: operation<PaymentOption[]>('member', 'GET api/pagamentos/meios-de-pagamento', list),
  fetchPaymentCards: operation<SavedCard[]>('member', 'GET api/pagamentos/cartoes', list),
  deletePaymentCard: operation('member', 'DELETE api/pagamentos/cartoes/{id}'),
};
