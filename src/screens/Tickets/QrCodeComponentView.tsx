/*
 * Pages through the tickets of an order under a head that follows the page. The pager reports its
 * page, the page picks the ticket, and that ticket's session fills the head. A sold ticket can be
 * shared from the head or saved from its own page; both go through fetchTickets with a single code
 * and differ in the function that receives the file.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { IconButton } from '#/components/IconButton';
import { TolvTextButton } from '#/components/TolvTextButton';
import { ViewPager } from '#/components/ViewPager';
import { saveFile, shareFile } from '#/platform/giveFile';
import { fetchTickets } from '#/screens/Tickets/fetchTickets';
import { QRCodeView } from '#/screens/Tickets/QRCodeView';
import { SessionHead } from '#/screens/Tickets/SessionHead';
import { TicketMarks } from '#/screens/Tickets/TicketMarks';
import { returnedLast, ticketsOf } from '#/screens/Tickets/ticketsOf';
import type { TicketPurchase } from '#/services/ticketRecords';

/** The tickets of a bought order, a page each, to be shown at the door, saved or shared. */
export function QrCodeComponentView({ item }: { item: TicketPurchase }) {
  // The pages and the head use this same list, so a page number means the same ticket in both.
  const tickets = returnedLast(ticketsOf(item));
  const [page, setPage] = useState(0);
  // Undefined when the order has no ticket at this place. The head then shows the order's own
  // event, and the share button is gone.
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
      <View style={{ minHeight: 420, flexGrow: 1 }}>
        <ViewPager
          onPageSelected={setPage}
          marksFirst
          marks={(at, select) => <TicketMarks count={tickets.length} page={at} onSelect={select} />}
        >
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
