import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Outdated, Retries, type Retry } from '#/components/Outdated';
import { ScrollBody } from '#/components/ScrollBody';
import { AboveKeyboard } from '#/platform/AboveKeyboard';
import { theme } from '#/utils/theme';

type Props = {
  children: ReactNode;
  /** Stays at the top: a clock, tabs, what stands above a list. */
  top?: ReactNode;
  /** Stays at the bottom, above the keyboard: the screen's buttons. */
  foot?: ReactNode;
  /** The content scrolls by itself, as a list does. */
  fixed?: boolean;
};

/** What a screen shows below its head: a body that scrolls and a foot that stays. */
export function ScreenBody({ children, top, foot, fixed }: Props) {
  const { bottom } = useSafeAreaInsets();
  const [retries, setRetries] = useState<Retry[]>([]);
  const end = { paddingBottom: bottom + theme.space.m };
  return (
    <AboveKeyboard
      role="main"
      // The open keyboard may cover the foot's padding for the phone's own buttons.
      under={foot ? bottom : 0}
      style={styles.fill}
    >
      {top}
      <Retries value={setRetries}>
        {fixed ? (
          <View style={styles.fill}>{children}</View>
        ) : (
          <ScrollBody content={[styles.content, !foot && end]}>{children}</ScrollBody>
        )}
      </Retries>
      {(foot || retries.length > 0) && (
        <View style={[styles.foot, end]}>
          {retries.length > 0 && <Outdated retry={() => Promise.all(retries.map((retry) => retry()))} />}
          {foot}
        </View>
      )}
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1, padding: theme.space.m, gap: theme.space.m },
  foot: {
    gap: theme.space.s,
    padding: theme.space.m,
    borderTopWidth: 1,
    borderColor: theme.colors.line,
    backgroundColor: theme.colors.white,
  },
});
