import { useIsFocused } from '@react-navigation/native';
import { use, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { Sending } from '#/components/BackLock';
import { Dialog } from '#/components/Dialog';
import { Icon } from '#/components/Icon';
import { RichText } from '#/components/RichText';
import { TolvText } from '#/components/tolvText';
import { remaining, type SessionClock, useSecondsUntil } from '#/contexts/sessionClock';
import { fill } from '#/store/displayForm';
import type { FileName } from '#/store/remoteFiles';
import { useScreenText } from '#/store/texts';
import { colors } from '#/utils/colors';
import { fonts } from '#/utils/fonts';
import { theme } from '#/utils/theme';

type Props = {
  clock: SessionClock;
  /** The codes of its texts, and the file that holds them. */
  texts: { file: FileName; bar: string; moreTime: string; over: string };
  /** What stands in the places of those texts: `{ $NOME_UNIDADE: 'Vila Aurora' }`. */
  values?: Record<string, string | undefined>;
  /** Once the end has been read: gives back what is held, and leads away. */
  onOver: () => unknown;
};

/** How much time is left, below the header bar. Without a deadline there is no bar. */
export function TimeBar({ clock, texts, values = {}, onOver }: Props) {
  const deadline = useStore(clock.store);
  const seconds = useSecondsUntil(deadline?.endsAt);
  const bar = useScreenText(texts.bar, texts.file);
  const moreTime = useScreenText(texts.moreTime, texts.file);
  const over = useScreenText(texts.over, texts.file);
  const [asking, setAsking] = useState(false);
  const inFront = useIsFocused();
  const sending = use(Sending);
  if (!deadline) return null;

  const little = seconds * 1000 < deadline.warning;
  // What is being sent may still succeed.
  const ended = !seconds && inFront && !sending.current;
  const extend = () => {
    setAsking(false);
    clock.extend();
  };
  return (
    <View style={[styles.bar, little && styles.little]}>
      <Icon name="clock" color={colors.white} />
      <TolvText style={styles.time}>{`${remaining(seconds)} min`}</TolvText>
      {little && deadline.extensionsLeft > 0 && (
        <Pressable role="button" onPress={() => setAsking(true)} style={styles.more}>
          <TolvText style={styles.moreText}>{bar.button('maisTempo') || 'Mais tempo'}</TolvText>
        </Pressable>
      )}
      <Dialog
        visible={asking && inFront && !ended}
        title={moreTime.title}
        onDismiss={() => setAsking(false)}
        buttons={[
          { title: moreTime.button('sim') || 'Sim', onPress: extend },
          { title: moreTime.button('nao') || 'Não', onPress: () => setAsking(false) },
        ]}
      >
        <RichText style={theme.text.large}>{moreTime.text('texto1')}</RichText>
      </Dialog>
      <Dialog
        visible={ended}
        title={over.title}
        onDismiss={onOver}
        buttons={[{ title: over.button('okEntendi') || 'Ok, entendi', onPress: onOver }]}
      >
        <RichText style={theme.text.large}>{fill(over.text('texto1'), values)}</RichText>
      </Dialog>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space.s,
    minHeight: theme.touch,
    paddingHorizontal: theme.space.m,
    backgroundColor: colors.black,
  },
  little: { backgroundColor: colors.red_black },
  time: { ...theme.text.heading, color: colors.white, flex: 1 },
  more: {
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: theme.space.m,
    borderRadius: 24,
    backgroundColor: colors.backgroundbutton,
  },
  moreText: { fontFamily: fonts.MuliBold },
});
