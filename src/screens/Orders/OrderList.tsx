import { type ReactElement, useState } from 'react';
import { FlatList, RefreshControl, StyleSheet } from 'react-native';
import { Answered } from '#/components/Answered';
import { useReadOnFocus } from '#/contexts/useReadOnFocus';
import type { Failure } from '#/services/query';
import { theme } from '#/utils/theme';

type Props<Item> = {
  query: { data?: Item[]; error: Failure | null; isFetching: boolean; refetch: () => Promise<unknown> };
  keyOf: (item: Item) => string;
  children: (item: Item) => ReactElement;
  /** In the place of a list without entries. */
  empty: ReactElement;
};

/** Cards below each other, read again whenever the screen comes back to the front and when they are pulled down. */
export function OrderList<Item>({ query, keyOf, children, empty }: Props<Item>) {
  const { refetch } = query;
  const [pulled, setPulled] = useState(false);
  const refresh = async () => {
    setPulled(true);
    await refetch();
    setPulled(false);
  };

  useReadOnFocus(query);

  return (
    <Answered query={query}>
      {(items) => (
        <FlatList
          tabIndex={0}
          data={items}
          keyExtractor={keyOf}
          renderItem={({ item }) => children(item)}
          ListEmptyComponent={empty}
          contentContainerStyle={styles.cards}
          refreshControl={
            <RefreshControl
              refreshing={pulled}
              onRefresh={refresh}
              colors={[theme.colors.ink]}
              accessibilityLabel="carregando"
            />
          }
        />
      )}
    </Answered>
  );
}

const styles = StyleSheet.create({
  cards: { flexGrow: 1, gap: theme.space.m, padding: theme.space.m, paddingBottom: theme.space.xl },
});
