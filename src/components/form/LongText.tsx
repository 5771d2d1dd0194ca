import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextField } from '#/components/form/TextField';
import { TolvText } from '#/components/tolvText';
import { theme } from '#/utils/theme';

type Props = Omit<ComponentProps<typeof TextField>, 'multiline' | 'maxLength'> & {
  /** Without a limit one counts down from 999. */
  mostLetters?: number;
};

/** Refuses a text that is too long as a whole: half of what was pasted would say something else. */
export const withinLimit =
  (most: number | undefined, onChangeText: ((text: string) => void) | undefined) => (text: string) => {
    if (!most || text.length <= most) onChangeText?.(text);
  };

/** Room for some sentences, and how many letters are left. */
export function LongText({ mostLetters, onChangeText, ...field }: Props) {
  const most = mostLetters ?? 999;
  const left = most - field.value.length;
  const isLittle = left > 0 && left < 0.3 * most;
  return (
    <View>
      <TextField {...field} multiline onChangeText={withinLimit(mostLetters, onChangeText)} />
      <TolvText style={[styles.left, isLittle && styles.little]}>{`Restam ${left} caracteres`}</TolvText>
    </View>
  );
}

const styles = StyleSheet.create({
  left: { ...theme.text.small, textAlign: 'right', marginTop: theme.space.xs },
  little: { color: theme.colors.bad },
});
