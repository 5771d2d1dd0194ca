import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, use, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { Sending } from '#/components/BackLock';
import { Icon } from '#/components/Icon';
import { TextDialog } from '#/components/TextDialog';
import { Touch } from '#/components/Touch';
import { TolvText } from '#/components/tolvText';
import { dismissDialogs } from '#/contexts/dialogs';
import { type Deadline, remaining, type SessionClock, useSecondsUntil } from '#/contexts/sessionClock';
import type { FileName } from '#/store/remoteFiles';
import { useScreenText } from '#/store/texts';
import { theme } from '#/utils/theme';

type Props = {
  clock: SessionClock;
  /**
   * The codes of its texts, and the file that holds them. Without `over` it says nothing at the end. `swapped`: the
   * title of `moreTime` is the button's word, and the bar's "maisTempo" is the title of the question.
   */
  texts: { file: FileName; bar: string; moreTime: string; over?: string; swapped?: true };
  /** Replace the placeholders of `over`: `{ $NOME_UNIDADE: 'Vila Aurora' }`. */
  values?: Record<string, string | undefined>;
  /** Called when the time is up and nothing is being sent, before the person is told. */
  atEnd?: () => Promise<unknown>;
  /** Called after the person has been told: gives back what was held, and leaves the screen. */
  onOver?: () => void;
  /** At its end. */
  children?: ReactNode;
};

/** How much time is left, as a screen's `top`. Without a deadline there is no bar. */
export function TimeBar(props: Props) {
  const deadline = useStore(props.clock.store);
  return deadline && <Bar deadline={deadline} {...props} />;
}

function Bar({ deadline, ...props }: Props & { deadline: Deadline }) {
  const { clock, texts, values, atEnd, onOver, children } = props;
  const seconds = useSecondsUntil(deadline.endsAt);
  const bar = useScreenText(texts.bar, texts.file).button('maisTempo');
  const question = useScreenText(texts.moreTime, texts.file).title;
  const [more, title] = texts.swapped ? [question, bar] : [bar, question];
  const [asking, setAsking] = useState(false);
  const inFront = useIsFocused();

  const little = seconds * 1000 < deadline.warning;
  const stay = () => setAsking(false);
  const extend = () => {
    setAsking(false);
    clock.extend();
  };
  return (
    <View style={[styles.bar, little && styles.little]}>
      <Icon name="clock" color={theme.colors.white} />
      <TolvText style={styles.time}>{remaining(seconds, ' min')}</TolvText>
      {little && seconds > 0 && deadline.extensionsLeft > 0 && (
        <Touch hitSlop={4} onPress={() => setAsking(true)} style={styles.more}>
          <TolvText style={theme.text.strong}>{more || 'Mais tempo'}</TolvText>
        </Touch>
      )}
      {children}
      {asking && inFront && seconds > 0 && (
        <TextDialog
          cod={texts.moreTime}
          title={title}
          file={texts.file}
          onDismiss={stay}
          buttons={[
            { id: 'sim', title: 'Sim', onPress: extend },
            { id: 'nao', title: 'Não', onPress: stay },
          ]}
        />
      )}
      {inFront && !seconds && (
        <OnceSent before={atEnd}>
          {texts.over && onOver && (
            <TextDialog
              cod={texts.over}
              file={texts.file}
              values={values}
              onDismiss={onOver}
              buttons={[{ id: 'okEntendi', title: 'Ok, entendi', onPress: onOver }]}
            />
          )}
        </OnceSent>
      )}
    </View>
  );
}

/**
 * Waits until this screen is sending nothing, as that may still succeed, then closes all open dialogs and shows its
 * content.
 */
function OnceSent({ before, children }: { before: Props['atEnd']; children: ReactNode }) {
  const sendingRef = use(Sending);
  const [sent, setSent] = useState(false);
  useEffect(() => {
    if (sent) return;
    const timer = setInterval(async () => {
      if (sendingRef.current) return;
      clearInterval(timer);
      dismissDialogs();
      await before?.();
      setSent(true);
    }, 250);
    return () => clearInterval(timer);
  }, [sent, sendingRef, before]);
  return sent && children;
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space.s,
    minHeight: theme.touch,
    paddingLeft: theme.space.m,
    paddingRight: theme.space.s,
    backgroundColor: theme.colors.ink,
  },
  little: { backgroundColor: theme.colors.bad },
  time: { ...theme.text.heading, color: theme.colors.white, flex: 1 },
  more: {
    minHeight: 40,
    justifyContent: 'center',
    marginVertical: theme.space.xs,
    paddingHorizontal: theme.space.m,
    borderRadius: theme.radius.button,
    backgroundColor: theme.colors.grey,
  },
});
