import { Pressable, StyleSheet, View } from 'react-native';
import { FieldFrame } from '#/components/form/FieldFrame';
import { Icon } from '#/components/Icon';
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
};

export function RadioGroup<Value extends string | number>(props: Props<Value>) {
  const { label, showLabel, options, value, onChange, readonly, error, inline } = props;
  return (
    <FieldFrame label={showLabel ? label : undefined} error={error}>
      <View role="radiogroup" aria-label={label} style={inline && styles.inline}>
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
  inline: { flexDirection: 'row', flexWrap: 'wrap', columnGap: theme.space.l },
  option: { flexDirection: 'row', alignItems: 'center', gap: theme.space.s, minHeight: theme.touch },
  pressed: { opacity: 0.6 },
  label: { flexShrink: 1, minWidth: 0 },
});
