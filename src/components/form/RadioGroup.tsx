/*
 * Lays out a list of options as radio buttons within a form field and reports the value of the one
 * pressed. The choice lives with the parent: `value` comes in, `onChange` goes out, and the
 * pressed option is marked once the new value returns.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { FieldFrame } from '#/components/form/FieldFrame';
import { Radio } from '#/components/form/Radio';
import type { Focusable } from '#/components/form/useForm';
import { useFocusable } from '#/components/ScrollBody';
import { TolvText } from '#/components/tolvText';
import { arrowKeys } from '#/platform/arrowKeys';
import { theme } from '#/utils/theme';

/**
 * The value's type carries through to `onChange`, so a list of numbers reports numbers. Values
 * must differ within a list, as they are also the keys of the rows.
 */
export type Option<Value extends string | number = string> = { label: string; value: Value };

type Props<Value extends string | number> = {
  /** What is chosen, for those who listen; shown above when `showLabel` is set. */
  label: string;
  showLabel?: boolean;
  options: Option<Value>[];
  /**
   * Compared strictly: 1 does not match "1". With null or undefined no option is marked.
   */
  value: Value | null | undefined;
  onChange: (value: Value) => void;
  readonly?: boolean;
  error?: string;
  /** Side by side, for two or three short ones. */
  inline?: boolean;
  ref?: Ref<Focusable>;
};

export function RadioGroup<Value extends string | number>(props: Props<Value>) {
  const { label, showLabel, options, value, onChange, readonly, error, inline, ref } = props;
  // `control` is the group, not a single option. Its tabIndex of -1 lets code focus it, for
  // instance after an error, while the Tab key passes it by.
  const { frame, control } = useFocusable(ref);
  return (
    <FieldFrame ref={frame} label={showLabel ? label : undefined} error={error}>
      <View
        ref={control}
        role="radiogroup"
        aria-label={label}
        tabIndex={-1}
        {...arrowKeys}
        style={[styles.group, inline && styles.inline]}
      >
        {options.map((option) => (
          <Radio
            key={option.value}
            checked={option.value === value}
            readonly={readonly}
            onPress={() => onChange(option.value)}
          >
            <TolvText style={styles.label}>{option.label}</TolvText>
          </Radio>
        ))}
      </View>
    </FieldFrame>
  );
}

/**
 * Focus set by code would otherwise draw the browser's outline around the whole group. The cast is
 * there for the types, which may not know the value.
 */
const styles = StyleSheet.create({
  group: { outlineStyle: 'none' } as object,
  inline: { flexDirection: 'row', flexWrap: 'wrap', columnGap: theme.space.l },
  label: { flexShrink: 1, minWidth: 0 },
});
