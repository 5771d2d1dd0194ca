import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { BackLock } from '#/components/BackLock';
import type { IconName } from '#/components/Icon';
import { Plate } from '#/components/Plate';
import { Touch } from '#/components/Touch';
import { TolvText } from '#/components/tolvText';
import { useLonePress } from '#/components/usePress';
import type { DayTimes, TimeSlot } from '#/services/scheduling';
import type { FeatureName } from '#/utils/features';
import { theme } from '#/utils/theme';

const parts: { id: keyof DayTimes; label: string; icon: IconName }[] = [
  { id: 'manha', label: 'Manhã', icon: 'sun' },
  { id: 'tarde', label: 'Tarde', icon: 'sunset' },
  { id: 'noite', label: 'Noite', icon: 'moon' },
];

/** The time of a slot, under whichever name its kind of booking has for it: "09:00", "10:00 às 11:00". */
export const timeOf = ({ horarioInicio, horario }: TimeSlot) =>
  (horarioInicio ?? horario ?? '').replace(/(\d:\d\d):\d\d/g, '$1');

/** When it begins, as bookings write it: "09:00". */
export const startOf = (slot: TimeSlot) =>
  timeOf(slot)
    .match(/\d+:\d\d/)?.[0]
    .padStart(5, '0') ?? '';

export const hasTimes = (times: DayTimes | undefined) => parts.some(({ id }) => !!times?.[id]?.length);

type Props = {
  times: DayTimes;
  feature?: FeatureName;
  /** Shows "A partir das 09:00", each on a line of its own. */
  startsFrom?: boolean;
  /** The words in place of the time, if the day has only one. */
  onlyTime?: string;
  /** The words for a part of the day without times. Absent: that part is left out. */
  partWithoutTimes?: string;
  /** While the promise that it returned is open, no other time can be chosen. */
  onChoose: (slot: TimeSlot) => unknown;
};

/** The times of one day, by its parts; those that are taken are there to be seen. */
export function TimesOfDay(props: Props) {
  const { times, feature = 'bookings', startsFrom, onlyTime, partWithoutTimes, onChoose } = props;
  const isOnly = parts.flatMap(({ id }) => times[id] ?? []).length === 1;
  return (
    <View style={styles.parts}>
      {parts.map(({ id, label, icon }) => {
        const slots = times[id] ?? [];
        if (!slots.length && !partWithoutTimes) return null;
        return (
          <View key={id} style={styles.part}>
            <View style={styles.head}>
              <Plate feature={feature} icon={icon} size={40} />
              <TolvText heading style={theme.text.name}>
                {label}
              </TolvText>
            </View>
            <View style={styles.times}>
              {slots.map((slot, i) => (
                <Time
                  key={`${timeOf(slot)}${i}`}
                  slot={slot}
                  startsFrom={startsFrom}
                  label={isOnly ? onlyTime : undefined}
                  onChoose={onChoose}
                />
              ))}
              {!slots.length && (
                <View style={[styles.place, styles.line]}>
                  <View style={[styles.time, styles.taken]}>
                    <TolvText style={[styles.hour, styles.takenHour]}>{partWithoutTimes}</TolvText>
                  </View>
                </View>
              )}
            </View>
          </View>
        );
      })}
    </View>
  );
}

type TimeProps = Pick<Props, 'startsFrom' | 'onChoose'> & { slot: TimeSlot; label?: string };

function Time({ slot, startsFrom, label, onChoose }: TimeProps) {
  const { busy, press } = useLonePress(() => onChoose(slot));
  const taken = !slot.disponivel;
  const words = label || (startsFrom ? `A partir das ${timeOf(slot)}` : timeOf(slot));
  return (
    <View style={[styles.place, startsFrom && styles.line]}>
      <Touch
        aria-label={taken ? `${words}, indisponível` : words}
        aria-busy={busy}
        disabled={taken}
        onPress={press}
        style={[styles.time, taken && styles.taken]}
      >
        {busy && <BackLock />}
        {busy ? (
          <ActivityIndicator aria-label="Aguarde" color={theme.colors.white} />
        ) : (
          <TolvText style={[styles.hour, taken && styles.takenHour]}>{words}</TolvText>
        )}
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  parts: { gap: theme.space.l },
  part: { gap: theme.space.xs },
  head: { flexDirection: 'row', alignItems: 'center', gap: theme.gap },
  times: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -theme.space.xs },
  place: { width: '33.33%', padding: theme.space.xs },
  line: { width: '100%' },
  time: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.field,
    backgroundColor: theme.colors.ink,
  },
  taken: { backgroundColor: theme.colors.grey },
  hour: { ...theme.text.name, color: theme.colors.white, textAlign: 'center' },
  takenHour: { color: theme.colors.muted },
});
