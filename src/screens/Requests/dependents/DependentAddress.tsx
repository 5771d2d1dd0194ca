/*
 * Fills a form from the dependent that the route's `id` finds in the request. When the step is
 * saved, the form is checked, written into a copy of the request through `changeDependent`, and
 * the photo page is pushed. Two buttons can fill the form from the holder's data instead. They
 * change only the form, so the request gets the copied values when the step fills it, just like
 * typed ones.
 */
import type { Address } from '#/components/AddressFields';
import { RichText } from '#/components/RichText';
import { TolvTextButton } from '#/components/TolvTextButton';
import { changeDependent } from '#/screens/Requests/changeRequest';
import { DependentHead } from '#/screens/Requests/dependents/DependentHead';
import { useDependent } from '#/screens/Requests/dependents/useDependent';
import { useFilling } from '#/screens/Requests/filling';
import { useFlow, useFlowText } from '#/screens/Requests/flows';
import { ContactForm } from '#/screens/Requests/steps/ContactForm';
import { RequestStep } from '#/screens/Requests/steps/RequestStep';
import { isFilled } from '#/screens/Requests/steps/tellMissing';
import { contactFields, contactToForm, useContactForm } from '#/screens/Requests/steps/useContactForm';
import { useStepSave } from '#/screens/Requests/steps/useStepSave';
import { StringUtils } from '#/utils/StringUtils';

/**
 * Copying the address takes these names only, so phones and e-mail keep what was typed.
 */
const address: (keyof Address)[] = ['cep', 'logradouro', 'numero', 'complemento', 'bairro', 'cidade', 'uf'];

/** The second page of a dependent: where they live, and how to reach them. */
export default function DependentAddress() {
  const flow = useFlow();
  const { titular } = useFilling().order.pedido;
  // An `id` that finds nobody gives an empty dependent, so the form, the title and the head still
  // have something to read.
  const { id, dependent = {}, goOn } = useDependent();
  const { text } = useFlowText('DEPENDENTE_CONTATOS');
  const { form, toPerson } = useContactForm(dependent, { ofDependent: true });

  // The holder goes through `contactToForm` first, because the form's names and formats differ
  // from those of the record. A field of the holder that is empty there overwrites what was typed.
  const copy = (names: readonly (keyof typeof form.values)[]) => {
    const holder = contactToForm(titular);
    for (const name of names) form.set(name, holder[name]);
  };
  const ways = useStepSave({
    step: 'DEPENDENTE',
    of: dependent,
    check: () => isFilled(flow, form, 'DEPENDENTES_CONTATOS_CAMPOS_OBRIGATORIOS'),
    fill: (order) => changeDependent(order, id, toPerson()),
    // The first page pushes this one with the `id` of a saved dependent, which is why it is
    // asserted here.
    onSaved: () => goOn('dependentsPhoto', id!),
  });
  return (
    <RequestStep title={StringUtils.formatFullSocialName(dependent)} {...ways}>
      <DependentHead page={2} kinship={dependent.parentesco} leave={ways.leave} />
      <RichText>{text('texto1')}</RichText>
      <TolvTextButton
        text="Copiar endereço do titular"
        onPress={() => titular.enderecos?.length && copy(address)}
      />
      <ContactForm form={form}>
        {flow.edits && <TolvTextButton text="Copiar dados do titular" onPress={() => copy(contactFields)} />}
      </ContactForm>
    </RequestStep>
  );
}
