import { Children, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconLine } from '#/components/IconLine';
import { Leaf } from '#/components/Leaf';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { dateUtils } from '#/utils/dateUtils';
import { theme } from '#/utils/theme';

type Props = {
  heading: string;
  place: string;
  /** "yyyy-MM-dd". */
  day: string;
  time: string;
  /** Classes and exams say yes in yellow. */
  yellow?: boolean;
  question: string;
  /** Where the buttons have words of their own. */
  yes?: string;
  no?: string;
  /** Who comes, what it costs, how many places. */
  children?: ReactNode;
  /** A clock that runs meanwhile. */
  top?: ReactNode;
  /** Sends the booking; until its promise settles, nothing else can be pressed. */
  onYes: () => Promise<unknown>;
  onNo: () => unknown;
};

/** The last look at a booking before it is made. */
export function BookingQuestion(props: Props) {
  const { heading, place, day, time, yellow, question, yes, no, children, top, onYes, onNo } = props;
  const [sending, setSending] = useState(false);
  const send = () => {
    setSending(true);
    return onYes().finally(() => setSending(false));
  };
  const when = <TolvText>{`${dateUtils.getDate(day, 'EEE, dd MMM yyyy')} - <b>${time}</b>`}</TolvText>;
  return (
    <Screen
      title="Confirmação"
      top={top}
      foot={
        <>
          <TolvText style={[theme.text.name, styles.center]}>{question}</TolvText>
          <TolvButton title={yes || 'Sim'} look={yellow ? 'yellow' : 'primary'} onPress={send} />
          <TolvButton title={no || 'Não'} look="plain" disabled={sending} onPress={onNo} />
        </>
      }
    >
      <View style={styles.middle}>
        <TolvText heading style={[theme.text.title, styles.center]}>
          {heading}
        </TolvText>
        <IconLine icon="map-pin">{place}</IconLine>
        {/* With more to show, the date is small, so that all of it fits on small phones. */}
        {Children.toArray(children).length ? (
          <Leaf feature="bookings" date={day}>
            {when}
          </Leaf>
        ) : (
          <>
            <Leaf feature="bookings" date={day} size={112} />
            {when}
          </>
        )}
        {children}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: theme.space.m },
  center: { textAlign: 'center' },
});
