import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { useFeature } from '#/components/useFeature';
import { useHoldLinks } from '#/contexts/pendingLink';
import { Running } from '#/platform/running';
import { theme } from '#/utils/theme';

type Props = {
  title: string;
  /** Absent or 0 while the server tells none. */
  position?: number;
  /** What one waits for, and since when. */
  text: string;
  /** The way out; it asks by itself. */
  leave: { title: string; onPress: () => unknown };
  /** A clock that runs meanwhile. */
  top?: ReactNode;
  /** The screen's dialogs. */
  children?: ReactNode;
};

/** Long numbers fit into the disc too. */
function digits(position: number) {
  const fontSize = Math.min(88, 240 / String(position).length);
  return { fontSize, lineHeight: fontSize * 1.2 };
}

/** The screen of somebody who waits in a virtual queue. */
export function QueueNotice({ title, position, text, leave, top, children }: Props) {
  const { soft: backgroundColor } = useFeature('credential');
  useHoldLinks();
  return (
    <Screen
      title={title}
      left="close"
      onBack={leave.onPress}
      top={
        <>
          <View style={styles.line} aria-hidden>
            <Running color={theme.colors.ink} />
          </View>
          {top}
        </>
      }
      foot={<TolvButton look="secondary" {...leave} />}
    >
      <View style={styles.middle}>
        {!!position && (
          <View style={[styles.disc, { backgroundColor }]}>
            <TolvText live style={[theme.text.title, digits(position)]}>
              {position}
            </TolvText>
          </View>
        )}
        <RichText style={styles.text}>{text}</RichText>
      </View>
      {children}
    </Screen>
  );
}

const styles = StyleSheet.create({
  line: { height: 4, overflow: 'hidden', backgroundColor: theme.colors.line },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: theme.space.xl },
  disc: {
    minWidth: 168,
    minHeight: 168,
    aspectRatio: 1,
    borderRadius: 500,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { ...theme.text.large, textAlign: 'center' },
});
