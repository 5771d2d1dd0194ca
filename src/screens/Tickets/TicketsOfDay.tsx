import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Answered } from '#/components/Answered';
import { IconButton } from '#/components/IconButton';
import { Notice } from '#/components/Notice';
import { PageDots } from '#/components/PageDots';
import { QRCodeView, SessionHead } from '#/screens/Tickets/QrCodeComponentView';
import { type TodayTicket, useMyTickets } from '#/screens/Tickets/useMyTickets';
import { theme } from '#/utils/theme';

/** The tickets for today's events, one at a time. */
export function TicketsOfDay() {
  const tickets = useMyTickets();
  return (
    <Answered query={tickets}>
      {(found) =>
        found.length ? (
          <Carousel tickets={found} />
        ) : (
          <Notice feature="tickets" text="Você não tem ingressos para hoje!" />
        )
      }
    </Answered>
  );
}

function Carousel({ tickets }: { tickets: TodayTicket[] }) {
  const [chosen, setChosen] = useState(0);
  const currentIndex = Math.min(chosen, tickets.length - 1);
  const { order, ticket, session } = tickets[currentIndex]!;
  return (
    <View>
      <SessionHead session={session} />
      <QRCodeView order={order} ticket={ticket} />
      {tickets.length > 1 && (
        <View style={styles.row}>
          <View style={styles.side}>
            {currentIndex > 0 && (
              <IconButton
                icon="chevron-left"
                size={40}
                label="Ingresso anterior"
                onPress={() => setChosen(currentIndex - 1)}
              />
            )}
          </View>
          <PageDots count={tickets.length} selected={currentIndex} onSelect={setChosen} />
          <View style={styles.side}>
            {currentIndex < tickets.length - 1 && (
              <IconButton
                icon="chevron-right"
                size={40}
                label="Próximo ingresso"
                onPress={() => setChosen(currentIndex + 1)}
              />
            )}
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  side: { width: theme.touch },
});
