import { createContext, type ReactNode, use, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { theme } from '#/utils/theme';

const SetBlank = createContext<(blank: boolean) => void>(() => {});

/** What a screen lies on: the warm ground for cards, white for words and fields. */
export function Ground({ cards, children }: { cards?: boolean; children: ReactNode }) {
  const [blank, setBlank] = useState(false);
  return (
    <SetBlank value={setBlank}>
      <View style={[styles.screen, cards && !blank && styles.ground]}>{children}</View>
    </SetBlank>
  );
}

/** Makes the screen white while this is mounted, as a notice in place of the cards is. */
export function useWhiteGround() {
  const setBlank = use(SetBlank);
  useLayoutEffect(() => {
    setBlank(true);
    return () => setBlank(false);
  }, [setBlank]);
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: theme.colors.white },
  ground: { backgroundColor: theme.colors.ground },
});
