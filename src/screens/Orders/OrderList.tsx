import type { ReactElement } from 'react';
import { Answered } from '#/components/Answered';
import { CardList } from '#/components/CardList';
import { useReadOnFocus } from '#/contexts/useReadOnFocus';
import type { Failure } from '#/services/query';

type Props<Item> = {
  query: { data?: Item[]; error: Failure | null; isFetching: boolean; refetch: () => Promise<unknown> };
  keyOf: (item: Item) => string;
  children: (item: Item) => ReactElement;
  /** In the place of a list without entries. */
  empty: ReactElement;
};

/** Cards below each other, read again whenever the screen comes back to the front and when they are pulled down. */
export function OrderList<Item>({ query, ...cards }: Props<Item>) {
  useReadOnFocus(query);
  return (
    <Answered query={query}>
      {(items) => <CardList items={items} refetch={query.refetch} {...cards} />}
    </Answered>
  );
}
