import { RichText } from '#/components/RichText';
import { useFlow, useFlowText } from '#/screens/Requests/flows';
import { requestStack } from '#/screens/Requests/requestStack';
import { RequestStep } from '#/screens/Requests/steps/RequestStep';
import { Review } from '#/screens/Requests/steps/Review';
import { useStepSave } from '#/screens/Requests/steps/useStepSave';

const step = 'REVISAO';

/** A last look at everything. Only a change of data is saved here: the server then checks it. */
export default function RevisionStep() {
  const flow = useFlow();
  const navigation = requestStack.useNavigation();
  const { title, text } = useFlowText('DADOS_REVISAO');
  const ways = useStepSave({ step });
  return (
    <RequestStep
      title={title || 'Revisão'}
      step={step}
      {...ways}
      onNext={flow.edits ? ways.onNext : () => navigation.navigate('term')}
    >
      <RichText>{text('texto1')}</RichText>
      <Review />
    </RequestStep>
  );
}
