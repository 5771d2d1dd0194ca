import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Beside } from '#/components/Plate';
import { TolvText } from '#/components/tolvText';
import { useFeature } from '#/components/useFeature';
import { dateUtils } from '#/utils/dateUtils';
import type { FeatureName } from '#/utils/features';
import { theme } from '#/utils/theme';

type Props = {
  feature: FeatureName;
  /** As the servers write it. */
  date: string | Date;
  /** On cards, or alone on a screen. */
  size?: 56 | 112;
  /** Words beside it: the same date in full. */
  children?: ReactNode;
};

/** A calendar's leaf: the day and the month of what is booked or offered. */
export function Leaf({ feature, date, size = 56, children }: Props) {
  const { soft: backgroundColor, deep: color } = useFeature(feature);
  const large = size === 112;
  return (
    <Beside words={children}>
      {/* Its words stand in full beside or below it. */}
      <View
        aria-hidden
        style={[styles.leaf, { minWidth: size, minHeight: size, borderRadius: size / 4, backgroundColor }]}
      >
        <TolvText style={[large ? styles.largeDay : styles.day, { color }]}>
          {dateUtils.getDate(date, 'dd')}
        </TolvText>
        <TolvText style={[large ? styles.largeMonth : styles.month, { color }]}>
          {dateUtils.getDate(date, 'MMM')}
        </TolvText>
      </View>
    </Beside>
  );
}

const styles = StyleSheet.create({
  leaf: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: theme.space.xs },
  day: { ...theme.text.title, lineHeight: 26 },
  month: { ...theme.text.small, lineHeight: 18 },
  largeDay: { ...theme.text.number, fontSize: 52, lineHeight: 56 },
  largeMonth: { ...theme.text.heading, fontFamily: theme.text.body.fontFamily, lineHeight: 24 },
});
