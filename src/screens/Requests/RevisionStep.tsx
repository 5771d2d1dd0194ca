/*
 * Shows the whole request for review before the last step. Going on is plain navigation, while
 * leaving for later still goes through `useStepSave`, which gets no check, upload or `fill` here.
 */
import { RichText } from '#/components/RichText';
import { useFlow } from '#/screens/Requests/flows';
import { RequestStep } from '#/screens/Requests/RequestStep';
import { Review } from '#/screens/Requests/Review';
import { requestStack } from '#/screens/Requests/requestStack';
import { useStepSave } from '#/screens/Requests/useStepSave';
import { useScreenText } from '#/store/texts';

const step = 'REVISAO';

/** A last look at everything. There is nothing to save. */
export default function RevisionStep() {
  const flow = useFlow();
  const navigation = requestStack.useNavigation();
  const { title, text } = useScreenText(`${flow.screens}_DADOS_REVISAO`);
  const { busy, onLater } = useStepSave({ step });
  // The last step of the flow is a pair whose second entry is the screen to go to, so this page
  // need not know its name.
  const [, term] = flow.steps.at(-1)!;
  return (
    <RequestStep
      title={title || 'Revisão'}
      step={step}
      busy={busy}
      onNext={() => navigation.navigate(term as never)}
      onLater={onLater}
    >
      <RichText>{text('texto1')}</RichText>
      <Review />
    </RequestStep>
  );
}
