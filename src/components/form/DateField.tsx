import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { FieldFrame } from '#/components/form/FieldFrame';
import type { Focusable } from '#/components/form/useForm';
import { Icon } from '#/components/Icon';
import { useFocusable } from '#/components/ScrollBody';
import { DateInput } from '#/platform/dateInput';
import { theme } from '#/utils/theme';

type Props = {
  label: string;
  /** A day, "yyyy-MM-dd", or a time of day, "HH:mm". */
  mode?: 'date' | 'time';
  value: string;
  onChange: (value: string) => void;
  /** The first and the last day that can be chosen. */
  min?: string;
  max?: string;
  error?: string;
  ref?: Ref<Focusable>;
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

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingHorizontal: theme.space.m,
    borderWidth: 1,
    borderColor: theme.colors.muted,
    borderRadius: theme.radius.field,
  },
  wrong: { borderColor: theme.colors.bad, borderWidth: 2, margin: -1 },
});
