/*
 * Draws one session as a button with its time, or as a grey box that can't be touched when
 * `closed` gives a reason. The caller decides which by passing that reason; the session's own
 * status isn't looked at here.
 */
import { StyleSheet, View } from 'react-native';
import { Touch } from '#/components/Touch';
import { TolvText } from '#/components/tolvText';
import { usePress } from '#/components/usePress';
import { sessionTime } from '#/screens/Tickets/sessionTime';
import type { TicketSession } from '#/services/ticketRecords';
import { theme } from '#/utils/theme';

type Props = {
  session: TicketSession;
  /** Why it can't be chosen now. */
  closed?: string;
  onPress?: () => unknown;
};

/** When an event takes place: black where tickets are to be had, grey with the reason where they are not. */
export function SessionButton({ session, closed, onPress }: Props) {
  // Stands before the early return, because hooks must run in the same order on each render and
  // `closed` can change between two.
  const { press } = usePress(onPress);
  const time = sessionTime(session.dataEvento) || 'Data a confirmar';
  if (closed) {
    // `accessible` makes the two texts one element, so a screen reader reads the time together
    // with the reason.
    return (
      <View style={[styles.session, styles.closed]} accessible>
        <TolvText style={styles.muted}>{time}</TolvText>
        <TolvText style={styles.reason}>{closed}</TolvText>
      </View>
    );
  }
  return (
    <Touch onPress={press} style={styles.session}>
      <TolvText style={styles.time}>{time}</TolvText>
    </Touch>
  );
}

const styles = StyleSheet.create({
  session: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    padding: theme.space.s,
    borderRadius: theme.radius.field,
    backgroundColor: theme.colors.ink,
  },
  time: { ...theme.text.name, color: theme.colors.white },
  closed: { backgroundColor: theme.colors.grey },
  muted: { ...theme.text.name, color: theme.colors.muted },
  reason: { ...theme.text.strong, textAlign: 'center' },
});
