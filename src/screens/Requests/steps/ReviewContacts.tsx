import { CheckBox } from '#/components/form/CheckBox';
import { LabelValues } from '#/components/LabelValues';
import { Section } from '#/components/Section';
import { contactsOf } from '#/contexts/contacts';
import { streetOf } from '#/screens/Requests/steps/useContactForm';
import type { Applicant } from '#/services/requestRecords';
import { applyMask, masks } from '#/utils/mask';

const phone = (digits: string) =>
  digits && applyMask(digits.length > 10 ? '(99)99999-9999' : '(99)9999-9999', digits);

/** Where somebody of a request lives, and how to reach them, to be read. */
export function ReviewContacts({ person }: { person: Applicant }) {
  const { cep, numero, complemento, bairro, cidade, estado } = person.enderecos?.[0] ?? {};
  const { telefones, autorizacaoContato, contato } = person;
  const known = contactsOf({ telefones, autorizacaoContato, credenciadoEmail: contato?.[0]?.email });
  const consent = (label: string, checked: boolean) => (
    <CheckBox label={label} checked={checked} disabled onChange={() => {}} />
  );
  return (
    <>
      <Section title="Endereço">
        <LabelValues
          rows={[
            ['CEP', applyMask(masks.cep, cep ?? '')],
            ['Endereço', streetOf(person.enderecos?.[0])],
            ['Número', numero],
            ['Complemento', complemento],
            ['Bairro', bairro],
            ['Cidade', cidade],
            ['Estado', estado],
          ]}
        />
      </Section>
      <Section title="Telefones">
        <LabelValues
          rows={[
            ['Celular', phone(known.celular)],
            ['Residencial', phone(known.residencial)],
            ['Comercial', phone(known.comercial)],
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
