/*
 * Shows the chosen day as a field and opens a calendar in a dialog to change it. The parent owns
 * `day`; a day touched in the calendar is only kept in `marked` until "Confirmar" hands it to
 * `onChange`. Cancelling or dismissing just closes. The `days` tell the calendar the state of each
 * date and its range, and decide which lines of the legend are shown.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Dialog } from '#/components/Dialog';
import { Icon } from '#/components/Icon';
import { type DayState, MonthCalendar } from '#/components/MonthCalendar';
import { Plate } from '#/components/Plate';
import { Touch } from '#/components/Touch';
import { TolvText } from '#/components/tolvText';
import { useFeature } from '#/components/useFeature';
import { useLonePress } from '#/components/usePress';
import { dateUtils } from '#/utils/dateUtils';
import type { FeatureName } from '#/utils/features';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

type Props = {
  /** "yyyy-MM-dd" */
  day: string;
  /** The one whose place it has taken. */
  over?: string;
  /**
   * May come in any order. If a day is listed twice, the calendar gets the later state.
   */
  days: { day: string; state: DayState }[];
  /** `false` leaves the calendar open. */
  onChange: (day: string) => unknown;
  feature?: FeatureName;
  /** Classes and exams say yes in yellow. */
  yellow?: boolean;
};

/** "Qua, 14 Out 2026" */
export const dayInWords = (day: string) =>
  StringUtils.capitalizeAllWords(dateUtils.getDate(day, 'E, dd MMM yyyy'));

/** The day that is chosen; a touch opens the calendar. */
export function DayPicker({ day, over, days, onChange, feature = 'bookings', yellow }: Props) {
  const { soft } = useFeature(feature);
  const [marked, setMarked] = useState<string>();
  const [open, setOpen] = useState(false);
  // Each opening starts from the current `day`, so a mark left by a cancelled one is forgotten.
  const { press } = useLonePress(() => {
    setMarked(day);
    setOpen(true);
  });
  // A day that isn't listed has no entry, and `stateOf` answers `undefined` for it.
  const states = new Map(days.map((one) => [one.day, one.state]));
  // As text, "yyyy-MM-dd" sorts by date: "2026-09-30" comes before "2026-10-01". The first and
  // last become the calendar's limits; without days both are `undefined`.
  const sorted = [...states.keys()].sort();
  // For the legend: a state is explained only if some day has it.
  const has = (state: DayState) => days.some((one) => one.state === state);
  const close = () => setOpen(false);
  const confirm = () => {
    // Only a literal `false` keeps the calendar open. An `onChange` that returns nothing closes
    // it, and so does one that returns a promise, since that isn't awaited. Without a mark it
    // closes and `onChange` isn't called.
    if (!marked || onChange(marked) !== false) close();
  };
  return (
    <>
      <Touch aria-label={`Dia: ${dayInWords(day)}`} aria-expanded={open} onPress={press} style={styles.field}>
        <Plate feature={feature} size={40} icon="calendar-days" />
        <TolvText style={styles.day}>{dayInWords(day)}</TolvText>
        <Icon name="chevron-down" />
      </Touch>
      {!!over && (
        <TolvText live>{`${dayInWords(over)} já não tem horários. Este é o próximo dia livre.`}</TolvText>
      )}
      <Dialog
        visible={open}
        onDismiss={close}
        buttons={[
          { title: 'Confirmar', look: yellow ? 'yellow' : 'primary', onPress: confirm },
          { title: 'Cancelar', look: 'plain', onPress: close },
        ]}
      >
        <View style={styles.calendar}>
          <MonthCalendar
            stateOf={(one) => states.get(one)}
            chosen={[marked]}
            onChoose={setMarked}
            from={sorted[0]}
            to={sorted.at(-1)}
            color={soft}
          />
        </View>
        {(has('full') || has('closed')) && (
          <View>
            {has('full') && <TolvText style={theme.text.small}>Riscado: horários esgotados</TolvText>}
            {has('closed') && (
              <TolvText style={theme.text.small}>Cinza: sem agendamentos disponíveis</TolvText>
            )}
          </View>
        )}
      </Dialog>
    </>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.gap,
    minHeight: 60,
    paddingHorizontal: theme.gap,
    paddingVertical: theme.space.s,
    borderWidth: 1,
    borderColor: theme.colors.muted,
    borderRadius: theme.radius.field,
  },
  // Every day is wide enough for a thumb, on narrow phones too.
  calendar: { marginHorizontal: -theme.space.m },
  day: { ...theme.text.name, flex: 1 },
});
