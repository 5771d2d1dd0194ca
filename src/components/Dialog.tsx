import { type ReactNode, useState } from 'react';
import { Modal, Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { colors } from '#/utils/colors';
import { MAX_WIDTH } from '#/utils/metrics';
import { theme } from '#/utils/theme';

export type DialogButton = { title: string; onPress: () => unknown; disabled?: boolean };

type Props = {
  visible: boolean;
  title?: string;
  children: ReactNode;
  /** One below the other, the main one first. */
  buttons: DialogButton[];
  /** The back key or a touch outside; without it only the buttons lead out. */
  onDismiss?: () => void;
};

/** Milliseconds in which a touch outside is still the second half of the double tap that opened the dialog. */
const DOUBLE_TAP = 500;

/** The frame of every dialog: a title strip over a card, a body that scrolls, and a column of buttons. */
export function Dialog({ visible, title, children, buttons, onDismiss }: Props) {
  const { height } = useWindowDimensions();
  const [opened] = useState(Date.now);
  return (
    <Modal
      aria-label={title || 'Aviso'}
      visible={visible}
      transparent
      animationType="fade"
      onRequestClose={onDismiss}
      statusBarTranslucent
    >
      <View style={styles.screen}>
        <Pressable
          style={StyleSheet.absoluteFill}
          onPress={() => Date.now() - opened > DOUBLE_TAP && onDismiss?.()}
          accessible={false}
          importantForAccessibility="no"
          tabIndex={-1}
        />
        <View style={[styles.card, { maxHeight: height - 96 }]} accessibilityViewIsModal>
          {!!title && (
            <View style={styles.strip}>
              <TolvText heading style={styles.title}>
                {title}
              </TolvText>
            </View>
          )}
          <ScrollView style={styles.body} contentContainerStyle={styles.content}>
            {children}
          </ScrollView>
          <View style={styles.buttons}>
            {buttons.map((button, i) => (
              <TolvButton key={button.title} look={i ? 'secondary' : 'primary'} {...button} />
            ))}
          </View>
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: theme.space.l,
    backgroundColor: theme.colors.cover,
  },
  card: {
    width: '100%',
    maxWidth: MAX_WIDTH - 2 * theme.space.l,
    borderRadius: theme.radius.card,
    backgroundColor: colors.white,
  },
  strip: {
    alignSelf: 'center',
    maxWidth: '94%',
    marginTop: -theme.space.l,
    paddingHorizontal: theme.space.m,
    paddingVertical: theme.space.s,
    borderRadius: theme.radius.small,
    backgroundColor: colors.black,
  },
  title: { ...theme.text.heading, color: colors.white, textAlign: 'center' },
  body: { flexShrink: 1 },
  content: { padding: theme.space.l, paddingBottom: theme.space.s, gap: theme.space.m },
  buttons: { padding: theme.space.l, paddingTop: theme.space.m, gap: theme.space.m },
});
