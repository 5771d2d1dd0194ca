/*
 * Shows a person's address, phones, email and consents for reading. contactToForm turns the record
 * into flat values that fill the rows and the tick boxes, and nothing is written back. Review uses
 * it for the holder and for the dependents it lists.
 */
import { CheckBox } from '#/components/form/CheckBox';
import { LabelValues } from '#/components/LabelValues';
import { Section } from '#/components/Section';
import { contactToForm } from '#/screens/Requests/steps/useContactForm';
import type { Applicant } from '#/services/requestRecords';

/** Where somebody of a request lives, and how to reach them, to be read. */
export function ReviewContacts({ person }: { person: Applicant }) {
  // The conversion comes from useContactForm, so a field renamed or formatted differently there
  // changes this view too.
  const known = contactToForm(person);
  // Shows a stored consent that cannot be changed here: the box is disabled and its onChange does
  // nothing, so the tick stays as the record has it.
  const consent = (label: string, checked: boolean) => (
    <CheckBox label={label} checked={checked} disabled onChange={() => {}} />
  );
  return (
    <>
      <Section title="Endereço">
        <LabelValues
          rows={[
            ['CEP', known.cep],
            ['Endereço', known.logradouro],
            ['Número', known.numero],
            ['Complemento', known.complemento],
            ['Bairro', known.bairro],
            ['Cidade', known.cidade],
            ['Estado', known.uf],
          ]}
        />
      </Section>
      <Section title="Telefones">
        <LabelValues
          rows={[
            ['Celular', known.celular],
            ['Residencial', known.residencial],
            ['Comercial', known.comercial],
          ]}
        />
        {consent('Autorizo receber SMS com informações do Tolv.', known.sms)}
        {consent(
          'Autorizo receber Notificações pelo aplicativo Credencial Tolv com informações do Tolv.',
          known.push,
        )}
      </Section>
      <Section title="Email">
        <LabelValues rows={[['Email', known.email]]} />
        {consent('Autorizo receber email com informações do Tolv.', known.porEmail)}
      </Section>
    </>
  );
}
