/*
 * Fills a form from the holder's record, checks it together with the document slots, and writes
 * both back into the order. The remote field list shapes the rules of the form, and `useStepSave`
 * runs the check, the upload and `fill`.
 */
import { useForm } from '#/components/form/useForm';
import { RichText } from '#/components/RichText';
import { Section } from '#/components/Section';
import { mergeGroups } from '#/screens/Requests/fileGroups';
import { useFilling } from '#/screens/Requests/filling';
import { useFlow } from '#/screens/Requests/flows';
import { PersonFields } from '#/screens/Requests/PersonFields';
import {
  cpfDigits,
  documentOf,
  formToPerson,
  missingByFile,
  personRules,
  personToForm,
} from '#/screens/Requests/person';
import { RequestStep } from '#/screens/Requests/RequestStep';
import { Slots } from '#/screens/Requests/Slots';
import { hasAll, isBorn, tellUnfinished } from '#/screens/Requests/tellMissing';
import { useAttachmentSlots } from '#/screens/Requests/useAttachmentSlots';
import { useStepSave } from '#/screens/Requests/useStepSave';
import { useScreenText } from '#/store/texts';
import { useRemoteFile } from '#/store/useRemoteFile';
import { StringUtils } from '#/utils/StringUtils';

const step = 'DADOS_PESSOAIS';

/** Who the holder is. */
export default function PersonalDataStep() {
  const flow = useFlow();
  const { order } = useFilling();
  const { titular } = order.pedido;
  const { text } = useScreenText(`${flow.screens}_${step}`);
  const rules = useRemoteFile('editFields');

  const known = personToForm(titular);
  const recorded = cpfDigits(order.cpf);
  // The holder's own CPF document comes first. Where it has no number, the CPF of the order itself
  // is formatted for the field, so an order that knows the number does not show an empty field.
  const cpf = documentOf(titular, 'CPF')?.numero ? known.cpf : StringUtils.cpfFormat(recorded);
  const form = useForm({ ...known, cpf }, personRules(missingByFile(rules, step)));
  // The group name follows the kind of flow: a kind `CREDENCIAMENTO` gives
  // `ANEXO_CREDENCIAMENTO_DOCUMENTO_PESSOAL`.
  const documents = useAttachmentSlots([`ANEXO_${flow.kind}_DOCUMENTO_PESSOAL`], { step, of: titular });

  // The fields come first, then the birth date, then the documents. A stage that fails ends the
  // check, so the later ones don't add messages of their own.
  const check = async () => {
    if (!form.valid) {
      await tellUnfinished(flow, `${step}_CAMPOS_OBRIGATORIOS`);
      return form.check();
    }
    return (await isBorn(flow, form.values.birthdate)) && hasAll(flow, documents.missing);
  };
  const { busy, ...ways } = useStepSave({
    step,
    check,
    upload: documents.upload,
    // The name is kept in two places, on the order and within `titular`, and both are written from
    // the same form values so that they agree. `person` and `anexos` are spread last: they win
    // over the old values, while fields of the holder that the form doesn't know stay.
    fill: ({ pedido, ...filled }, groups) => {
      const person = formToPerson(form.values);
      const anexos = mergeGroups(titular.anexos, groups);
      const { nome, sobrenome } = person;
      return {
        ...filled,
        nome,
        sobrenome,
        pedido: { ...pedido, titular: { ...pedido.titular, ...person, anexos } },
      };
    },
  });
  return (
    <RequestStep title="Dados pessoais" step={step} busy={busy} {...ways} {...documents.header}>
      <RichText>{text('texto1')}</RichText>
      <Section title="Dados pessoais">
        <PersonFields form={form} hasCPF={!!recorded} />
      </Section>
      <Slots slots={documents.slots} />
    </RequestStep>
  );
}
