/*
 * Shows today's tickets as pages, with the session above and the QR code below the page marks.
 * `Carousel` keeps the chosen page and draws one ticket from it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Answered } from '#/components/Answered';
import { Notice } from '#/components/Notice';
import { QRCodeView } from '#/screens/Tickets/QRCodeView';
import { SessionHead } from '#/screens/Tickets/SessionHead';
import { TicketMarks } from '#/screens/Tickets/TicketMarks';
import { type TodayTicket, useMyTickets } from '#/screens/Tickets/useMyTickets';

/** The tickets for today's events, one at a time. */
export function TicketsOfDay() {
  const tickets = useMyTickets();
  return (
    <Answered query={tickets} empty={<Notice feature="tickets" text="Você não tem ingressos para hoje!" />}>
      {(found) => <Carousel tickets={found} />}
    </Answered>
  );
}

function Carousel({ tickets }: { tickets: TodayTicket[] }) {
  const [chosen, setChosen] = useState(0);
  // The list can become shorter while it is open: with page 2 chosen and two tickets left, this
  // gives 1. It must not be empty, or the index would be -1.
  const page = Math.min(chosen, tickets.length - 1);
  const { order, ticket, session } = tickets[page]!;
  return (
    <View>
      <SessionHead session={session} />
      <TicketMarks count={tickets.length} page={page} onSelect={setChosen} />
      <QRCodeView order={order} ticket={ticket} />
    </View>
  );
}
