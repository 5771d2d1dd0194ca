import { StyleSheet, View } from 'react-native';
import { TolvText } from '#/components/tolvText';
import { useMemberColor } from '#/components/useMemberColor';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

type Props = { numberOfSteps: number; currentStep: number };

/** How far a wizard has come: a bar, the steps' numbers, and a dot on the present one. */
export function WizardPagination({ numberOfSteps, currentStep }: Props) {
  const dot = useMemberColor({ real: true });
  const done = numberOfSteps > 1 ? (currentStep - 1) / (numberOfSteps - 1) : 0;
  return (
    <View
      accessible
      role="progressbar"
      aria-label={`Passo ${currentStep} de ${numberOfSteps}`}
      aria-valuemin={1}
      aria-valuemax={numberOfSteps}
      aria-valuenow={currentStep}
    >
      <View style={styles.track}>
        <View style={[styles.bar, { width: `${done * 100}%` }]} />
      </View>
      <View style={styles.steps}>
        {Array.from({ length: numberOfSteps }, (_, i) => {
          const current = i + 1 === currentStep;
          return (
            <View key={i} style={[styles.step, current && { backgroundColor: dot }]}>
              <TolvText style={[styles.number, current && styles.current]}>{i + 1}</TolvText>
            </View>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 3, marginHorizontal: 13, backgroundColor: colors.altoGrey },
  bar: { height: 3, backgroundColor: theme.colors.muted },
  steps: { flexDirection: 'row', justifyContent: 'space-between', marginTop: theme.space.xs },
  step: { minWidth: 28, minHeight: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  number: { ...theme.text.body, color: theme.colors.muted },
  current: theme.text.strong,
});
