import type { Ref } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { FieldFrame } from '#/components/form/FieldFrame';
import type { Focusable } from '#/components/form/useForm';
import { Icon } from '#/components/Icon';
import { useFocusable } from '#/components/ScrollBody';
import { TolvText } from '#/components/tolvText';
import { spaceKey } from '#/platform/spaceKey';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

export type Option<Value extends string | number = string> = { label: string; value: Value };

type Props<Value extends string | number> = {
  /** What is chosen, for those who listen; shown above when `showLabel` is set. */
  label: string;
  showLabel?: boolean;
  options: Option<Value>[];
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
  const group = useFocusable(ref);
  return (
    <FieldFrame label={showLabel ? label : undefined} error={error}>
      <View
        ref={group}
        role="radiogroup"
        aria-label={label}
        tabIndex={-1}
        style={[styles.group, inline && styles.inline]}
      >
        {options.map((option) => (
          <Pressable
            key={option.value}
            role="radio"
            aria-checked={option.value === value}
            aria-disabled={readonly}
            disabled={readonly}
            onPress={() => onChange(option.value)}
            {...(!readonly && spaceKey(() => onChange(option.value)))}
            style={({ pressed }) => [styles.option, pressed && styles.pressed]}
          >
            <Icon
              name={option.value === value ? 'circle-dot' : 'circle'}
              size={26}
              color={readonly ? theme.colors.muted : colors.black}
            />
            <TolvText style={styles.label}>{option.label}</TolvText>
          </Pressable>
        ))}
      </View>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  group: { outlineStyle: 'none' } as object,
  inline: { flexDirection: 'row', flexWrap: 'wrap', columnGap: theme.space.l },
  option: { flexDirection: 'row', alignItems: 'center', gap: theme.space.s, minHeight: theme.touch },
  pressed: { opacity: 0.6 },
  label: { flexShrink: 1, minWidth: 0 },
});
