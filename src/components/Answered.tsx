import type { UseQueryResult } from '@tanstack/react-query';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loading } from '#/components/Loading';
import { logInAgain } from '#/components/logInAgain';
import { Notice } from '#/components/Notice';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { isExpired } from '#/services/call';
import type { Failure } from '#/services/query';
import { explain } from '#/store/explain';
import type { DialogContent } from '#/utils/dialogContent';
import { theme } from '#/utils/theme';

type Props<T> = {
  /** From `useAnswer`. */
  query: Pick<Partial<UseQueryResult<T>>, 'data' | 'isFetching'> & {
    error: Failure | null;
    refetch: () => Promise<unknown>;
  };
  children: (data: T) => ReactNode;
};

/**
 * What a server answered, or what happened instead, with a way to ask again. A read that fails later leaves the last
 * good answer on the screen, unless that is empty: that there is nothing is only said as the server has it now.
 */
export function Answered<T>({ query, children }: Props<T>) {
  const { data, error, isFetching, refetch } = query;
  const isEmpty = !data || (Array.isArray(data) && !data.length);
  if (data === undefined || (isEmpty && (isFetching || error))) return <Unanswered query={query} />;
  return (
    <>
      {error && <Outdated retry={refetch} />}
      {children(data)}
    </>
  );
}

/** In the place of what has not come yet, or did not. */
export const Unanswered = ({ query }: { query: Pick<Props<unknown>['query'], 'error' | 'refetch'> }) =>
  query.error ? <Failed error={query.error} retry={query.refetch} /> : <Loading />;

const noAnswer = {
  messageDescription: 'Não conseguimos falar com o Tolv. Veja se o celular está conectado à internet.',
};

export function Failed({ error, retry }: { error: Failure; retry: () => Promise<unknown> }) {
  const [text, setText] = useState<DialogContent | null>(null);
  useEffect(() => {
    let current = true;
    explain(error, error.kind === 'noAnswer' ? { fallback: noAnswer } : {}).then(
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

/** Says that what is shown may be old, with a way to ask again. */
export function Outdated({ retry }: { retry: () => Promise<unknown> }) {
  return (
    <View style={styles.line}>
      <TolvText style={styles.text}>Não foi possível atualizar agora.</TolvText>
      <TolvTextButton text="Tentar novamente" onPress={retry} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: theme.space.m,
    paddingVertical: theme.space.s,
    backgroundColor: theme.colors.grey,
  },
  text: theme.text.small,
});
