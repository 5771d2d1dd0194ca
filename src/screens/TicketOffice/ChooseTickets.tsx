/*
 * Lets somebody set how many tickets of each category they want for the chosen session, then goes
 * on to the cart. `useTicketCounts` holds the counts and the sum, while this screen guards the two
 * ways out: forward needs at least one ticket, and back needs consent before the place is left.
 * Changes and the confirmation run under one cover, which marks the screen as busy.
 */
import { useState } from 'react';
import { Answered } from '#/components/Answered';
import { MessageBar } from '#/components/MessageBar';
import { Rows } from '#/components/Rows';
import { Screen } from '#/components/Screen';
import { Sum } from '#/components/Sum';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { showWords } from '#/contexts/askInWords';
import { LimitLine } from '#/screens/TicketOffice/LimitLine';
import { PriceRow } from '#/screens/TicketOffice/PriceRow';
import { useChosenSession, wantsToLeave } from '#/screens/TicketOffice/queue';
import { tellWhyNot } from '#/screens/TicketOffice/tellWhyNot';
import { useTicketCounts } from '#/screens/TicketOffice/useTicketCounts';
import { useCover } from '#/screens/TicketOrder/useCover';
import { PurchaseTime } from '#/screens/TicketPayment/PurchaseTime';
import { ticketsStack } from '#/screens/TicketPayment/ticketsStack';
import { sessionTime } from '#/screens/Tickets/sessionTime';
import { purchaseLimit } from '#/services/ticketRecords';
import { useScreenText } from '#/store/texts';
import { price } from '#/utils/money';

const TEXT = 'TELA_BILHETERIA_VENDA_DETALHE_INGRESSO_SEQUENCIAL';

/** How many tickets of each price, for a session without numbered seats. */
export default function ChooseTickets() {
  const navigation = ticketsStack.useNavigation();
  // A session must have been chosen before this screen opens: its fields are read at once, with no
  // fallback.
  const chosen = useChosenSession()!;
  const { session, place } = chosen;
  const { query, isHeld, taken, quantity, total, change, confirm } = useTicketCounts(session.codSessao);
  const { text } = useScreenText(TEXT, 'ticketScreens');
  // Set by pressing on without a ticket. The bar also looks at the quantity, so it goes as soon as
  // one is chosen, even before its three seconds are over.
  const [isMissing, setIsMissing] = useState(false);
  const [busy, cover] = useCover();

  const goOn = async () => {
    if (!quantity) return setIsMissing(true);
    // Tickets that are not held yet must be confirmed first, and a refusal keeps the person here.
    // Those already held skip this, and are stopped only if the single entry in `taken` has a
    // category name containing "infantil", in capitals or not.
    if (!isHeld) {
      const refusal = await cover(confirm());
      if (refusal) return tellWhyNot(refusal, 'COD_BILHETERIA_ERRO_GENERICO');
    } else if (taken.length === 1 && /infantil/i.test(taken[0]!.nomeCategoria)) {
      return showWords(['ticketMessages', 'COD_BILHETERIA_ERRO_SEQUENCIAL_NAO_PERMITIDO_SOMENTE_INFANTIL']);
    }
    navigation.navigate('selectedTickets');
  };
  const leave = async () => {
    // The place is given up only after consent, and before the screen closes. Declining leaves
    // both as they were.
    if (!(await wantsToLeave(chosen))) return;
    place.leave();
    navigation.goBack();
  };

  // Each row may grow by what the limit leaves over: with a limit of 6, 4 tickets in all and 1 of
  // this kind, its `most` is 1 + 6 - 4 = 3.
  return (
    <Screen
      title={sessionTime(session.dataEvento)}
      top={<PurchaseTime />}
      onBack={leave}
      busy={busy}
      foot={
        query.data && (
          <>
            {quantity > 0 && (
              <Sum label={text('texto9')} amount={price(total)} count={`${quantity} Ingresso(s)`} />
            )}
            <MessageBar
              visible={isMissing && !quantity}
              icon="circle-alert"
              text="Escolha ao menos um ingresso para seguir."
              duration={3000}
              onHide={() => setIsMissing(false)}
            />
            <TolvButton title="Selecionar" onPress={goOn} />
          </>
        )
      }
    >
      <Answered query={query}>
        {(kinds) => (
          <>
            <TolvText>Esta atividade não tem assentos marcados.</TolvText>
            <LimitLine session={session} screen={TEXT} />
            <Rows>
              {kinds.map((kind) => (
                <PriceRow
                  key={kind.codigoCategoria}
                  name={kind.nomeCategoria}
                  cost={kind.valor}
                  description={kind.descricao}
                  count={kind.count}
                  most={kind.count + purchaseLimit(session) - quantity}
                  onChange={(next) => cover(change(kind, next))}
                />
              ))}
            </Rows>
          </>
        )}
      </Answered>
    </Screen>
  );
}
