import { type ReactElement, useState } from 'react';
import { RefreshControl, StyleSheet } from 'react-native';
import { Boundary } from '#/components/Boundary';
import { Card } from '#/components/Card';
import { FlatList } from '#/platform/FlatList';
import { theme } from '#/utils/theme';

export type CardListProps<Item> = {
  items: Item[];
  keyOf: (item: Item) => string;
  children: (item: Item) => ReactElement;
  /** In the place of a list without entries. */
  empty: ReactElement;
  /** Below the last card. */
  foot?: ReactElement;
  /** Reads the list again, when it is pulled down. */
  refetch: () => Promise<unknown>;
  /** The last card comes near. */
  onEnd?: () => void;
};

/** Cards below each other, as many as there may be. */
export function CardList<Item>(props: CardListProps<Item>) {
  const { items, keyOf, children, empty, foot, refetch, onEnd } = props;
  const [pulled, setPulled] = useState(false);
  const pull = async () => {
    setPulled(true);
    await refetch();
    setPulled(false);
  };
  return (
    <FlatList
      tabIndex={0}
      data={items}
      keyExtractor={keyOf}
      renderItem={({ item }) => (
        // One that is malformed does not take the others with it.
        <Boundary instead={() => <Card title="Não foi possível mostrar este item." />}>
          {children(item)}
        </Boundary>
      )}
      ListEmptyComponent={empty}
      ListFooterComponent={items.length ? foot : undefined}
      onEndReached={onEnd}
      // A screen holds four cards at most.
      initialNumToRender={4}
      windowSize={7}
      contentContainerStyle={styles.cards}
      refreshControl={
        <RefreshControl
          refreshing={pulled}
          onRefresh={pull}
          colors={[theme.colors.ink]}
          accessibilityLabel="carregando"
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  cards: { flexGrow: 1, gap: theme.space.m, padding: theme.space.m, paddingBottom: theme.space.xl },
});
