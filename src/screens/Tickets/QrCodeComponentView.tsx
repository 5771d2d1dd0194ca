import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { IconButton } from '#/components/IconButton';
import { QrCode } from '#/components/QrCode';
import { TagList } from '#/components/TagChips';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { ViewPager } from '#/components/ViewPager';
import { saveFile, shareFile } from '#/platform/giveFile';
import { fetchTickets } from '#/screens/Tickets/fetchTickets';
import { ticketsOf } from '#/screens/Tickets/ticketsOf';
import {
  type Code,
  categoryDescription,
  type PurchasedSession,
  type PurchasedTicket,
  type TicketPurchase,
} from '#/services/ticketRecords';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';
import { colors } from '#/utils/colors';
import { dateUtils } from '#/utils/dateUtils';
import { features } from '#/utils/features';
import { MAX_WIDTH } from '#/utils/metrics';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

/** The tickets of a bought order, a page each, to be shown at the door, saved or shared. */
export function QrCodeComponentView({ item }: { item: TicketPurchase }) {
  const tickets = ticketsOf(item);
  const [page, setPage] = useState(0);
  const shown = tickets[page];

  return (
    <>
      <SessionHead session={shown?.session ?? item} number={item.codigoPedido}>
        {shown?.ticket.status === 'VENDIDO' && (
          <IconButton
            icon="share-2"
            label="Compartilhar o ingresso"
            onPress={() => fetchTickets(item, [shown.ticket.qrCodeIngresso], shareFile)}
          />
        )}
      </SessionHead>
      <View style={styles.pager}>
        <ViewPager onPageSelected={setPage}>
          {tickets.map(({ ticket }, i) => (
            <QRCodeView key={ticket.qrCodeIngresso ?? i} order={item} ticket={ticket}>
              {ticket.status === 'VENDIDO' && (
                <TolvTextButton
                  text="Baixar o ingresso"
                  onPress={() => fetchTickets(item, [ticket.qrCodeIngresso], saveFile)}
                />
              )}
            </QRCodeView>
          ))}
        </ViewPager>
      </View>
    </>
  );
}

type HeadProps = {
  session: Partial<Pick<PurchasedSession, 'evento' | 'dataHora'>>;
  /** The order's number, and what can be done with the ticket. */
  number?: Code;
  children?: ReactNode;
};

/** What the tickets of a session are for, where and when. */
export function SessionHead({ session: { evento = {}, dataHora }, number, children }: HeadProps) {
  const { nome, categoria, unidade, local } = evento;
  return (
    <View style={styles.head}>
      {(!!number || !!categoria?.nome) && (
        <View style={styles.first}>
          <View style={styles.fill}>
            {!!number && <TolvText>{`Nº do pedido ${number}`}</TolvText>}
            {!!categoria?.nome && (
              <TagList tagList={[{ descricao: categoria.nome, corDoFundo: colors.white }]} />
            )}
          </View>
          {children}
        </View>
      )}
      {!!nome && (
        <TolvText heading style={theme.text.title}>
          {StringUtils.capitalizeAllWords(nome)}
        </TolvText>
      )}
      {[unidade?.nome, local?.nome].map((place, i) => !!place && <TolvText key={i}>{place}</TolvText>)}
      {!!dataHora && (
        <TolvText style={theme.text.strong}>
          {dateUtils.getDateStringFormatted(dataHora, "dd/MM/yyyy - EEEEEE, H'h'mm")}
        </TolvText>
      )}
    </View>
  );
}

type TicketProps = { order: TicketPurchase; ticket: PurchasedTicket; children?: ReactNode };

/** One ticket with its code. A band covers one that is not valid. */
export function QRCodeView({ order, ticket, children }: TicketProps) {
  const { text } = useScreenText('TELA_BILHETERIA_MEUS_INGRESSOS_ACESSAR_INGRESSO', 'ticketScreens');
  // Half the screen for the code itself, and the blank edge that a reader needs.
  const side = Math.min(useWindowDimensions().width, MAX_WIDTH) * 0.64;
  const waiting = ticket.status === 'MARCADO';
  const returned = !!ticket.status && ticket.status !== 'VENDIDO' && !waiting;

  return (
    <View style={styles.ticket}>
      <TolvText heading style={[theme.text.heading, styles.center]}>
        {`Categoria: ${ticket.categoriaPreco ?? ''}`}
      </TolvText>
      {!!categoryDescription(ticket) && (
        <TolvText style={styles.center}>{categoryDescription(ticket)}</TolvText>
      )}
      {!!ticket.cadeiraCodigo && <TolvText style={styles.center}>{ticket.cadeiraCodigo}</TolvText>}
      <View style={styles.code}>
        <QrCode
          value={ticket.qrCodeIngresso ?? ''}
          size={side}
          color={returned ? '#767676' : colors.black}
          backgroundColor={returned ? '#DCDCDC' : colors.white}
          label="Código QR do ingresso"
        />
        {(waiting || returned) && (
          <View style={styles.band}>
            <TolvText style={styles.bandText}>
              {fill(text(waiting ? 'texto3' : 'texto2'), {
                $CANAL_DEVOLUCAO: order.canalAquisicao,
                $DATA_DEVOLUCAO: dateUtils.getDateStringFormatted(
                  ticket.dataCancelamentoIngresso,
                  'dd/MM/yyyy HH:mm',
                ),
                // The comma before a date that is not known goes too.
              }).replace(/[,\s]+$/, '')}
            </TolvText>
          </View>
        )}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, gap: theme.space.s },
  head: {
    padding: theme.space.m,
    borderRadius: theme.radius.card,
    backgroundColor: features.tickets.soft,
  },
  first: { flexDirection: 'row', alignItems: 'flex-start', marginBottom: theme.gap },
  pager: { minHeight: 420, flexGrow: 1 },
  ticket: { alignItems: 'center', gap: 4, padding: theme.space.m },
  center: { textAlign: 'center' },
  code: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: theme.space.s,
  },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    minHeight: 64,
    padding: theme.space.s,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.colors.bad,
  },
  bandText: { color: colors.white, textAlign: 'center' },
});
