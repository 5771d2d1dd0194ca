import { createContext, type Dispatch, type SetStateAction, use, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { theme } from '#/utils/theme';

export type Retry = () => Promise<unknown>;

/** How to read again what a screen could not update. The foot says so once for all of it, where it moves no button. */
export const Retries = createContext<Dispatch<SetStateAction<Retry[]>> | null>(null);

/** Says that what is shown may be old, with a way to ask again. */
export function Outdated({ retry }: { retry: Retry }) {
  const setRetries = use(Retries);
  useLayoutEffect(() => {
    setRetries?.((all) => [...all, retry]);
    return () => setRetries?.((all) => all.filter((one) => one !== retry));
  }, [setRetries, retry]);
  if (setRetries) return null;
  return (
    <View style={styles.line}>
      <TolvText style={styles.text}>Não foi possível atualizar agora.</TolvText>
      <TolvTextButton text="Tentar novamente" onPress={retry} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: theme.space.s },
  text: { ...theme.text.small, flexGrow: 1, flexBasis: 160 },
});
