import type { ReactNode, Ref } from 'react';
import { Pressable, StyleSheet, Text, type TextStyle } from 'react-native';
import { toast } from '#/platform/toast';
import { dateUtils, readDate } from '#/utils/dateUtils';

type Props = {
  mode: 'date' | 'time';
  /** "yyyy-MM-dd" or "HH:mm"; empty while nothing is chosen. */
  value: string;
  onChange: (value: string) => void;
  /** The first and the last day that can be chosen. */
  min?: string;
  max?: string;
  label: string;
  style: TextStyle;
  /** A sign of what it takes, where the device has none of its own. */
  children: ReactNode;
  ref?: Ref<any>;
};

const today = () => dateUtils.getDate(new Date(), 'yyyy-MM-dd');

/** A day or a time of day, chosen in the phone's own picker. */
export function DateInput({ mode, value, onChange, min, max, label, style, children, ref }: Props) {
  const isTime = mode === 'time';
  const shown = isTime ? value : dateUtils.getDate(value, 'dd/MM/yyyy');
  const open = async () => {
    const { DateTimePickerAndroid } = await import('@react-native-community/datetimepicker');
    DateTimePickerAndroid.open({
      mode,
      is24Hour: true,
      value: readDate(isTime && value ? `${today()}T${value}` : value) ?? new Date(),
      minimumDate: readDate(min) ?? undefined,
      maximumDate: readDate(max) ?? undefined,
      onValueChange: (_event, date) => onChange(dateUtils.getDate(date, isTime ? 'HH:mm' : 'yyyy-MM-dd')),
      onError: () => toast('Não foi possível abrir o calendário. Tente de novo.'),
    });
  };
  return (
    <Pressable
      ref={ref}
      role="button"
      aria-label={`${label}: ${shown || 'escolher'}`}
      onPress={open}
      style={styles.field}
    >
      <Text style={[style, styles.text]}>{shown}</Text>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 50 },
  text: { flex: 1 },
});
