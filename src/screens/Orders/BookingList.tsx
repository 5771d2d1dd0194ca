import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Notice } from '#/components/Notice';
import { TolvText } from '#/components/tolvText';
import { BookingCard } from '#/screens/Orders/BookingCard';
import { OrderList } from '#/screens/Orders/OrderList';
import { requestInAppReview } from '#/screens/Orders/requestInAppReview';
import { useBookings } from '#/screens/Orders/useBookings';
import { useScreenText } from '#/store/texts';
import { global } from '#/utils/global';
import { theme } from '#/utils/theme';

/** Everything that the person has booked. Holders see who comes along. */
export function BookingList({ isCredentialHolder }: { isCredentialHolder?: boolean }) {
  const bookings = useBookings();
  const { text } = useScreenText('COD_MEUS_AGENDAMENTOS_NAO_POSSUI_AGENDAMENTOS', 'schedulesMessages');
  const [hasJustBooked, setJustBooked] = useState(false);
  useFocusEffect(
    useCallback(() => {
      // Somebody who has just booked something sees it here.
      if (global.hasJustBooked) requestInAppReview();
      setJustBooked(global.hasJustBooked);
      global.hasJustBooked = false;
    }, []),
  );
  // What is held from before lacks the new one.
  const isAwaited = hasJustBooked && bookings.isFetching;
  return (
    <>
      {isAwaited && !!bookings.data?.length && (
        <View style={styles.line}>
          <ActivityIndicator color={theme.colors.ink} aria-hidden />
          <TolvText live style={styles.words}>
            Atualizando seus agendamentos...
          </TolvText>
        </View>
      )}
      <OrderList
        query={bookings}
        keyOf={({ tipo, id }) => `${tipo}${id}`}
        empty={<Notice feature="bookings" text={text('texto1') || 'Nenhum agendamento encontrado'} />}
      >
        {(booking) => <BookingCard booking={booking} isCredentialHolder={isCredentialHolder} />}
      </OrderList>
    </>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space.s,
    minHeight: theme.touch,
    paddingHorizontal: theme.space.m,
    backgroundColor: theme.colors.grey,
  },
  words: { flex: 1 },
});
