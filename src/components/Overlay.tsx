import { createContext, type ReactNode, useEffect, useRef } from 'react';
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

/** Closes the dialog or sheet that one stands in: a link to a screen leads away from it. */
export const Dismiss = createContext<(() => void) | undefined>(undefined);

/** The layer of every dialog and sheet. It can't be closed while something in it is being sent. */
export function Overlay({ visible, title, animation, onDismiss, children }: Props) {
  const sending = useRef(0);
  // The second half of a double tap must not hit what has just opened, or what lay below.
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
          // With -1 a browser would begin here, and Enter would close the dialog.
          tabIndex={-2 as -1}
        />
        <Dismiss value={dismiss}>
          <Sending value={sending}>{children}</Sending>
        </Dismiss>
      </TapGuard>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', backgroundColor: theme.colors.cover },
});
