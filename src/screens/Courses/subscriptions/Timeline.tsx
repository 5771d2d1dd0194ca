/*
 * Draws a subscription's history as a column of dots joined by a line, in the order in which the
 * events are given. What stands beside each dot comes from the event's type and date and from the
 * facts that `eventFacts` reads out of its metadata.
 */
import { StyleSheet, View } from 'react-native';
import { TolvText } from '#/components/tolvText';
import { eventFacts } from '#/screens/Courses/subscriptions/history';
import type { SubscriptionItem } from '#/services/onlineSubscriptions';
import { dateUtils } from '#/utils/dateUtils';
import { money } from '#/utils/money';
import { theme } from '#/utils/theme';

/**
 * A type that is missing here is shown as the server wrote it.
 */
const kinds: Record<string, string> = { inscricao: 'Inscrição', pagamento: 'Pagamento', remocao: 'Remoção' };

export function Timeline({ events }: { events: NonNullable<SubscriptionItem['historico']> }) {
  return (
    <View>
      {events.map((event, i) => {
        const { Unidade, Canal, Valor, FormaPagamento } = eventFacts(event);
        // An entry without a value is falsy and is skipped when the lines are drawn. A `Valor` of
        // '0.0' is left out as well, while '150.0' is formatted as the number 150.
        const lines = [
          Unidade,
          Canal,
          Valor && Valor !== '0.0' && `Valor: ${money(Number(Valor))}`,
          FormaPagamento && `Forma de pagamento: ${FormaPagamento.toUpperCase()}`,
        ];
        // The index serves as key. The last event has no line below its dot, so three events give
        // three dots and two lines.
        return (
          <View key={i} style={styles.event}>
            <View style={styles.rail}>
              <View style={styles.dot} />
              {i < events.length - 1 && <View style={styles.line} />}
            </View>
            <View style={styles.words}>
              <TolvText style={theme.text.strong}>
                {`${kinds[event.tipo] ?? event.tipo} ${dateUtils.getDateStringFormatted(event.data, 'dd/MM/yyyy H:mm:ss')}`}
              </TolvText>
              {lines.map((line) => !!line && <TolvText key={line}>{line}</TolvText>)}
            </View>
          </View>
        );
      })}
    </View>
  );
}

/**
 * The rail is stretched to the height of the words beside it, and `line` fills what the dot
 * leaves. The space between events is therefore padding inside `words`: as a gap between the rows
 * it would break the line.
 */
const styles = StyleSheet.create({
  event: { flexDirection: 'row', gap: theme.gap },
  rail: { width: 20, alignItems: 'center' },
  dot: { width: 20, height: 20, borderRadius: 10, marginTop: 2, backgroundColor: theme.colors.ink },
  line: { flex: 1, width: 3, backgroundColor: theme.colors.ink },
  words: { flex: 1, paddingBottom: theme.space.l },
});
