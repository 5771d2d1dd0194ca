/*
 * Draws one session of the cart in one of two ways: numbered seats get a row each that can be
 * removed, other tickets get one row per category with a counter. Giving something back asks
 * first, adding does not. The changes run under the `cover` of the cart, which marks the whole
 * screen as busy; this component keeps no state and draws what the order holds.
 */
import { StyleSheet, View } from 'react-native';
import { Rows } from '#/components/Rows';
import { TolvText } from '#/components/tolvText';
import { askInWords } from '#/contexts/askInWords';
import { changeCount, countOf } from '#/screens/TicketOffice/changeCount';
import { giveSeatBack, leaveQueueIfEmpty } from '#/screens/TicketOffice/giveBack';
import { PriceRow } from '#/screens/TicketOffice/PriceRow';
import { hasCategory } from '#/screens/TicketOffice/seats/seats';
import type { useCover } from '#/screens/TicketOrder/useCover';
import { EventCard } from '#/screens/Tickets/EventCard';
import { seatName } from '#/screens/Tickets/seatName';
import { TicketRow } from '#/screens/Tickets/TicketRow';
import { isSame, type OrderSession, type OrderTicket } from '#/services/ticketRecords';
import { dateUtils } from '#/utils/dateUtils';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

type Props = {
  session: OrderSession;
  cover: ReturnType<typeof useCover>[1];
};

/** A session of the order, with its seats or with the number of its tickets. */
export function CartSession({ session, cover }: Props) {
  const { codigoSessao = '', ingressos, tipoEvento } = session;
  const values = {
    $NOME_ATIVIDADE: StringUtils.capitalizeAllWords(session.nome),
    $NOME_UNIDADE: session.unidade?.nome ?? '',
    $DATA_HORA_SESSAO: dateUtils.getDateStringFormatted(session.dataEvento),
  };
  // The kind becomes part of the message code: `NUMERADA` gives
  // `COD_BILHETERIA_NUMERADA_CONFIRMACAO_DEVOLVER_ASSENTO`. Entries in `more` win over the
  // session's values of the same name.
  const agrees = (kind: string, more: Record<string, string> = {}) =>
    askInWords(['ticketMessages', `COD_BILHETERIA_${kind}_CONFIRMACAO_DEVOLVER_ASSENTO`], {
      values: { ...values, ...more },
    });

  const removeSeat = async ({ codigoCadeiraSvg: seat }: OrderTicket) => {
    if (!(await agrees('NUMERADA', { $CODIGO_ASSENTO: seat ?? '' }))) return;
    await cover(giveSeatBack(codigoSessao, seat));
  };
  // Changes the count by one ticket of the given one's category.
  const change = async ({ codigoCategoria }: OrderTicket, step: 1 | -1) => {
    if (step < 0 && !(await agrees('SEQUENCIAL'))) return;
    // The queue is looked at only once the change has gone through, and both steps stay under one
    // cover. If the change rejects, the second step is skipped.
    const changing = changeCount(codigoSessao, codigoCategoria, ingressos, step);
    await cover(changing.then(() => leaveQueueIfEmpty(codigoSessao)));
  };

  // Keeps the first ticket of each category to stand for its row: with the categories 5, 5, 8 the
  // tickets at 0 and 2 remain. Their order stays that of the session.
  const kinds = ingressos.filter(
    (ticket, i) => ingressos.findIndex((one) => isSame(one.codigoCategoria, ticket.codigoCategoria)) === i,
  );
  return (
    <View style={styles.session}>
      <EventCard event={session} flat />
      <View style={styles.tickets}>
        <Rows>
          {tipoEvento === 'NUMERADO'
            ? ingressos.map((ticket) => (
                <TicketRow
                  key={ticket.codigoIngresso}
                  seat={seatName(ticket)}
                  category={StringUtils.capitalize(ticket.nomeCategoria)}
                  cost={ticket.valorIngresso}
                  onRemove={() => removeSeat(ticket)}
                >
                  {!hasCategory(ticket) && <TolvText>Falta escolher o tipo do ingresso</TolvText>}
                </TicketRow>
              ))
            : kinds.map((ticket) => {
                // Counted over all tickets of the session, since `kinds` holds just one of each
                // category.
                const count = countOf(ingressos, ticket.codigoCategoria);
                // The counter reports the number wanted, but only its direction is used: from 3, a
                // 4 adds one ticket and a 2 gives one back.
                return (
                  <PriceRow
                    key={ticket.codigoCategoria}
                    name={ticket.nomeCategoria}
                    cost={ticket.valorIngresso}
                    description={ticket.descricao}
                    count={count}
                    onChange={(next) => change(ticket, next > count ? 1 : -1)}
                  />
                );
              })}
        </Rows>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  session: { gap: theme.space.m },
  tickets: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: theme.colors.line },
});
