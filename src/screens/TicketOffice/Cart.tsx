/*
 * Shows the chosen tickets by session with their total, and leads on to payment or, if the order
 * costs nothing, to its confirmation. The outer component asks for the order and owns the busy
 * state. It hands `cover` down to the sessions, so that their changes and those made here show as
 * busy on the one screen. The main button checks the terms first, then the seats without a ticket
 * type, and only then chooses between paying and confirming.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Answered } from '#/components/Answered';
import { CheckBox } from '#/components/form/CheckBox';
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { Sum } from '#/components/Sum';
import { TolvButton } from '#/components/TolvButton';
import { askInWords, showWords } from '#/contexts/askInWords';
import { CartSession } from '#/screens/TicketOffice/CartSession';
import { confirmFreeOrder } from '#/screens/TicketOffice/changeOrder';
import { giveUntypedBack, goesOnWithout, untypedSeats } from '#/screens/TicketOffice/giveBack';
import { hasCategory } from '#/screens/TicketOffice/seats/seats';
import { tellWhyNot } from '#/screens/TicketOffice/tellWhyNot';
import { useCart } from '#/screens/TicketOffice/useCart';
import { useCover } from '#/screens/TicketOrder/useCover';
import { NoOrder } from '#/screens/TicketPayment/NoOrder';
import { tellIfEnded } from '#/screens/TicketPayment/orderEnd';
import { PurchaseTime } from '#/screens/TicketPayment/PurchaseTime';
import { ticketsStack, toEvents, toSummary } from '#/screens/TicketPayment/ticketsStack';
import { TicketService } from '#/services/ticketOffice';
import type { TicketOrder } from '#/services/ticketRecords';
import { plainText } from '#/store/markup';
import { useScreenText } from '#/store/texts';
import { price, sumOf } from '#/utils/money';
import { theme } from '#/utils/theme';

/** What was chosen, before it is paid. */
export default function Cart() {
  const order = useCart();
  const [busy, cover] = useCover();
  return (
    <Screen title="Ingressos selecionados" top={<PurchaseTime isCart />} busy={busy}>
      <Answered query={order}>
        {(open) => (open ? <Content order={open} cover={cover} /> : <NoOrder />)}
      </Answered>
    </Screen>
  );
}

type Props = { order: TicketOrder; cover: ReturnType<typeof useCover>[1] };

function Content({ order, cover }: Props) {
  const navigation = ticketsStack.useNavigation();
  const { text, button } = useScreenText('TELA_BILHETERIA_VENDA_CARRINHO_COMPRA', 'ticketScreens');
  const [accepted, setAccepted] = useState(false);
  const sessions = order.eventoSessao;
  // Seats without a ticket type are left out of the count and the total; `untyped` deals with
  // them.
  const tickets = sessions.flatMap(({ ingressos }) => ingressos).filter(hasCategory);
  const untyped = untypedSeats(sessions);
  const total = sumOf(tickets.map(({ valorIngresso }) => valorIngresso));
  // The order's own total goes before the sum of the tickets, which only stands in when that total
  // is absent. An order total of 0 is therefore free even if the tickets add up to 50.
  const isFree = (order.valorTotalPedido ?? total) <= 0;
  // The label of the check box is plain text, which would lose the links, so they are picked out
  // and shown beneath it. Without a match this is undefined and nothing is drawn.
  const links = text('texto3')
    .match(/<a\b[\s\S]*?<\/a>/gi)
    ?.join(' ');

  // On a refusal, `tellIfEnded` has the first word; the general explanation follows only if it
  // gives nothing truthy.
  const pay = async () => {
    const answer = await TicketService.doStartPayment();
    if (answer.kind !== 'accepted') {
      return (await tellIfEnded()) || tellWhyNot(answer, 'COD_BILHETERIA_ERRO_GENERICO');
    }
    // The ticket office expects this call twice.
    TicketService.doStartPayment();
    navigation.navigate('ticketPayment');
  };
  const confirm = async () => {
    if (!(await askInWords(['ticketMessages', 'COD_BILHETERIA_VENDA_CONFIRMACAO_PEDIDO_GRATUITO']))) return;
    // What comes back here is a refusal, so a truthy value means that the order was not confirmed.
    const refusal = await cover(confirmFreeOrder(order.codigoPedido));
    if (refusal) {
      // Only this answer has its code there.
      const cod = refusal.kind === 'refused' && refusal.data?.data?.codigoRetorno;
      // Without a code in the answer, the message for free orders is used.
      return tellWhyNot(refusal, cod || 'COD_BILHETERIA_PEDIDO_GRATUITO_ERRO');
    }
    navigation.dispatch(toSummary({ order: { codigoPedido: order.codigoPedido }, isPaid: false }, 0));
  };
  const goOn = async () => {
    if (!accepted) return showWords(['ticketMessages', 'COD_BILHETERIA_CARRINHO_ACEITE_TERMO']);
    if (untyped.length) {
      // Here a falsy result stops the way, unlike in `confirm`. The seats are given back only
      // after the person agrees to go on without them.
      if (!(await goesOnWithout(untyped)) || !(await cover(giveUntypedBack(untyped)))) return;
      // `NoOrder` goes on from an empty cart.
      if (!tickets.length) return;
    }
    return isFree ? confirm() : pay();
  };

  return (
    <>
      {sessions.map((session, i) => (
        <CartSession key={session.codigoSessao ?? i} session={session} cover={cover} />
      ))}
      {tickets.length > 0 && (
        <Sum label="Total" amount={price(total)} count={`${tickets.length} Ingresso(s)`} />
      )}
      <CheckBox label={plainText(text('texto3'))} checked={accepted} onChange={setAccepted}>
        {links && <RichText>{links}</RichText>}
      </CheckBox>
      <View style={styles.buttons}>
        <TolvButton title={button(isFree ? 'finalizar' : 'continuar')} onPress={goOn} />
        <TolvButton look="secondary" title={button('voltar')} onPress={toEvents} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ buttons: { gap: theme.space.s } });
