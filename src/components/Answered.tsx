import type { UseQueryResult } from '@tanstack/react-query';
import { type ReactNode, useEffect, useState } from 'react';
import { Loading } from '#/components/Loading';
import { Notice } from '#/components/Notice';
import { Outdated } from '#/components/Outdated';
import { logInAgain } from '#/contexts/logInAgain';
import { isExpired } from '#/services/call';
import type { Failure } from '#/services/query';
import { explain } from '#/store/explain';
import type { DialogContent } from '#/utils/dialogContent';

type Props<T> = {
  /** From `useAnswer`. */
  query: Pick<Partial<UseQueryResult<T>>, 'data' | 'isFetching'> & {
    error: Failure | null;
    refetch: () => Promise<unknown>;
  };
  /** Shown when the list is empty, or `children` draw nothing. */
  empty?: ReactNode;
  children: (data: T) => ReactNode;
};

/**
 * Shows what a server answered, or why it did not, with a button to ask again. The old answer stays while it is read
 * again, and when that fails. `empty` only shows for a new answer, never for an old one.
 */
export function Answered<T>({ query, empty, children }: Props<T>) {
  const { data, error, isFetching, refetch } = query;
  const isCurrent = data !== undefined && !isFetching && !error;
  const isEmpty = !data || (Array.isArray(data) && !data.length);
  const content = isEmpty && (empty || !isCurrent) ? null : children(data as T);
  if (!content && !isCurrent) return <Unanswered query={query} />;
  return (
    <>
      {content || empty}
      {error && <Outdated retry={refetch} />}
    </>
  );
}

/** Shown while there is no answer: loading, or failed. */
export const Unanswered = ({ query }: { query: Pick<Props<unknown>['query'], 'error' | 'refetch'> }) =>
  query.error ? <Failed error={query.error} retry={query.refetch} /> : <Loading />;

/** Below what was just booked or paid, it must not read as if that had failed. */
const notRead = {
  title: 'Não foi possível carregar agora',
  messageDescription: 'Tente de novo daqui a pouco.',
};
const noAnswer = {
  ...notRead,
  messageDescription: 'Não conseguimos falar com o Tolv. Veja se o celular está conectado à internet.',
};

export function Failed({ error, retry }: { error: Failure; retry: () => Promise<unknown> }) {
  const [text, setText] = useState<DialogContent | null>(null);
  useEffect(() => {
    let current = true;
    explain(error, { fallback: error.kind === 'noAnswer' ? noAnswer : notRead }).then(
      (found) => current && setText(found),
    );
    return () => {
      current = false;
    };
  }, [error]);
  if (!text) return <Loading />;
  return (
    <Notice
      icon={error.kind === 'noAnswer' ? 'wifi-off' : 'circle-alert'}
      title={text.title}
      text={text.messageDescription}
      action={
        isExpired(error)
          ? { title: 'Entrar de novo', onPress: logInAgain }
          : { title: 'Tentar novamente', onPress: retry }
      }
    />
  );
}
