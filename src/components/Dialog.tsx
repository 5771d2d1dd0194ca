import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { Overlay } from '#/components/Overlay';
import { ScrollBody } from '#/components/ScrollBody';
import { TolvButton, type TolvButtonProps } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { colors } from '#/utils/colors';
import { MAX_WIDTH } from '#/utils/metrics';
import { theme } from '#/utils/theme';

type DialogButton = Pick<TolvButtonProps, 'title' | 'onPress' | 'disabled' | 'look'>;

type Props = {
  visible: boolean;
  title?: string;
  children: ReactNode;
  /** One below the other, the main one first. */
  buttons: DialogButton[];
  /** The back key or a touch outside; without it only the buttons lead out. */
  onDismiss?: () => void;
};

/** Above and below the card. */
const AROUND = 48;

/** The frame of every dialog: a title strip over a card, a body that scrolls, and a column of buttons. */
export function Dialog({ visible, title, children, buttons, onDismiss }: Props) {
  return (
    <Overlay visible={visible} title={title} animation="fade" onDismiss={onDismiss}>
      <KeyboardAvoidingView
        behavior="padding"
        // Of the room below the card some stays above the keyboard.
        keyboardVerticalOffset={theme.space.s - AROUND}
        pointerEvents="box-none"
        style={styles.screen}
      >
        <View style={styles.card} accessibilityViewIsModal>
          {!!title && (
            <View style={styles.strip}>
              <TolvText heading style={styles.title}>
                {title}
              </TolvText>
            </View>
          )}
          <ScrollBody content={styles.content}>{children}</ScrollBody>
          <View style={styles.buttons}>
            {buttons.map((button, i) => (
              <TolvButton key={button.title} look={i ? 'secondary' : 'primary'} {...button} />
            ))}
          </View>
        </View>
      </KeyboardAvoidingView>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: theme.space.l,
  },
  card: {
    width: '100%',
    // The keyboard takes its room from the body: the buttons stay in sight.
    flexShrink: 1,
    maxWidth: MAX_WIDTH - 2 * theme.space.l,
    marginVertical: AROUND,
    borderRadius: theme.radius.card,
    backgroundColor: colors.white,
  },
  strip: {
    marginHorizontal: theme.space.l,
    marginTop: -theme.space.l,
    paddingHorizontal: theme.space.m,
    paddingVertical: theme.space.s,
    borderRadius: theme.radius.field,
    backgroundColor: colors.black,
  },
  title: { ...theme.text.heading, color: colors.white, textAlign: 'center' },
  content: { padding: theme.space.l, paddingBottom: theme.space.s, gap: theme.space.m },
  buttons: { padding: theme.space.l, paddingTop: theme.space.m, gap: theme.space.s },
});
