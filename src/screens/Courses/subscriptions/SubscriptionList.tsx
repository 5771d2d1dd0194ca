/*
 * Lists subscriptions for whichever query store it is given, with a card for each. The store holds
 * search, period and filters; the list reads by them, and the "Ver mais" button writes to them,
 * which widens the reach from 30 to 60 days. Leaving the list puts the store back to its first
 * state.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useStore } from 'zustand';
import { FilteredList } from '#/components/FilteredList';
import { Notice } from '#/components/Notice';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { everything, type ListQueryStore, periodInWords } from '#/contexts/listQuery';
import { SubscriptionCard } from '#/screens/Courses/subscriptions/SubscriptionCard';
import {
  isFiltered,
  subscriptionList,
  subscriptionsQuery,
} from '#/screens/Courses/subscriptions/subscriptions';
import { useScreenText } from '#/store/texts';

/** The family's subscriptions: at first those of the last 30 days. */
export function SubscriptionList({ query = subscriptionsQuery }: { query?: ListQueryStore }) {
  const asked = useStore(query);
  // The stores outlive the component, so without this cleanup the next visit would start with the
  // old search. `true` replaces the whole state instead of merging into it.
  useEffect(() => () => query.setState(everything, true), [query]);
  const { text } = useScreenText(
    'COD_INSCRICAO_MINHAS_INSCRICOES_NAO_ENCONTRADA_SAIBA_MAIS',
    'onlineSubscriptionMessages',
  );
  // A chosen first day overrides `dias`, and the note about 60 days would then be untrue.
  const isLong = !!asked.filters.dias && !asked.period.from;
  const showMore = () => query.setState({ period: {}, filters: { dias: [60] } });
  // Nothing is offered once 60 days are shown, nor when filters are chosen, because that request
  // is sent without a period and `dias` would change nothing.
  const more = isLong || isFiltered(asked) ? undefined : { title: 'Ver mais', onPress: showMore };
  return (
    <FilteredList
      query={query}
      of={subscriptionList}
      keyOf={({ id, turmaId, data }) => String(id ?? `${turmaId} ${data}`)}
      counted={() => periodInWords(asked) && `resultados ${periodInWords(asked)}`}
      empty={<Notice feature="courses" text={text('texto1')} action={more} />}
      foot={
        <>
          {more && <TolvButton look="secondary" {...more} />}
          {isLong && (
            <TolvText style={styles.note}>
              Exibimos o histórico dos últimos 60 dias. Para consultar outro período utilize o calendário.
            </TolvText>
          )}
        </>
      }
    >
      {(subscription) => <SubscriptionCard subscription={subscription} />}
    </FilteredList>
  );
}

const styles = StyleSheet.create({ note: { textAlign: 'center' } });
