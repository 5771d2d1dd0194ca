import { against, changeOnce } from '#/contexts/changeOnce';
import { readPurchases } from '#/screens/Tickets/readPurchases';
import { ticketsOf } from '#/screens/Tickets/ticketsOf';
import { type Answer, readAs } from '#/services/call';
import { TicketService } from '#/services/ticketOffice';
import { type Code, isSame, type TicketPurchase } from '#/services/ticketRecords';
import { explain, explainCode } from '#/store/explain';
import { formatDateSendApi, readDate } from '#/utils/dateUtils';
import type { DialogContent } from '#/utils/dialogContent';

type Session = TicketPurchase['itensPedido'][number];

/** The last day on which a session's tickets can be given back; null when nobody can read it. */
export function lastDayOf({ ingressos }: Session) {
  const deadline = ingressos.find(({ status }) => status !== 'CANCELADO')?.dataLimiteDevolucao;
  const day = deadline === undefined ? new Date() : readDate(deadline ?? undefined);
  return day && formatDateSendApi(day);
}

/** The whole last day counts. */
export const isLate = (session: Session, now = new Date()) =>
  (lastDayOf(session) ?? '') < formatDateSendApi(now);

/** What became of a return. */
export type Returned = 'done' | 'late' | Answer;

/** Gives tickets of one session back. If the answer leaves that open, the state of the tickets tells whether it was done. */
export async function refundTickets(order: Code, session: Session, codes: string[]): Promise<Returned> {
  if (isLate(session)) return 'late';
  const outcome = await changeOnce({
    kind: `return ${order} ${codes}`,
    wish: codes,
    send: () =>
      TicketService.deleteReturnTicketPayment({
        path: { order, session: session.codigoSessao },
        query: { CODE_INGRESSO: codes.join(';') },
      }),
    look: () =>
      readAs(readPurchases({}), (orders) => {
        const returned = orders
          .filter(({ codigoPedido }) => isSame(codigoPedido, order))
          .flatMap(ticketsOf)
          .filter(({ ticket }) => ticket.status === 'CANCELADO')
          .map(({ ticket }) => ticket.qrCodeIngresso);
        return codes.every((code) => returned.includes(code));
      }),
  });
  return against(outcome) ?? 'done';
}

const texts = {
  done: 'COD_BILHETERIA_DEVOLUCAO_INGRESSO_SUCESSO',
  late: 'COD_BILHETERIA_DEVOLUCAO_INGRESSO_DATA_ESTORNO_NAO_PERMITIDA',
};

const failed = {
  title: 'Atenção',
  messageDescription:
    'Erro no servidor. Não foi possível devolver os ingressos.\n Tente novamente mais tarde.',
};

const whenUnknown = {
  title: 'Atenção',
  messageDescription:
    'Ainda não sabemos se os ingressos foram devolvidos. Quando a conexão voltar, veja a situação deles em "Meus pedidos".',
};

/** The dialog that tells the person. */
export const outcomeInWords = (outcome: Returned): Promise<DialogContent> =>
  typeof outcome === 'string'
    ? explainCode(texts[outcome])
    : explain(outcome, { fallback: failed, whenUnknown });
