import { QueryClient, type UseQueryOptions, useQuery } from '@tanstack/react-query';
import type { Answer } from '#/services/call';

/**
 * What screens read from a server. Asks at once, also when the device says that it is offline; the last good
 * answers stay until the session ends.
 */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      networkMode: 'always',
      retry: false,
      refetchOnWindowFocus: false,
      gcTime: Number.POSITIVE_INFINITY,
    },
    mutations: { networkMode: 'always', retry: false },
  },
});

/** The failure of a query: the answer that was not accepted. */
export type Failure = Exclude<Answer, { kind: 'accepted' }>;

/** For a query function: the data of an accepted answer; any other answer is the query's error. */
export async function accepted<T>(answer: Promise<Answer<T>> | Answer<T>): Promise<T> {
  const settled = await answer;
  if (settled.kind === 'accepted') return settled.data;
  throw settled;
}

/**
 * One question to a server, kept under `key` until the session ends. A failed read is in `error` and
 * leaves the last good `data`; `refetch` asks again.
 */
export function useAnswer<T>(
  key: readonly unknown[],
  ask: (signal: AbortSignal) => Promise<Answer<T>>,
  options: Omit<UseQueryOptions<T, Failure>, 'queryKey' | 'queryFn'> = {},
) {
  return useQuery<T, Failure>({
    queryKey: key,
    queryFn: async ({ signal }) => (await accepted(ask(signal))) ?? (null as T),
    ...options,
  });
}
