/** Codes that the enrolment server sends. Each is also the code of the text that explains it. */
export const BLOCKED = 'COD_INSCRICAO_FILA_BLOQUEADO';
export const SOLD_OUT = 'COD_INSCRICAO_FILA_VAGAS_ESGOTADAS';
export const UNREADABLE = 'COD_INSCRICAO_FILA_CONSULTA_ERRO';
export const UNPAID = 'COD_INSCRICAO_PENDENTE_PAGAMENTO';
