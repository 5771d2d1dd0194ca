import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Notice } from '#/components/Notice';
import { QrCode } from '#/components/QrCode';
import { RichText } from '#/components/RichText';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { showWords, type Words } from '#/contexts/askInWords';
import { dismissDialogs, showDialog } from '#/contexts/dialogs';
import { useWayBack } from '#/contexts/keptWork';
import { remaining, useSecondsUntil } from '#/contexts/sessionClock';
import { useRepeated } from '#/contexts/useRepeated';
import { copyText } from '#/platform/clipboard';
import { toast } from '#/platform/toast';
import { Total } from '#/screens/Paying/PaymentSummary';
import { pixOrder } from '#/screens/TicketOrder/knownOrder';
import { readPix, type TicketPayment } from '#/screens/TicketOrder/orderStanding';
import { purchaseClock } from '#/screens/TicketOrder/purchaseClock';
import { readTicketOrder } from '#/screens/TicketOrder/ticketOrder';
import { usePixSettings } from '#/screens/TicketOrder/ticketSettings';
import { myTickets, toMyTickets } from '#/screens/TicketPayment/ticketsStack';
import { type Code, isSame } from '#/services/ticketRecords';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';
import { MAX_WIDTH } from '#/utils/metrics';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

const waits: Words = ['ticketMessages', 'COD_BILHETERIA_PAGAMENTO_PIX_AGUARDANDO_CONFIRMACAO'];
const expired: Words = ['ticketMessages', 'COD_BILHETERIA_PAGAMENTO_PIX_EXPIRADO'];

const expiredButHeld = {
  title: 'O código Pix expirou',
  messageDescription:
    'Não pague mais este código. Se você já pagou, os ingressos vão aparecer em "Meus pedidos". Se não, eles continuam reservados: gere outro código para pagar.',
};

/** Says that the code has expired. The tickets may still be held: the purchase has a time of its own. */
async function tellExpired(order: Code) {
  const open = await readTicketOrder();
  const isHeld = open.kind === 'accepted' && !!open.data && isSame(open.data.codigoPedido, order);
  await (isHeld && !purchaseClock.isOver()
    ? showDialog(expiredButHeld)
    : showWords(expired, { $NUMERO_PEDIDO: order }));
}

/** The server's text for a failed payment speaks of a refused card: people would pay again. */
const notAnswered = {
  title: 'Atenção',
  messageDescription:
    'Ocorreu um erro no servidor ao consultar a situação do PIX. Tente novamente mais tarde.',
};

type Props = {
  order: Code;
  tickets: number;
  total: number;
  /** What is copied into the bank's app. */
  code: string;
  /** Until then the code can be paid. */
  endsAt: number;
  onPaid: (payment: TicketPayment) => unknown;
  /** The code has expired, and the person has been told. */
  onOver: () => unknown;
};

/** A Pix that waits to be paid in the bank's app. It notices by itself when that has happened. */
export function PixCode({ order, tickets, total, code, endsAt, onPaid, onOver }: Props) {
  const { text, button } = useScreenText('TELA_BILHETERIA_AGUARDANDO_PIX', 'ticketScreens');
  const { pollingTime } = usePixSettings();
  const seconds = useSecondsUntil(endsAt);
  const { width } = useWindowDimensions();
  // The phone may end this app while the bank's is open. The next start then leads to the list of purchases.
  useWayBack(myTickets);
  useEffect(() => void pixOrder.keep(order), [order]);

  const look = useRepeated(async () => {
    const isLate = Date.now() >= endsAt;
    const state = await readPix(order);
    const isPaid = typeof state === 'object';
    if (!isPaid && state !== 'expired' && !(state === 'waiting' && isLate)) return state;
    // Closes the one that says to wait.
    dismissDialogs();
    if (isPaid) {
      await onPaid(state);
      return 'paid';
    }
    await tellExpired(order);
    await onOver();
    return 'expired';
  }, pollingTime);
  const isOver = !seconds;
  useEffect(() => {
    if (isOver) look();
  }, [isOver, look]);

  const check = async () => {
    const state = await look();
    if (state === 'waiting') await showWords(waits, { $NUMERO_PEDIDO: order });
    else if (state !== 'paid' && state !== 'expired') await showDialog(notAnswered);
  };
  const copy = async () => {
    if (!(await copyText(code))) toast('Não foi possível copiar o código.');
  };

  // Shown until `look` has an answer, as without a connection.
  if (isOver) {
    return (
      <Notice
        feature="tickets"
        title="O código Pix expirou"
        text='Não pague mais com ele. Se você já pagou, veja em "Meus pedidos" se o pagamento chegou.'
        action={{ title: strings.drawerMenu.myOrders, onPress: toMyTickets }}
      />
    );
  }

  return (
    <>
      <View>
        <TolvText>{fill(text('texto2'), { $QTDE_INGRESSO: tickets })}</TolvText>
        <Total label={text('texto1')} amount={total} />
      </View>
      <RichText>{text('texto3')}</RichText>
      <View style={styles.code}>
        <QrCode value={code} size={Math.min(width, MAX_WIDTH) / 2} />
      </View>
      <TolvText style={styles.text}>{code}</TolvText>
      <TolvButton title={button('copiarCodigo').trim()} onPress={copy} />
      <TolvText style={styles.time}>
        {fill(text('texto4'), { $TEMPO_EXPIRACAO: remaining(seconds).padStart(5, '0') })}
      </TolvText>
      <TolvButton look="secondary" title={button('validarMeuPagamento').trim()} onPress={check} />
    </>
  );
}

const styles = StyleSheet.create({
  code: { alignItems: 'center' },
  text: { padding: theme.gap, borderRadius: theme.radius.field, backgroundColor: theme.colors.grey },
  time: { textAlign: 'center' },
});
