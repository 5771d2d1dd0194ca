/*
 * A field that shows the present choice and opens a sheet with all the options as radio buttons.
 * Only whether the sheet is open is kept here; the choice itself belongs to the parent. The text
 * it passes is matched to an option, which then gives both the words in the field and the mark in
 * the sheet.
 */
import { type Ref, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { BottomSheet } from '#/components/BottomSheet';
import { FieldFrame, fieldBox, wrongBox } from '#/components/form/FieldFrame';
import { type Option, RadioGroup } from '#/components/form/RadioGroup';
import type { Focusable } from '#/components/form/useForm';
import { Icon } from '#/components/Icon';
import { useFocusable } from '#/components/ScrollBody';
import { TolvText } from '#/components/tolvText';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

type Props = {
  label: string;
  options: Option[];
  value: string | null | undefined;
  onChange: (value: string) => void;
  disabled?: boolean;
  error?: string;
  ref?: Ref<Focusable>;
};

const placeholder = 'Selecione um item...';

/**
 * Ignores case, so that "centro" finds "Centro". Accents and spaces still count.
 */
const sameText = (a: string, b: string) => a.toUpperCase() === b.toUpperCase();

/** A choice from a list that is too long to stand on the screen. The value may be an option's value or label. */
export function SelectPicker({ label, options, value, onChange, disabled, error, ref }: Props) {
  const { frame, control } = useFocusable(ref);
  const [open, setOpen] = useState(false);
  // No value becomes an empty text, which matches only an option whose label or value is empty
  // too. Otherwise the placeholder shows.
  const held = value ?? '';
  // All labels are tried before any value. With the options A (value "B") and B (value "C"), a
  // held "b" finds the second one by its label, not the first by its value. The sheet gets the
  // found option's own value, because `RadioGroup` compares strictly and would miss a label or
  // another case.
  const chosen =
    options.find((option) => sameText(option.label, held)) ??
    options.find((option) => sameText(option.value, held));
  return (
    <FieldFrame ref={frame} label={label} error={error}>
      <Pressable
        ref={control}
        role="button"
        aria-label={`${label}: ${chosen?.label ?? placeholder}`}
        aria-expanded={open}
        disabled={disabled}
        onPress={() => setOpen(true)}
        style={[styles.box, !!error && styles.wrong, disabled && styles.disabled]}
      >
        <TolvText style={[styles.text, !chosen && styles.placeholder]}>
          {chosen?.label ?? placeholder}
        </TolvText>
        <Icon
          name={disabled ? 'lock' : 'chevron-down'}
          color={disabled ? theme.colors.muted : colors.black}
        />
      </Pressable>
      <BottomSheet visible={open} title={label} onClose={() => setOpen(false)}>
        <RadioGroup
          label={label}
          options={options}
          value={chosen?.value}
          onChange={(next) => {
            // The sheet is told to close before the parent hears of the choice. Pressing the
            // option that is already chosen comes this way too, so it also closes the sheet and
            // reports the same value again.
            setOpen(false);
            onChange(next);
          }}
        />
      </BottomSheet>
    </FieldFrame>
  );
}

/**
 * `disabled` is applied after `wrong`, so a disabled field with an error has a grey border, though
 * still the thicker one.
 */
const styles = StyleSheet.create({
  box: { ...fieldBox, paddingHorizontal: theme.space.m, paddingVertical: theme.space.s },
  wrong: wrongBox,
  disabled: { backgroundColor: theme.colors.grey, borderColor: theme.colors.grey },
  text: { ...theme.text.large, flex: 1 },
  placeholder: { color: theme.colors.muted },
});
