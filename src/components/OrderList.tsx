import type { ComponentProps } from 'react';
import { Answered } from '#/components/Answered';
import { CardList, type CardListProps } from '#/components/CardList';
import { useReadOnFocus } from '#/contexts/useReadOnFocus';

type Props<Item> = Pick<CardListProps<Item>, 'keyOf' | 'children' | 'empty'> & {
  query: ComponentProps<typeof Answered<Item[]>>['query'];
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
