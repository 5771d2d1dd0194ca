/*
 * Shows the holder's employer and recorded incomes for reading, inside the shared RequestStep
 * frame. The request comes from useFilling, the wording from useFlowText. Nothing can be typed
 * here, so useStepSave gets the step alone, with no check and no fill.
 */
import { LabelValues } from '#/components/LabelValues';
import { RichText } from '#/components/RichText';
import { useFilling } from '#/screens/Requests/filling';
import { useFlowText } from '#/screens/Requests/flows';
import { employmentRows } from '#/screens/Requests/steps/employment';
import { RequestStep } from '#/screens/Requests/steps/RequestStep';
import { useStepSave } from '#/screens/Requests/steps/useStepSave';
import { fill } from '#/store/displayForm';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

const step = 'VINCULO_EMPREGATICIO';

/** The employment step of a change of data. It is only read: a new job needs a renewal. */
export default function EditEmployment() {
  const { order } = useFilling();
  const { text } = useFlowText(step);
  const ways = useStepSave({ step });
  // The keys are the placeholders that fill replaces in texto1, so they must match the marks
  // written in that text, dollar sign included.
  const company = { $NOME_EMPRESA: order.razaoSocial, $CNPJ_EMPRESA: StringUtils.cnpjFormat(order.cnpj) };
  return (
    <RequestStep title="Vínculo empregatício" step={step} {...ways}>
      <RichText style={theme.text.large}>{fill(text('texto1'), company)}</RichText>
      <LabelValues rows={employmentRows(order)} />
    </RequestStep>
  );
}
