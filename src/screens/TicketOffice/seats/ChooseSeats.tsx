/*
 * Lets a person pick numbered seats on the hall map and then give each a price category, in one
 * screen that switches between map and list. Two queries feed it: hallOf brings the drawing and
 * the prices, while useSeats brings the free and held seats with the actions that change them. The
 * foot button drives both steps through goOn, and the way back runs through leave. A session must
 * be in useChosenSession before this screen opens, because it is read on the first render.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Answered } from '#/components/Answered';
import { Notice } from '#/components/Notice';
import { Row } from '#/components/Row';
import { Rows } from '#/components/Rows';
import { Screen } from '#/components/Screen';
import { Sum } from '#/components/Sum';
import { TolvButton } from '#/components/TolvButton';
import { showWords } from '#/contexts/askInWords';
import { LimitLine } from '#/screens/TicketOffice/LimitLine';
import { useChosenSession, wantsToLeave } from '#/screens/TicketOffice/queue';
import { HallMap } from '#/screens/TicketOffice/seats/HallMap';
import { hallOf } from '#/screens/TicketOffice/seats/hall';
import { Legends } from '#/screens/TicketOffice/seats/Legends';
import { MapGuide } from '#/screens/TicketOffice/seats/MapGuide';
import { SeatList } from '#/screens/TicketOffice/seats/SeatList';
import { categoryOf, totalOf } from '#/screens/TicketOffice/seats/seats';
import { useSeats } from '#/screens/TicketOffice/seats/useSeats';
import { useCover } from '#/screens/TicketOrder/useCover';
import { PurchaseTime } from '#/screens/TicketPayment/PurchaseTime';
import { ticketsStack } from '#/screens/TicketPayment/ticketsStack';
import { sessionTime } from '#/screens/Tickets/sessionTime';
import { useAnswer } from '#/services/query';
import { purchaseLimit } from '#/services/ticketRecords';
import { useScreenText } from '#/store/texts';
import { money } from '#/utils/money';
import { theme } from '#/utils/theme';

const say = (cod: string) => showWords(['ticketMessages', `COD_BILHETERIA_ERRO_NUMERADA_${cod}`]);

/** The seats for a session: first from the map, then each with its price. */
export default function ChooseSeats() {
  const navigation = ticketsStack.useNavigation();
  const chosen = useChosenSession()!;
  const { event, session, place } = chosen;
  // TicketPrices asks hallOf with the same session and venue, so keep the two paths alike.
  const hall = useAnswer(hallOf, { path: { session: session.codSessao, venue: event.local?.id } });
  const { query, seats, touch, choose, giveBack, sendCategories, leaveBehind } = useSeats(session.codSessao);
  const [hasLegends, setHasLegends] = useState(false);
  // False shows the map, true the list. It is set back during render once no seat is held; React
  // then renders again at once, and the condition no longer applies.
  const [isList, setIsList] = useState(false);
  const [busy, cover] = useCover();
  // Holds the text of the drawing that failed, not a flag, so a different drawing still gets its
  // chance.
  const [unreadable, setUnreadable] = useState<string>();
  const { held } = seats;
  const total = totalOf(seats, hall.data?.prices ?? []);
  // The list closes with its last seat.
  if (isList && !held.length) setIsList(false);

  const openList = () => {
    setIsList(true);
    // On a small phone the legends would push the list out of sight.
    setHasLegends(false);
  };

  // One button serves both steps, so the order of the checks matters. With two seats held and one
  // without a category, the first press opens the list and the second asks for the category. Once
  // that is chosen, the next press sends the categories.
  const goOn = async () => {
    if (!held.length) return say('NENHUM_INGRESSO_SELECIONADO');
    // Checked before the list opens, so nobody chooses prices for more seats than the session
    // allows.
    if (held.length > purchaseLimit(session)) return say('QUANTIDADE_MAXIMA_ATIVIDADE_ATINGIDA');
    if (!isList) return openList();
    if (held.some((seat) => !categoryOf(seat))) return say('INGRESSO_NAO_CATEGORIZADO');
    // The order screen opens only if sending gave a truthy result; otherwise the person stays on
    // the list with their choices.
    if (await cover(sendCategories())) navigation.navigate('selectedTickets');
  };
  const leave = async () => {
    // From the list, back means the map again: nothing is given back and no question is asked.
    if (isList) return setIsList(false);
    if (!(await wantsToLeave(chosen))) return;
    // The place in the queue is left only when leaveBehind gives a truthy result. The screen
    // closes in either case.
    if (await cover(leaveBehind())) place.leave();
    navigation.goBack();
  };

  // A drawing that SeatMap could not read counts as none, which brings up NoMap.
  const drawing = hall.data?.drawing === unreadable ? undefined : hall.data?.drawing;
  // Without seats or a drawing there is neither a foot button nor a guide, so goOn can't be
  // reached.
  const isReady = query.data && drawing;
  return (
    <Screen
      title={sessionTime(session.dataEvento)}
      top={<PurchaseTime />}
      onBack={leave}
      busy={busy}
      foot={
        isReady && (
          <>
            {isList && (
              <Sum
                label="TOTAL"
                amount={total > 0 && money(total)}
                count={`${held.length} ${held.length > 1 ? 'Ingressos' : 'Ingresso'}`}
              />
            )}
            <TolvButton title="Selecionar" onPress={goOn} />
          </>
        )
      }
    >
      <Answered query={hall}>
        {({ prices }) => (
          <Answered query={query}>
            {() => (
              <>
                <View style={styles.rows}>
                  <Rows>
                    <Row text="Valor do ingresso" onPress={() => navigation.navigate('ticketValue')} />
                    <Row text="Legendas" expanded={hasLegends} onPress={() => setHasLegends(!hasLegends)} />
                  </Rows>
                </View>
                {hasLegends && <Legends />}
                <LimitLine session={session} screen="TELA_BILHETERIA_VENDA_DETALHE_INGRESSO_NUMERADO" />
                {!drawing ? (
                  <NoMap />
                ) : isList ? (
                  <SeatList
                    seats={held}
                    prices={prices}
                    onChoose={choose}
                    onRemove={(id) => cover(giveBack(id))}
                  />
                ) : (
                  <HallMap
                    drawing={drawing}
                    seats={seats}
                    onTouch={(id) => cover(touch(id))}
                    onUnreadable={() => setUnreadable(drawing)}
                  />
                )}
              </>
            )}
          </Answered>
        )}
      </Answered>
      {isReady && <MapGuide />}
    </Screen>
  );
}

/**
 * Stands in for map and list when the venue has no drawing or its drawing was unreadable. The
 * fixed text covers an empty `texto1`.
 */
function NoMap() {
  const { title, text } = useScreenText('COD_BILHETERIA_ERRO_NUMERADA_MAPA_NAO_ENCONTRADO', 'ticketMessages');
  return <Notice feature="tickets" title={title} text={text('texto1') || 'Mapa não encontrado'} />;
}

const styles = StyleSheet.create({ rows: { marginTop: -theme.space.m } });
