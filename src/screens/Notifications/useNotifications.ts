import { type InfiniteData, useInfiniteQuery } from '@tanstack/react-query';
import { NotificationService, type NotificationPage as Page } from '#/services/notifications';
import { accepted, type Failure, queryClient } from '#/services/query';

const queryKey = ['notifications'];
export const PAGE = 10;

/** The notifications, page by page. Each page is marked as read when it comes. */
export function useNotifications() {
  const pages = useInfiniteQuery<Page, Failure, InfiniteData<Page, number>, string[], number>({
    queryKey,
    initialPageParam: 0,
    queryFn: async ({ pageParam: page, signal }) => {
      const answer = await accepted(() =>
        NotificationService.getNotificationList({ query: { page, size: PAGE }, signal }),
      );
      const held = queryClient.getQueryData<InfiniteData<Page>>(queryKey)?.pages ?? [];
      const ids = [...held, answer].flatMap(({ content }) => content.map(({ id }) => id));
      NotificationService.markAsReadNotifications({ body: { ids: [...new Set(ids)] } });
      return answer;
    },
    getNextPageParam: (last, all) => (all.length < last.totalPages ? all.length : undefined),
    staleTime: Number.POSITIVE_INFINITY,
  });

  /** Reads the list from its first page again. What is there of that page shows until then. */
  const reload = () => {
    queryClient.setQueryData<InfiniteData<Page, number>>(
      queryKey,
      (held) => held && { pages: held.pages.slice(0, 1), pageParams: held.pageParams.slice(0, 1) },
    );
    return pages.refetch();
  };

  // If a new one arrives between two pages, the last of the first page comes again with the second.
  const items = new Map(pages.data?.pages.flatMap(({ content }) => content.map((item) => [item.id, item])));
  return { ...pages, items: pages.data && [...items.values()], reload };
}
