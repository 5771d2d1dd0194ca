import { useInfiniteQuery } from '@tanstack/react-query';
import type { Answer } from '#/services/call';
import { accepted, type Failure } from '#/services/query';

/** A part of a list. */
export type Page<Item> = {
  items: Item[];
  /** How many there are in all pages. */
  total?: number;
  /** Handed to the next question; nothing after the last page. */
  next?: unknown;
  /** The next page comes only when the person asks for more. */
  isHeldBack?: boolean;
};

type Ask<Query, Item> = (query: Query, next: any, signal: AbortSignal) => Promise<Answer<Page<Item>>>;

/** What can be asked page by page. `reread` takes it as it takes any question. */
export type Listing<Query, Item> = Ask<Query, Item> & { definition: { path: string; isOwn?: boolean } };

/**
 * A list that a server gives in pages, or all at once. No other has its name. `isOwn`: it tells what becomes of the
 * person's own things, also in another app.
 */
export const listing = <Query, Item>(
  path: string,
  ask: Ask<Query, Item>,
  isOwn?: boolean,
): Listing<Query, Item> => Object.assign(ask, { definition: { path, isOwn } });

/** A list is read again after a minute; one about the person's own things (`isOwn`) whenever it is opened. */
const FRESH = 60_000;

/** The pages that belong to a query. While it is not `wanted`, nothing is asked, however often the query changes. */
export const usePages = <Query, Item>(asked: Listing<Query, Item>, query: Query, wanted: boolean) =>
  useInfiniteQuery<Page<Item>, Failure, Page<Item>[], readonly unknown[], unknown>({
    queryKey: ['app', asked.definition.path, query],
    queryFn: ({ pageParam, signal }) => accepted(() => asked(query, pageParam, signal)),
    initialPageParam: undefined,
    getNextPageParam: ({ next }) => next,
    select: ({ pages }) => pages,
    enabled: wanted,
    staleTime: asked.definition.isOwn ? 0 : FRESH,
    refetchOnWindowFocus: true,
  });
