import { type ReactNode, useRef, useState } from 'react';
import { Modal, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Sending } from '#/components/BackLock';
import { theme } from '#/utils/theme';

type Props = {
  visible: boolean;
  title?: string;
  animation: 'fade' | 'slide';
  /** The back key or a touch outside. */
  onDismiss?: () => void;
  /** Where the content stands. */
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** What lies over the screen until it is answered or left. It can't be left while something in it is being sent. */
export function Overlay({ visible, title, animation, onDismiss, style, children }: Props) {
  const sending = useRef(0);
  const dismiss = () => {
    if (!sending.current) onDismiss?.();
  };
  return (
    <Modal
      aria-label={title || 'Aviso'}
      visible={visible}
      transparent
      animationType={animation}
      onRequestClose={dismiss}
      statusBarTranslucent
    >
      <View style={[styles.screen, style]}>
        <Outside onPress={dismiss} />
        <Sending value={sending}>{children}</Sending>
      </View>
    </Modal>
  );
}

/** Milliseconds in which a touch outside is still the second half of the double tap that opened the overlay. */
const DOUBLE_TAP = 500;

/** Drawn anew at every opening. */
function Outside({ onPress }: { onPress: () => void }) {
  const [opened] = useState(Date.now);
  return (
    <Pressable
      style={StyleSheet.absoluteFill}
      onPress={() => Date.now() - opened > DOUBLE_TAP && onPress()}
      accessible={false}
      importantForAccessibility="no"
      tabIndex={-1}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', backgroundColor: theme.colors.cover },
});
