import { type ReactNode, type RefObject, useEffect, useRef } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { RichText } from '#/components/RichText';
import { useReveal } from '#/components/ScrollBody';
import { TolvText } from '#/components/tolvText';
import { theme } from '#/utils/theme';

type Props = {
  label?: string;
  /** It may hold links. */
  error?: string;
  focused?: boolean;
  ref?: RefObject<HostInstance | null>;
  children: ReactNode;
};

/** Around every form field: what it is called above, what is wrong below. All of it comes into sight together. */
export function FieldFrame({ label, error, focused = false, ref, children }: Props) {
  const own = useRef<HostInstance>(null);
  const frame = ref ?? own;
  const reveal = useReveal();
  const wrong = !!error;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when it gets the focus or turns wrong
  useEffect(() => {
    if (wrong || focused) reveal(frame.current, focused);
  }, [wrong, focused]);
  return (
    <View ref={frame} style={styles.field}>
      {!!label && <TolvText>{label}</TolvText>}
      {children}
      {wrong && (
        <View role="alert" aria-live="polite">
          <RichText style={styles.error}>{error}</RichText>
        </View>
      )}
    </View>
  );
}

/** The box in which an answer stands. */
export const fieldBox = {
  flexDirection: 'row',
  alignItems: 'center',
  minHeight: 52,
  borderWidth: 1,
  borderColor: theme.colors.muted,
  borderRadius: theme.radius.field,
} as const;

/** The same, around one that is wrong. */
export const wrongBox = { borderColor: theme.colors.bad, borderWidth: 2, margin: -1 };

const styles = StyleSheet.create({
  field: { gap: theme.space.xs },
  error: { color: theme.colors.bad },
});
