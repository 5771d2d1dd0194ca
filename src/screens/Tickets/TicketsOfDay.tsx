import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Answered } from '#/components/Answered';
import type { IconName } from '#/components/Icon';
import { IconButton } from '#/components/IconButton';
import { Notice } from '#/components/Notice';
import { PageDots } from '#/components/PageDots';
import { QRCodeView } from '#/screens/Tickets/QRCodeView';
import { SessionHead } from '#/screens/Tickets/SessionHead';
import { type TodayTicket, useMyTickets } from '#/screens/Tickets/useMyTickets';
import { theme } from '#/utils/theme';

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
  const page = Math.min(chosen, tickets.length - 1);
  const { order, ticket, session } = tickets[page]!;
  const arrow = (icon: IconName, label: string, to: number) => (
    <View style={styles.side}>
      {!!tickets[to] && <IconButton icon={icon} size={40} label={label} onPress={() => setChosen(to)} />}
    </View>
  );
  return (
    <View>
      <SessionHead session={session} />
      <QRCodeView order={order} ticket={ticket} />
      {tickets.length > 1 && (
        <View style={styles.row}>
          {arrow('chevron-left', 'Ingresso anterior', page - 1)}
          <PageDots count={tickets.length} selected={page} onSelect={setChosen} />
          {arrow('chevron-right', 'Próximo ingresso', page + 1)}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  side: { width: theme.touch },
});
