/*
 * Lets somebody choose a first and a last day in one calendar, with both shown in boxes above it.
 * The period belongs to the caller: each accepted press goes out through `onChange`, and the next
 * press is judged by the period that comes back.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { FieldFrame, fieldBox } from '#/components/form/FieldFrame';
import { MonthCalendar } from '#/components/MonthCalendar';
import { TolvText } from '#/components/tolvText';
import type { ListQuery } from '#/contexts/listQuery';
import { toast } from '#/platform/toast';
import { dateUtils } from '#/utils/dateUtils';
import { theme } from '#/utils/theme';

type Period = ListQuery['period'];

type Props = {
  period: Period;
  onChange: (period: Period) => void;
  /** The first day that can be chosen. */
  from?: string;
};

/** A first and a last day, chosen one after the other in a calendar. */
export function PeriodPicker({ period, onChange, from }: Props) {
  // From an empty period, pressing the 10th gives a start only, the 15th then completes it, and a
  // third press starts anew from that day.
  const choose = (day: string) => {
    // Passing only `from` drops the old end, so a new start is never paired with it.
    if (!period.from || period.to) return onChange({ from: day });
    // Days are compared as text, which needs a form such as yyyy-MM-dd. The start day itself
    // passes, so a period can be a single day.
    if (day < period.from) return toast('Não é possível selecionar uma data menor');
    onChange({ ...period, to: day });
  };
  return (
    <>
      <View style={styles.days}>
        <Day label="Início" day={period.from} />
        <TolvText style={styles.to}>a</TolvText>
        <Day label="Término" day={period.to} />
      </View>
      <MonthCalendar
        stateOf={(day) => (from && day < from ? undefined : 'free')}
        chosen={[period.from, period.to]}
        onChoose={choose}
        from={from}
        color={theme.colors.white}
      />
    </>
  );
}

function Day({ label, day }: { label: string; day: string | undefined }) {
  const { width, fontScale } = useWindowDimensions();
  // Enlarged fonts count as a narrower screen: 400 wide at a font scale of 1.2 gives 333, which is
  // narrow.
  const isNarrow = width / fontScale < 350;
  return (
    <View style={styles.day} accessible>
      <FieldFrame label={label}>
        <View style={[styles.box, isNarrow && styles.narrow]}>
          <TolvText live style={!isNarrow && theme.text.large}>
            {dateUtils.getDate(day, 'dd/MM/yyyy')}
          </TolvText>
        </View>
      </FieldFrame>
    </View>
  );
}

const styles = StyleSheet.create({
  days: { flexDirection: 'row', alignItems: 'flex-end', gap: theme.space.s },
  day: { flex: 1 },
  box: { ...fieldBox, paddingHorizontal: theme.space.m },
  narrow: { justifyContent: 'center', paddingHorizontal: theme.space.xs },
  to: { paddingBottom: theme.space.m },
});
