import { type ReactNode, useEffect, useRef } from 'react';
import { Modal, Pressable, StyleSheet } from 'react-native';
import { Sending } from '#/components/BackLock';
import { TapGuard } from '#/platform/TapGuard';
import { tapAnswered } from '#/utils/doubleTap';
import { theme } from '#/utils/theme';

type Props = {
  visible: boolean;
  title?: string;
  animation: 'fade' | 'slide';
  /** The back key or a touch outside. */
  onDismiss?: () => void;
  children: ReactNode;
};

/** What lies over the screen until it is answered or left. It can't be left while something in it is being sent. */
export function Overlay({ visible, title, animation, onDismiss, children }: Props) {
  const sending = useRef(0);
  // What has come under the finger, or lies there again, was not meant by the tap before.
  // biome-ignore lint/correctness/useExhaustiveDependencies: at each opening and closing
  useEffect(() => {
    tapAnswered();
    return tapAnswered;
  }, [visible]);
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
      <TapGuard style={styles.screen}>
        <Pressable
          style={StyleSheet.absoluteFill}
          onPress={dismiss}
          accessible={false}
          importantForAccessibility="no"
          tabIndex={-1}
        />
        <Sending value={sending}>{children}</Sending>
      </TapGuard>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', backgroundColor: theme.colors.cover },
});
