/*
 * Draws the progress through numbered steps in one of two forms: a row of pills when the present
 * step has a name, otherwise a bar above the step numbers. Both forms carry the same accessibility
 * values, so a screen reader hears one progress bar. The component keeps no state of its own: the
 * caller moves it on by passing another `currentStep`.
 */
import { StyleSheet, View } from 'react-native';
import { TolvText } from '#/components/tolvText';
import { useFeature } from '#/components/useFeature';
import { useHoldLinks } from '#/contexts/pendingLink';
import { useAskToStay } from '#/platform/askToStay';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

type Props = {
  numberOfSteps: number;
  /**
   * Counted from 1, unlike the indexes in the loops below, which therefore compare `i + 1` with
   * it.
   */
  currentStep: number;
  /** The present step's: it stands on a wide pill, and the others are small ones. */
  name?: string;
};

/** How far a wizard has come: a bar, the steps' numbers, and a dot on the present one. */
export function WizardPagination({ numberOfSteps, currentStep, name }: Props) {
  const { soft: backgroundColor } = useFeature('credential');
  // Between the first step and the last one something is being filled in.
  useAskToStay();
  useHoldLinks();
  // The share of the gaps between steps that lies behind, not of the steps: step 1 of 5 gives 0,
  // step 3 gives 2 / 4 = 0.5, step 5 gives 1. A lone step would divide by zero, so it counts as 0.
  const done = numberOfSteps > 1 ? (currentStep - 1) / (numberOfSteps - 1) : 0;
  const meaning = {
    accessible: true,
    role: 'progressbar',
    'aria-label': `Passo ${currentStep} de ${numberOfSteps}`,
    'aria-valuemin': 1,
    'aria-valuemax': numberOfSteps,
    'aria-valuenow': currentStep,
  } as const;
  // An empty name counts as none and leads to the numbered form.
  if (name) {
    return (
      <View {...meaning} style={styles.pills}>
        {Array.from({ length: numberOfSteps }, (_, i) =>
          i + 1 === currentStep ? (
            <View key={i} style={styles.wide}>
              <TolvText style={styles.name}>{`${currentStep}. ${name}`}</TolvText>
            </View>
          ) : (
            <View key={i} style={styles.pill} />
          ),
        )}
      </View>
    );
  }
  return (
    <View {...meaning}>
      <View style={styles.track}>
        <View style={[styles.bar, { width: `${done * 100}%` }]} />
      </View>
      <View style={styles.steps}>
        {Array.from({ length: numberOfSteps }, (_, i) => {
          const current = i + 1 === currentStep;
          return (
            <View key={i} style={[styles.step, current && { backgroundColor }]}>
              <TolvText style={[styles.number, current && styles.current]}>{i + 1}</TolvText>
            </View>
          );
        })}
      </View>
    </View>
  );
}

/**
 * The base of small and wide pills alike, so they keep one height and colour. A minimum height
 * lets the wide one grow with a name that wraps, and the row stretches the others to match.
 */
const pill = { minHeight: 28, borderRadius: 14, backgroundColor: '#726F6F' };

/**
 * The track is set in by 13 on both sides, about half of a step's 28, so that the bar runs roughly
 * from the middle of the first number to the middle of the last.
 */
const styles = StyleSheet.create({
  pills: {
    flexDirection: 'row',
    alignItems: 'stretch',
    justifyContent: 'space-between',
    gap: theme.space.xs,
  },
  pill: { ...pill, width: 14 },
  wide: { ...pill, flexShrink: 1, justifyContent: 'center', paddingHorizontal: theme.space.s },
  name: { ...theme.text.strong, color: theme.colors.white },
  track: { height: 3, marginHorizontal: 13, backgroundColor: colors.altoGrey },
  bar: { height: 3, backgroundColor: theme.colors.muted },
  steps: { flexDirection: 'row', justifyContent: 'space-between', marginTop: theme.space.xs },
  step: { minWidth: 28, minHeight: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  number: { ...theme.text.body, color: theme.colors.muted },
  current: theme.text.strong,
});
