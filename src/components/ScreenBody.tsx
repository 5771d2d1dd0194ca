import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScrollBody } from '#/components/ScrollBody';
import { theme } from '#/utils/theme';

type Props = {
  children: ReactNode;
  /** Stays at the bottom, above the keyboard: the screen's buttons. */
  foot?: ReactNode;
  /** The content scrolls by itself, as a list does. */
  fixed?: boolean;
};

/** What a screen shows below its head: a body that scrolls and a foot that stays. */
export function ScreenBody({ children, foot, fixed }: Props) {
  const { bottom } = useSafeAreaInsets();
  const end = { paddingBottom: bottom + theme.space.m };
  return (
    // The room that is kept for the phone's own buttons lies under the keyboard while that is open.
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={-bottom} style={styles.fill}>
      {fixed ? (
        <View style={styles.fill}>{children}</View>
      ) : (
        <ScrollBody content={[styles.content, !foot && end]}>{children}</ScrollBody>
      )}
      {foot && <View style={[styles.foot, end]}>{foot}</View>}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1, padding: theme.space.m, gap: theme.space.m },
  foot: { paddingHorizontal: theme.space.m, paddingTop: theme.space.s, gap: theme.space.s },
});
