import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { theme } from '#/utils/theme';

/** Buttons below a line: at the end of a form that scrolls. A screen's `foot` has one already. */
export function Foot({ children }: { children: ReactNode }) {
  return <View style={styles.foot}>{children}</View>;
}

const styles = StyleSheet.create({
  foot: {
    gap: theme.space.s,
    paddingTop: theme.space.m,
    borderTopWidth: 1,
    borderColor: theme.colors.line,
  },
});
