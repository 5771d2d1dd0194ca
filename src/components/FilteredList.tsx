import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { Answered } from '#/components/Answered';
import { Boundary } from '#/components/Boundary';
import { CardList, type CardListProps } from '#/components/CardList';
import { IconButton } from '#/components/IconButton';
import { ListHead } from '#/components/ListHead';
import { Loading } from '#/components/Loading';
import { TolvButton } from '#/components/TolvButton';
import type { Region } from '#/components/UnitPicker';
import type { ListQuery, ListQueryStore } from '#/contexts/listQuery';
import { canPull } from '#/platform/pull';
import { type Listing, usePages } from '#/services/pages';
import { theme } from '#/utils/theme';

type Props<Item> = Pick<CardListProps<Item>, 'keyOf' | 'children' | 'empty'> & {
  query: ListQueryStore;
  /** What the server is asked, from `listing`. */
  of: Listing<ListQuery, Item>;
  /** The units that can be chosen, and the way to their picker. */
  choice?: { regions: Region[]; onPress: () => unknown };
  tabs?: ReactNode;
  /** What stands behind the number of entries; without words they are not counted. */
  counted?: (query: ListQuery, total: number) => string | undefined;
  /** Below the last entry. */
  foot?: ReactNode;
};

/**
 * The cards that match a `listQuery`, with the chosen units and tabs above them. The server is asked only while the
 * screen is in front, so several changes in a picker over it cause one request.
 */
export function FilteredList<Item>(props: Props<Item>) {
  const { query, of, keyOf, children, empty, choice, tabs, counted, foot } = props;
  const asked = useStore(query);
  const pages = usePages(of, asked, useIsFocused());
  const { data, refetch, fetchNextPage, hasNextPage, isFetchingNextPage, isFetchNextPageError } = pages;

  // An entry may come twice, if it has moved to the next page meanwhile.
  const byKey = data && new Map(data.flatMap((page) => page.items).map((item) => [keyOf(item), item]));
  const items = byKey && [...byKey.values()];
  const isHeldBack = !!data?.at(-1)?.isHeldBack;
  const total = data?.[0]?.total ?? items?.length ?? 0;
  const words = counted?.(asked, total);
  const hasHead = !!(choice || tabs || words);
  const refresh = () => refetch();
  const goOn = () => {
    if (hasNextPage && !isHeldBack && !isFetchingNextPage && !isFetchNextPageError) fetchNextPage();
  };
  return (
    <View style={styles.fill}>
      {hasHead && (
        // If the head can't be drawn, the list still shows.
        <Boundary instead={() => null}>
          <ListHead
            choice={choice && { ...choice, units: asked.units }}
            count={words && items ? [total, words] : undefined}
            action={
              !canPull && <IconButton icon="refresh-cw" size={24} label="Atualizar" onPress={refresh} />
            }
          >
            {tabs}
          </ListHead>
        </Boundary>
      )}
      <Answered query={{ ...pages, data: items, refetch: isFetchNextPageError ? fetchNextPage : refetch }}>
        {(all) => (
          <CardList
            // A new query starts at the top of its list.
            key={JSON.stringify(asked)}
            items={all}
            keyOf={keyOf}
            empty={empty}
            refetch={refetch}
            onEnd={goOn}
            foot={
              <View style={styles.foot}>
                {isFetchingNextPage && !isHeldBack && <Loading />}
                {isHeldBack && (
                  <TolvButton look="secondary" title="Ver mais" onPress={() => fetchNextPage()} />
                )}
                {foot}
                {!canPull && !hasHead && <TolvButton look="plain" title="Atualizar" onPress={refresh} />}
              </View>
            }
          >
            {children}
          </CardList>
        )}
      </Answered>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  foot: { gap: theme.space.m },
});
