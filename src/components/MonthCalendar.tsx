/*
 * Shows one month as a grid of days and hands the pressed day to its parent, which owns the
 * choice. Only the month in view is state here; weeksOf turns it into rows, and stateOf is asked
 * about each day as it is drawn. Days and months stay zero-padded strings, "yyyy-MM-dd" and
 * "yyyy-MM", so that comparing them as text puts them in order of time.
 */
import { useEffect, useRef, useState } from 'react';
import { type HostInstance, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { IconButton } from '#/components/IconButton';
import { useReveal } from '#/components/ScrollBody';
import { TolvText } from '#/components/tolvText';
import { colors } from '#/utils/colors';
import { dateUtils, formatDateSendApi, readDate } from '#/utils/dateUtils';
import { fonts } from '#/utils/fonts';
import { theme } from '#/utils/theme';

/** What a day has to say; only a free one can be chosen. */
export type DayState = 'free' | 'full' | 'closed';

/**
 * Read out as part of a day's label, since colour and strike-through can't be heard.
 */
const stateWords: Record<DayState, string> = { free: 'livre', full: 'sem vagas', closed: 'fechado' };

type Props = {
  /** Of a day, "yyyy-MM-dd"; one without a state can't be chosen. */
  stateOf: (day: string) => DayState | undefined;
  /** The chosen day, or the first and the last of a period. */
  chosen: (string | undefined)[];
  onChoose: (day: string) => void;
  /** The first and the last day: no other months can be opened. */
  from?: string;
  /**
   * Both bounds hold back just the arrows. A day beyond them within an open month is still chosen
   * or not by its state.
   */
  to?: string;
  /** The feature's soft colour, on which free days stand. */
  color: string;
};

const monthOf = (day: string) => day.slice(0, 7);

/** "2026-10" and -1 give "2026-09". */
function neighbour(month: string, step: number) {
  const [year, number] = month.split('-').map(Number) as [number, number];
  // Date carries a month outside 0 to 11 into the next or previous year: "2026-01" and -1 give
  // month -1 of 2026, thus "2025-12". Day 1 exists in every month, so nothing spills over.
  return formatDateSendApi(new Date(year, number - 1 + step, 1)).slice(0, 7);
}

/** The month's days in weeks that begin on Sunday, with gaps before the first and after the last. */
function weeksOf(month: string): (string | undefined)[][] {
  const [year, number] = month.split('-').map(Number) as [number, number];
  // Sunday is 0, so this is also the number of gaps before the first day.
  const before = new Date(year, number - 1, 1).getDay();
  // Day 0 of the following month is the last day of this one.
  const length = new Date(year, number, 0).getDate();
  // October 2026 begins on a Thursday: 4 gaps and 31 days make 35 cells, so 5 weeks.
  return Array.from({ length: Math.ceil((before + length) / 7) }, (_, week) =>
    Array.from({ length: 7 }, (_, weekday) => {
      // With those 4 gaps, the first week's Thursday gives 0 + 4 - 4 + 1 = 1; Wednesday gives 0
      // and stays a gap.
      const day = week * 7 + weekday - before + 1;
      return day < 1 || day > length ? undefined : `${month}-${String(day).padStart(2, '0')}`;
    }),
  );
}

/** One month, in which a day or a period is chosen. */
export function MonthCalendar({ stateOf, chosen, onChoose, from, to, color }: Props) {
  const today = formatDateSendApi(new Date());
  // A single day is a period that begins and ends on itself. With nothing chosen both are
  // undefined.
  const [first, last = first] = chosen;
  // Read once, at mounting: a later change of the chosen day does not turn the page.
  const [month, setMonth] = useState(() => monthOf(first ?? from ?? today));
  const [year, number] = month.split('-').map(Number) as [number, number];
  const { width, fontScale } = useWindowDimensions();
  // Narrow screens or large type leave room for one letter of each weekday.
  const letters = width / fontScale < 350 ? 1 : 3;
  const turn = (step: number) => () => setMonth(neighbour(month, step));
  const reveal = useReveal();
  // Holds the cell of the first chosen day, and stays null when none is chosen.
  const firstView = useRef<HostInstance>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when it opens
  useEffect(() => reveal(firstView.current), []);

  // At a bound a gap as wide as the arrow takes its place, which keeps the month's name centred.
  return (
    <View>
      <View style={styles.head}>
        {from && monthOf(from) >= month ? (
          <View style={styles.gap} />
        ) : (
          <IconButton icon="chevron-left" label="Mês anterior" onPress={turn(-1)} />
        )}
        <TolvText heading live style={styles.month}>{`${dateUtils.getMonthName(number)} ${year}`}</TolvText>
        {to && monthOf(to) <= month ? (
          <View style={styles.gap} />
        ) : (
          <IconButton icon="chevron-right" label="Próximo mês" onPress={turn(1)} />
        )}
      </View>
      <View style={styles.week} aria-hidden>
        {Array.from({ length: 7 }, (_, weekday) => (
          <TolvText key={weekday} numberOfLines={1} style={styles.weekday}>
            {dateUtils.getDayOfTheWeekName(weekday)?.slice(0, letters)}
          </TolvText>
        ))}
      </View>
      {weeksOf(month).map((week, i) => (
        <View key={i} style={styles.week}>
          {week.map((day, weekday) => {
            // An empty cell still takes its seventh of the row, so the days stay under their
            // weekdays.
            if (!day) return <View key={weekday} style={styles.cell} />;
            const state = stateOf(day);
            // From "2026-10-05" to "2026-10-08", the 6th and 7th are marked as well as both ends.
            const isChosen = !!first && day >= first && day <= last!;
            // The row of weekday names is hidden from screen readers, so each day says its own.
            // Parts that don't apply are false or undefined and are filtered out before joining.
            const words = [
              `${dateUtils.dayNames()[weekday]}, ${readDate(day)!.getDate()} de ${dateUtils.getMonthName(number)}`,
              day === today && 'hoje',
              state && stateWords[state],
            ];
            // Later styles win: a chosen day's blue covers the free colour, and only the ends of
            // the period get the border.
            return (
              <Pressable
                key={weekday}
                ref={day === first ? firstView : undefined}
                role="button"
                aria-label={words.filter(Boolean).join(', ')}
                aria-pressed={isChosen}
                accessibilityState={{ selected: isChosen }}
                disabled={state !== 'free'}
                onPress={() => onChoose(day)}
                style={styles.cell}
              >
                <View
                  style={[
                    styles.day,
                    state === 'free' && { backgroundColor: color },
                    isChosen && styles.within,
                    isChosen && (day === first || day === last) && styles.chosen,
                  ]}
                >
                  <TolvText
                    style={[styles.number, state === 'free' && styles.free, state === 'full' && styles.full]}
                  >
                    {Number(day.slice(8))}
                  </TolvText>
                  {day === today && <View style={styles.today} />}
                </View>
              </Pressable>
            );
          })}
        </View>
      ))}
    </View>
  );
}

/**
 * The day's circle is capped at 44 wide and shrinks with its cell on narrow screens, while the
 * cell keeps the full touch height.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center' },
  gap: { width: theme.touch },
  month: { ...theme.text.heading, flex: 1, textAlign: 'center' },
  week: { flexDirection: 'row' },
  weekday: { ...theme.text.small, flex: 1, textAlign: 'center', color: theme.colors.muted },
  cell: { flex: 1, minHeight: theme.touch, alignItems: 'center', justifyContent: 'center' },
  day: {
    width: '90%',
    maxWidth: 44,
    aspectRatio: 1,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
  },
  within: { backgroundColor: '#ADD8E6' },
  chosen: { borderWidth: 2, borderColor: colors.black },
  number: { color: theme.colors.muted },
  free: { color: colors.black, fontFamily: fonts.MuliBold },
  full: { textDecorationLine: 'line-through', color: theme.colors.bad },
  today: {
    position: 'absolute',
    bottom: 3,
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: colors.black,
  },
});
