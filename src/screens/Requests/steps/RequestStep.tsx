/*
 * Wraps the content of a step in StepFrame and adds what the steps share: the way back, the
 * position in the flow, the slots for files and the note on a request under revision. The step
 * screens spread what useStepSave returns into it. While proof is set, RequiredDocuments takes the
 * place of the whole frame.
 */
import { useRoute } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/Icon';
import { Outdated } from '#/components/Outdated';
import { StepFrame } from '#/components/StepFrame';
import { TolvTextButton } from '#/components/TolvTextButton';
import { RequiredDocuments } from '#/screens/Requests/files/RequiredDocuments';
import { Slots, selectionHeader } from '#/screens/Requests/files/Slots';
import { useFilling } from '#/screens/Requests/filling';
import { messageOf, useFlow } from '#/screens/Requests/flows';
import { usePresentRequest } from '#/screens/Requests/presentRequest';
import { requestStack, screenOf } from '#/screens/Requests/requestStack';
import { showRequestText } from '#/screens/Requests/showRequestText';
import type { useStepSave } from '#/screens/Requests/steps/useStepSave';
import type { Step } from '#/services/requestRecords';
import { showOnly } from '#/utils/navigation';
import { theme } from '#/utils/theme';

type Props = Omit<ComponentProps<typeof StepFrame>, 'step' | 'of'> &
  Partial<Pick<ReturnType<typeof useStepSave>, 'slots' | 'proof' | 'leave'>> & {
    /** Absent on the pages of a dependent. */
    step?: Step;
  };

/** The frame of every step. In a request that came back, it shows what to correct. */
export function RequestStep({
  step,
  children,
  slots = [],
  proof,
  leave = async (go) => void go(),
  ...others
}: Props) {
  // selectionHeader is spread last, so what it returns overrides the caller's props of the same
  // name. The title and left read further down are the merged ones.
  const frame = { ...others, ...selectionHeader(slots) };
  const flow = useFlow();
  const { key } = useRoute();
  const navigation = requestStack.useNavigation();
  // The steps of a change of data have no screen below them.
  const isLowest = navigation.getState()?.routes[0]?.key === key;
  // Without a step, indexOf gives -1: the frame then gets step 0, no name and no step before. For
  // the third step place is 2, the frame gets 3 and, in a change of data, before is steps[1]. At
  // the first step steps[-1] is undefined, which back relies on.
  const place = flow.steps.indexOf(step!);
  const before = flow.edits ? flow.steps[place - 1] : undefined;
  // goBack needs a screen below. On the lowest screen, a change of data swaps the stack for the
  // step before; with no step before, the person leaves for flow.shown.
  const back = () => {
    if (!isLowest) return navigation.goBack();
    if (before) return navigation.reset({ index: 0, routes: [{ name: screenOf[before] }] });
    showOnly(flow.shown.name);
  };
  const { order } = useFilling();
  const { error, refetch } = usePresentRequest(false);
  const tellReason = async () => showRequestText(await messageOf(flow, 'REVISAO_DETALHES'), order);
  // With the name of the step beside its number, the title has room for the holder's name.
  const isNamed = flow.names && step && frame.left !== 'close';
  // This return has to stay below the hooks, since React needs the same hooks in the same order at
  // each render. The key gives RequiredDocuments fresh state when the demand passes to somebody
  // else.
  if (proof) return <RequiredDocuments key={proof.demand.of?.id} {...proof} />;
  return (
    <StepFrame
      onBack={() => leave(back)}
      {...frame}
      title={isNamed ? `${order.nome ?? ''} ${order.sobrenome ?? ''}` : frame.title}
      step={place + 1}
      name={flow.names?.[place]}
      onPrevious={flow.edits && (before || !step) ? () => leave(back) : undefined}
      of={flow.steps.length}
    >
      {order.situacao?.toLowerCase() === 'em_revisao' && (
        <View style={styles.reason}>
          <Icon name="triangle-alert" color={theme.colors.bad} />
          <TolvTextButton text="O que corrigir" onPress={tellReason} />
        </View>
      )}
      {children}
      <Slots slots={slots} />
      {error && <Outdated retry={refetch} />}
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  reason: { flexDirection: 'row', alignItems: 'center', gap: theme.space.s, marginVertical: -theme.space.s },
});
