import { useState } from 'react';
import { remaining, useSecondsUntil } from '#/contexts/sessionClock';
import { usePixSettings } from '#/screens/TicketOrder/ticketSettings';
import type { Purchase } from '#/screens/Tickets/purchases';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';
import { dateUtils, readDate } from '#/utils/dateUtils';

const MINUTE = 60_000;

/** How long the Pix code of an order can still be paid; nothing for an order that waits for no Pix. */
export function usePixTime(order: Purchase) {
  const { initialTime } = usePixSettings();
  const { text, button } = useScreenText('TELA_BILHETERIA_LISTAGEM_PIX', 'ticketScreens');
  const [shownAt] = useState(Date.now);
  const { meioPagamento, statusPedido, tempoExpiracaoPix, dataCriacaoPedido, readAt } = order;
  const isWaiting = meioPagamento === 'PIX' && !/Confirmado|Estorn/.test(statusPedido);
  const endsAt =
    tempoExpiracaoPix === undefined
      ? shownAt + initialTime * MINUTE
      : readAt + Number(tempoExpiracaoPix) * 1000;
  const seconds = useSecondsUntil(isWaiting ? endsAt : undefined);
  if (!isWaiting) return undefined;

  if (seconds) {
    const time = remaining(seconds).padStart(5, '0');
    return {
      endsAt,
      text: fill(text('texto1'), { $TEMPO_EXPIRACAO: time }),
      button: button('acessarCodigoPix'),
    };
  }
  // 0: the code had expired before the order was read. It had lasted for the usual minutes since the purchase.
  const bought = readDate(dataCriacaoPedido)?.getTime() ?? endsAt;
  const end = Number(tempoExpiracaoPix) === 0 ? bought + initialTime * MINUTE : endsAt;
  const time = dateUtils.getDate(end, "dd/MM/yyyy 'às' HH:mm");
  return { endsAt: end, text: fill(text('texto2'), { $TEMPO_EXPIRACAO: time }) };
}
