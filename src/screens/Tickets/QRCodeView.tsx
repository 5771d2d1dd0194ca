/*
 * Draws one ticket: its code, its category and seat, and whatever the caller adds below as
 * children. The code's side is 0.64 of the window's width, which is capped at MAX_WIDTH; a width
 * of 400 below that cap gives 256. The ticket's status decides the colours of the code and whether
 * a band with an explanation lies over it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { QrCode } from '#/components/QrCode';
import { TolvText } from '#/components/tolvText';
import { isReturned } from '#/screens/Tickets/ticketsOf';
import { categoryDescription, type PurchasedTicket, type TicketPurchase } from '#/services/ticketRecords';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';
import { colors } from '#/utils/colors';
import { dateUtils } from '#/utils/dateUtils';
import { MAX_WIDTH } from '#/utils/metrics';
import { theme } from '#/utils/theme';

type Props = { order: TicketPurchase; ticket: PurchasedTicket; children?: ReactNode };

/** One ticket with its code. A band covers one that is not valid. */
export function QRCodeView({ order, ticket, children }: Props) {
  const { text } = useScreenText('TELA_BILHETERIA_MEUS_INGRESSOS_ACESSAR_INGRESSO', 'ticketScreens');
  // Half the screen for the code itself, and the blank edge that a reader needs.
  const side = Math.min(useWindowDimensions().width, MAX_WIDTH) * 0.64;
  // A waiting ticket gets the band with 'texto3' but keeps the black and white code. If it also
  // counted as returned, this text would still win.
  const waiting = ticket.status === 'MARCADO';
  // A returned ticket gets a grey code and the band with 'texto2', filled with the order's sales
  // channel and the ticket's cancelling date. Commas and blanks at the end are cut off, so a text
  // ending in "Web, " for want of a date ends in "Web".
  const returned = isReturned(ticket);

  return (
    <View style={styles.ticket}>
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
      <TolvText heading style={[theme.text.heading, styles.center]}>
        {`Categoria: ${ticket.categoriaPreco ?? ''}`}
      </TolvText>
      {!!categoryDescription(ticket) && (
        <TolvText style={styles.center}>{categoryDescription(ticket)}</TolvText>
      )}
      {!!ticket.cadeiraCodigo && <TolvText style={styles.center}>{ticket.cadeiraCodigo}</TolvText>}
      {children}
    </View>
  );
}

/**
 * The band is out of the flow and has no top or bottom, so it is `justifyContent` of `code` that
 * sets it at mid-height, across the QR code. `alignSelf: 'stretch'` gives `code` the full width,
 * and with it the band, which reaches from left 0 to right 0.
 */
const styles = StyleSheet.create({
  // The code's own blank edge is enough above it.
  ticket: { alignItems: 'center', gap: 4, padding: theme.space.m, paddingTop: 0 },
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
