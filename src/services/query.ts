import { focusManager, QueryClient, type UseQueryOptions, useQuery } from '@tanstack/react-query';
import { onForeground } from '#/platform/appState';
import type { Answer, Request } from '#/services/call';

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
  },
});

/** `refetchOnWindowFocus` reads again when the app comes back to the front, not when a screen does. */
focusManager.setEventListener((comeBack) => onForeground(() => comeBack()));

/** The failure of a query: the answer that was not accepted. */
export type Failure = Exclude<Answer, { kind: 'accepted' }>;

/** How many changes were made so far. */
let changes = 0;

/** Something was changed, or may have been: what was asked before says nothing about how things stand now. */
export function noticeChange() {
  changes++;
}

/**
 * For a query function: the data of an accepted answer; any other answer is the query's error. What was asked before a
 * change is asked again after it.
 */
export async function accepted<T>(ask: () => Promise<Answer<T>>): Promise<T> {
  const before = changes;
  const answer = await ask();
  if (changes !== before) return accepted(ask);
  if (answer.kind === 'accepted') return answer.data;
  throw answer;
}

/** What can be asked: an operation, or a `question`. */
export type Question<T> = {
  (request?: Request): Promise<Answer<T>>;
  definition: { api?: string; path: string };
};

/** A read that takes several requests, or judges an answer in its own way. No other has its name. */
export const question = <T>(path: string, ask: (request: Request) => Promise<Answer<T>>): Question<T> =>
  Object.assign((request: Request = {}) => ask(request), { definition: { path } });

type Named = Pick<Question<any>, 'definition'>;

const keyOf = ({ definition: { api = 'app', path } }: Named) => [api, path];
const fullKey = (asked: Question<any>, { path, query, body }: Request) => [
  ...keyOf(asked),
  { path, query, body },
];

const nothing = () => undefined as never;

/**
 * What a server says to one request. The last good answer stays until the session ends and shows at once; a
 * failed read is an `error` beside it, and `refetch` asks again. `gcTime: 0` keeps nothing beyond the screen. What is
 * not asked for (`enabled: false`) has no answer, whatever another screen has read.
 */
export const useAnswer = <T>(
  asked: Question<T>,
  request: Request = {},
  options: Omit<UseQueryOptions<T, Failure>, 'queryKey' | 'queryFn'> = {},
) =>
  useQuery<T, Failure>({
    queryKey: fullKey(asked, request),
    queryFn: async ({ signal }) => (await accepted(() => asked({ ...request, signal }))) ?? (null as T),
    select: options.enabled === false ? nothing : undefined,
    ...options,
  });

/** What shows is read again now, the rest when it next shows. Settles once the new answers are there. */
export const reread = (...questions: Named[]) =>
  Promise.all(questions.map((asked) => queryClient.invalidateQueries({ queryKey: keyOf(asked) })));

/** The same, but the old answer is gone at once, even if no new one comes. */
export const forget = (asked: Named) => queryClient.resetQueries({ queryKey: keyOf(asked) });

/** What could not be read, or is being read, is asked for again. */
export const rereadFailed = () =>
  queryClient.invalidateQueries({
    predicate: ({ state }) => !!state.error || state.fetchStatus === 'fetching',
  });

/** Changes a held answer, after the server has accepted the same change. */
export function changeAnswer<T>(asked: Question<T>, request: Request, change: (held: T) => T) {
  noticeChange();
  queryClient.setQueryData<T>(fullKey(asked, request), (held) => held && change(held));
}

/** The last good answer, however old; nothing if there was none. */
export const heldAnswer = <T>(asked: Question<T>, request: Request = {}) =>
  queryClient.getQueryData<T>(fullKey(asked, request));

/** The last good answer, or a new one if there was none; nothing if that fails. */
export const anyAnswer = <T>(asked: Question<T>, request: Request = {}): Promise<T | undefined> =>
  queryClient
    .fetchQuery({
      queryKey: fullKey(asked, request),
      queryFn: () => accepted(() => asked(request)),
      staleTime: Number.POSITIVE_INFINITY,
    })
    .catch(() => undefined);
