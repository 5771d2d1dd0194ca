/*
 * Draws one controlled text input in its labelled frame, with a mask, a hidden secret, a lock or a
 * spinner when asked for. The text lives with the caller: `value` passes through `masked` on its
 * way to the screen, and typed text passes through it again before `onChangeText` hands it back.
 * Its own state is whether it has the focus and whether a secret is shown. The `field()` of
 * `useForm` supplies value, error, ref and handlers, which lets the enter key walk through a form.
 */
import { type Ref, useState } from 'react';
import {
  ActivityIndicator,
  type KeyboardTypeOptions,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  View,
} from 'react-native';
import { FieldFrame, fieldBox, wrongBox } from '#/components/form/FieldFrame';
import { Icon } from '#/components/Icon';
import { IconButton } from '#/components/IconButton';
import { keepCaret } from '#/platform/caret';
import { newPassword } from '#/platform/newPassword';
import { colors } from '#/utils/colors';
import { applyMask } from '#/utils/mask';
import { theme } from '#/utils/theme';

type Props = Pick<TextInputProps, 'autoComplete' | 'autoFocus' | 'maxLength' | 'multiline'> & {
  label: string;
  value: string;
  onChangeText?: (text: string) => void;
  onBlur?: () => void;
  /**
   * An empty string counts as no error for the border and for `aria-invalid`.
   */
  error?: string;
  /** 9 stands for a digit; what is typed is handed on with the mask's other characters. It may depend on the text. */
  mask?: string | ((text: string) => string);
  keyboard?: KeyboardTypeOptions;
  /** Hidden as it is typed, with an eye that shows it. */
  secret?: boolean;
  disabled?: boolean;
  /** Something is being looked up for what stands here. */
  loading?: boolean;
  /** What the keyboard's enter key does; otherwise it leads on to the next field, which a form knows. */
  onSubmit?: () => void;
  /**
   * Used when there is no `onSubmit`. With either one the input does not blur itself on enter, so
   * the handler decides where the focus goes.
   */
  onNext?: () => void;
  /**
   * A disabled field passes null on instead, so `useForm` holds no input for it: enter in an
   * earlier field skips it, and `check()` cannot lead to it.
   */
  ref?: Ref<TextInputInstance>;
};

export function TextField({
  label,
  value,
  onChangeText,
  onBlur,
  error,
  mask,
  keyboard = mask ? 'number-pad' : 'default',
  secret,
  disabled,
  loading,
  onSubmit,
  onNext,
  ref,
  ...input
}: Props) {
  const [focused, setFocused] = useState(false);
  const [shown, setShown] = useState(false);
  // A mask goes before the rule for addresses. A mask function gets the text as it stands, before
  // masking, on each render and each change.
  const masked = (text: string) => {
    if (mask) return applyMask(typeof mask === 'function' ? mask(text) : mask, text);
    // Keyboards put a space behind an address that they complete.
    return keyboard === 'email-address' ? text.replace(/\s/g, '') : text;
  };
  // Turns off automatic correction as well as capitals, since either would alter a password or an
  // address.
  const noCapitals = secret || keyboard === 'email-address';
  return (
    <FieldFrame label={label} error={error} focused={focused}>
      <View
        {...(input.autoComplete === 'new-password' && newPassword)}
        style={[styles.line, focused && styles.focused, !!error && styles.wrong, disabled && styles.disabled]}
      >
        <TextInput
          {...input}
          ref={disabled ? null : ref}
          aria-label={label}
          aria-invalid={!!error}
          value={masked(value)}
          onChangeText={(text) => {
            // Comes before the caller hears of the text, because the masked value that returns can
            // differ from what was typed.
            if (mask) keepCaret();
            onChangeText?.(masked(text));
          }}
          onFocus={() => setFocused(true)}
          onBlur={() => {
            // Leaving the field is also what makes `useForm` show its error, through the `onBlur`
            // below.
            setFocused(false);
            onBlur?.();
          }}
          onSubmitEditing={onSubmit ?? onNext}
          returnKeyType={onSubmit ? 'go' : onNext ? 'next' : 'done'}
          blurOnSubmit={onSubmit || onNext ? false : undefined}
          keyboardType={keyboard}
          secureTextEntry={secret && !shown}
          editable={!disabled}
          autoCapitalize={noCapitals ? 'none' : 'sentences'}
          autoCorrect={!noCapitals}
          selectionColor={colors.danubeBlue}
          style={[styles.input, input.multiline && styles.multiline, disabled && styles.disabledText]}
        />
        {disabled && <Icon name="lock" color={theme.colors.muted} />}
        {loading && (
          <ActivityIndicator aria-label="Carregando" color={theme.colors.muted} style={styles.loading} />
        )}
        {secret && (
          <IconButton
            icon={shown ? 'eye' : 'eye-off'}
            size={24}
            label={shown ? 'Esconder senha' : 'Mostrar senha'}
            onPress={() => setShown(!shown)}
          />
        )}
      </View>
    </FieldFrame>
  );
}

/**
 * Later entries in a style list win: an error lies over the focus, disabled over both, and
 * `multiline` raises the input's least height from 50 to 104.
 */
const styles = StyleSheet.create({
  line: { ...fieldBox, backgroundColor: colors.white },
  focused: { ...wrongBox, borderColor: colors.black },
  wrong: wrongBox,
  disabled: { backgroundColor: theme.colors.grey, borderColor: theme.colors.grey, paddingRight: theme.gap },
  disabledText: { color: theme.colors.muted },
  input: {
    ...theme.text.large,
    lineHeight: undefined,
    flex: 1,
    minWidth: 0,
    minHeight: 50,
    paddingHorizontal: theme.space.m,
    paddingVertical: theme.space.s,
    outlineStyle: 'none',
  } as object,
  loading: { marginRight: theme.gap },
  multiline: { minHeight: 104, textAlignVertical: 'top' },
});
