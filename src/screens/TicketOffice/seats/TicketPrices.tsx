/*
 * Lists the price categories of the chosen session, with cost and description, on a screen of its
 * own that ChooseSeats opens. It only reads: the prices come from hallOf, the same question that
 * ChooseSeats asks.
 */
import { Answered } from '#/components/Answered';
import { Rows } from '#/components/Rows';
import { Screen } from '#/components/Screen';
import { useChosenSession } from '#/screens/TicketOffice/queue';
import { hallOf } from '#/screens/TicketOffice/seats/hall';
import { ticketsStack } from '#/screens/TicketPayment/ticketsStack';
import { TicketRow } from '#/screens/Tickets/TicketRow';
import { useAnswer } from '#/services/query';

/** What the seats of a session cost. */
export default function TicketPrices() {
  const navigation = ticketsStack.useNavigation();
  const { event, session } = useChosenSession()!;
  const path = { session: session.codSessao, venue: event.local?.id };
  // An infinite staleTime means that an answer already held for this session and venue never
  // counts as old, so opening the prices need not load the hall again.
  const hall = useAnswer(hallOf, { path }, { staleTime: Number.POSITIVE_INFINITY });
  return (
    <Screen left="close" title="Valor do ingresso" onBack={navigation.goBack}>
      <Answered query={hall}>
        {({ prices }) => (
          <Rows>
            {prices.map(({ codigoCategoria, nomeCategoria, valor, descricao }) => (
              <TicketRow
                key={codigoCategoria}
                category={nomeCategoria}
                cost={valor}
                description={descricao}
              />
            ))}
          </Rows>
        )}
      </Answered>
    </Screen>
  );
}
