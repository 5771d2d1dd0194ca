/*
 * Lets the holder's personal data be read and corrected. The stored person becomes form values
 * through personToForm, PersonInputs edits them under personRules, and on saving formToPerson
 * turns them back and changeHolder puts them into the request. The papers of the step come from
 * useHolderPapers.
 */
import { useForm } from '#/components/form/useForm';
import { RichText } from '#/components/RichText';
import { Section } from '#/components/Section';
import { changeHolder } from '#/screens/Requests/changeRequest';
import { useHolderPapers } from '#/screens/Requests/files/usePapers';
import { useFilling } from '#/screens/Requests/filling';
import { useFlow, useFlowText } from '#/screens/Requests/flows';
import { PersonInputs } from '#/screens/Requests/people/PersonInputs';
import { documentOf } from '#/screens/Requests/people/person';
import { formToPerson, personToForm } from '#/screens/Requests/people/personForm';
import { missingBy, missingByDefault, personRules } from '#/screens/Requests/people/personRules';
import { useFieldRules } from '#/screens/Requests/people/useFieldRules';
import { cpfDigits } from '#/screens/Requests/people/writtenForm';
import { RequestStep } from '#/screens/Requests/steps/RequestStep';
import { isBorn, isFilled } from '#/screens/Requests/steps/tellMissing';
import { useStepSave } from '#/screens/Requests/steps/useStepSave';
import { useStepState } from '#/screens/Requests/steps/useStepState';
import { StringUtils } from '#/utils/StringUtils';

const step = 'DADOS_PESSOAIS';

/** Who the holder is. */
export default function PersonalDataStep() {
  const flow = useFlow();
  const { order, forms } = useFilling();
  const { titular } = order.pedido;
  const { text } = useFlowText(step);
  const rules = useFieldRules(step);

  const known = personToForm(titular);
  const recorded = cpfDigits(order.cpf);
  // A holder without a CPF number among the documents gets the one of the request, formatted. The
  // hasCPF flag depends on order.cpf alone, whichever source filled the field, and the rules and
  // the inputs must be given the same flag.
  const cpf = documentOf(titular, 'CPF')?.numero ? known.cpf : StringUtils.cpfFormat(recorded);
  // The organisation's file of fields is about members, not about visitors.
  const missing = flow.kind === 'CREDENCIAMENTO' ? missingByDefault : missingBy(rules);
  const form = useForm(
    { ...known, cpf },
    personRules(forms, missing, { hasCPF: !!recorded }),
    useStepState('form', {}),
  );

  const ways = useStepSave({
    step,
    papers: useHolderPapers(step),
    // The birth date is looked at only after isFilled has resolved to true, so isBorn never runs
    // on a form that failed its rules.
    check: async () =>
      (await isFilled(flow, form, `${step}_CAMPOS_OBRIGATORIOS`)) && isBorn(flow, form.values.birthdate),
    fill: (held) => {
      const person = formToPerson(form.values, titular);
      const { nome, sobrenome } = person;
      // The name is kept twice: in the holder's record and at the top of the request, from which
      // RequestStep builds its title. Both have to change together.
      return { ...changeHolder(held, person), nome, sobrenome };
    },
  });
  return (
    <RequestStep title="Dados pessoais" step={step} {...ways}>
      <RichText>{text('texto1')}</RichText>
      <Section title="Dados pessoais">
        <PersonInputs whom="holder" form={form} hasCPF={!!recorded} />
      </Section>
    </RequestStep>
  );
}
