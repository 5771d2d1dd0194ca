/*
 * Puts the platform's date input into the same frame and box as the other fields, with an icon
 * that tells a day from a time. Value and change handler pass straight through to that input.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { FieldFrame, fieldBox, wrongBox } from '#/components/form/FieldFrame';
import { Icon } from '#/components/Icon';
import { useFocusable } from '#/components/ScrollBody';
import { DateInput } from '#/platform/dateInput';
import { theme } from '#/utils/theme';

/**
 * `mode` is left out and declared again to make it optional. Style and children are set below, so
 * a caller can't pass them.
 */
type Props = Omit<ComponentProps<typeof DateInput>, 'mode' | 'style' | 'children'> & {
  mode?: 'date' | 'time';
  error?: string;
};

/** A day or a time that is picked, not typed. For a birth date a `TextField` with a mask is quicker. */
export function DateField({ label, mode = 'date', error, ref, ...input }: Props) {
  const { frame, control } = useFocusable(ref);
  return (
    <FieldFrame ref={frame} label={label} error={error}>
      <View style={[styles.box, !!error && styles.wrong]}>
        <DateInput {...input} ref={control} mode={mode} label={label} style={theme.text.large}>
          <Icon name={mode === 'time' ? 'clock' : 'calendar-days'} />
        </DateInput>
      </View>
    </FieldFrame>
  );
}

/**
 * The wrong box has a border of 2 instead of 1, and its margin of -1 makes up for it, so nothing
 * around it shifts when an error appears.
 */
const styles = StyleSheet.create({
  box: { ...fieldBox, paddingHorizontal: theme.space.m },
  wrong: wrongBox,
});
