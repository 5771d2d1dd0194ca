import { StyleSheet } from 'react-native';
import { theme } from '#/utils/theme';
import type { DateInput as native } from './dateInput';

/** Browsers have fields of their own, in which one can type as well. */
export const DateInput: typeof native = ({ mode, value, onChange, min, max, label, style, ref }) => (
  <input
    ref={ref}
    type={mode}
    aria-label={label}
    value={value}
    min={min}
    max={max}
    onChange={(event) => onChange(event.target.value)}
    style={{ ...(StyleSheet.flatten(style) as object), ...plain }}
  />
);

const plain = {
  flex: 1,
  minWidth: 0,
  minHeight: 50,
  lineHeight: 'normal',
  border: 0,
  outline: 'none',
  // Safari shows the present day while it is empty, and pales it only on a ground that it knows.
  background: theme.colors.white,
} as const;
