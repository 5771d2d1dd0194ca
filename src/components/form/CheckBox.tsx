/*
 * A tick box with its label inside one touch area, framed so that an error can stand below. It
 * holds no state: a touch reports the opposite of `checked`, and the tick changes only when the
 * parent passes the new value back.
 */
import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { FieldFrame } from '#/components/form/FieldFrame';
import type { Focusable } from '#/components/form/useForm';
import { useFocusable } from '#/components/ScrollBody';
import { Tick } from '#/components/Tick';
import { Touch } from '#/components/Touch';
import { TolvText } from '#/components/tolvText';
import { tapAnswered } from '#/utils/doubleTap';
import { theme } from '#/utils/theme';

type Props = {
  label: string;
  /** The box stands for several others. */
  strong?: boolean;
  checked: boolean;
  onChange: (checked: boolean) => void;
  disabled?: boolean;
  error?: string;
  /** Stands behind the label, with touches of its own: a link to what is agreed to. */
  children?: ReactNode;
  ref?: Ref<Focusable>;
};

export function CheckBox(props: Props) {
  const { label, strong, checked, onChange, disabled, error, children, ref } = props;
  // One ref from the caller serves two places: `frame` marks the whole field, which `FieldFrame`
  // brings into sight when an error appears, and `control` is the box itself.
  const { frame, control } = useFocusable(ref);
  // `Touch` gets this as its press handler and, since the role is not a button, for the space bar
  // too, unless the box is disabled.
  const toggle = () => {
    tapAnswered();
    onChange(!checked);
  };
  return (
    <FieldFrame ref={frame} error={error}>
      <View style={styles.row}>
        <Touch
          ref={control}
          role="checkbox"
          aria-checked={checked}
          aria-label={label}
          disabled={disabled}
          onPress={toggle}
          style={[styles.box, !children && styles.whole]}
        >
          <Tick checked={checked} color={disabled ? theme.colors.muted : undefined} />
          <TolvText style={[styles.label, strong && theme.text.strong]}>{label}</TolvText>
        </Touch>
        {children}
      </View>
    </FieldFrame>
  );
}

/**
 * `whole` lets the label's touch area fill the row when nothing stands behind it. With children it
 * keeps to its own width, so that they can follow on the same line or wrap below.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: theme.space.xs },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.gap,
    minHeight: theme.touch,
    flexShrink: 1,
  },
  whole: { flex: 1 },
  label: { flexShrink: 1, minWidth: 0 },
});
