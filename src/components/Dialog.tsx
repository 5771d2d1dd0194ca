import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Overlay } from '#/components/Overlay';
import { ScrollBody } from '#/components/ScrollBody';
import { TolvButton, type TolvButtonProps } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { AboveKeyboard } from '#/platform/AboveKeyboard';
import { colors } from '#/utils/colors';
import { MAX_WIDTH } from '#/utils/metrics';
import { theme } from '#/utils/theme';

type DialogButton = Pick<TolvButtonProps, 'title' | 'onPress' | 'disabled' | 'look'>;

type Props = {
  visible: boolean;
  title?: string;
  children: ReactNode;
  /** One below the other, the main one first; two stand side by side in a low, wide window. */
  buttons: DialogButton[];
  /** The back key or a touch outside; without it only the buttons lead out. */
  onDismiss?: () => void;
};

/** Above and below the card. */
const AROUND = 48;
/** How far the title reaches above the card. */
const STRIP = theme.space.l;

/** The frame of every dialog: a title strip over a card, a body that scrolls, and a column of buttons. */
export function Dialog({ visible, title, children, buttons, onDismiss }: Props) {
  const { top } = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const sideBySide = buttons.length === 2 && height < 600 && width >= MAX_WIDTH;
  return (
    <Overlay visible={visible} title={title} animation="fade" onDismiss={onDismiss}>
      <AboveKeyboard
        // Of the room below the card some stays above the keyboard.
        under={AROUND - theme.space.s}
        pointerEvents="box-none"
        style={styles.screen}
      >
        <View style={[styles.card, { marginTop: Math.max(AROUND, top + STRIP) }]} accessibilityViewIsModal>
          {!!title && (
            <View style={styles.strip}>
              <TolvText heading style={styles.title}>
                {title}
              </TolvText>
            </View>
          )}
          <ScrollBody content={styles.content}>{children}</ScrollBody>
          <View style={[styles.buttons, sideBySide && styles.sideBySide]}>
            {buttons.map((button, i) => (
              <TolvButton
                key={button.title}
                look={i ? 'secondary' : 'primary'}
                style={sideBySide && styles.button}
                {...button}
              />
            ))}
          </View>
        </View>
      </AboveKeyboard>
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
    marginBottom: AROUND,
    borderRadius: theme.radius.card,
    backgroundColor: colors.white,
  },
  strip: {
    marginHorizontal: theme.space.l,
    marginTop: -STRIP,
    paddingHorizontal: theme.space.m,
    paddingVertical: theme.space.s,
    borderRadius: theme.radius.field,
    backgroundColor: colors.black,
  },
  title: { ...theme.text.heading, color: colors.white, textAlign: 'center' },
  content: { padding: theme.space.l, paddingBottom: theme.space.s, gap: theme.space.m },
  buttons: { padding: theme.space.l, paddingTop: theme.space.m, gap: theme.space.s },
  // Those with long titles still stand one below the other.
  sideBySide: { flexDirection: 'row', flexWrap: 'wrap' },
  button: { flexGrow: 1 },
});
