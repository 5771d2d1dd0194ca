/*
 * Lays out the address fields and, in a section below, the phones and e-mail. It holds no values
 * of its own: all of them live in the `form` that the calling step got from `useContactForm`.
 * `locked` reaches only the contact fields, so the address stays editable.
 */
import type { ReactNode } from 'react';
import { AddressFields } from '#/components/AddressFields';
import { ContactFields } from '#/components/ContactFields';
import { Section } from '#/components/Section';
import { showDialog } from '#/contexts/dialogs';
import { useFlow } from '#/screens/Requests/flows';
import type { useContactForm } from '#/screens/Requests/steps/useContactForm';

const words = {
  celular: 'Celular',
  residencial: 'Residencial',
  comercial: 'Comercial',
  sms: 'Autorizo receber SMS com informações do Tolv',
  push: 'Autorizo receber notificações pelo aplicativo credencial Tolv com informações do Tolv',
  email: 'Email',
  porEmail: 'Autorizo receber email com informações do Tolv',
};

/**
 * Only informs: the person can go on and type the address by hand.
 */
const tellUnknown = () =>
  showDialog({
    title: 'Atenção',
    messageTitle: 'CEP não encontrado',
    messageDescription:
      'Não encontramos este CEP na lista dos Correios. Confira o número. Se ele estiver certo, preencha o endereço.',
  });

/**
 * The type of `form` is derived from the hook, so a change there shows up here when types are
 * checked.
 */
type Props = Pick<ReturnType<typeof useContactForm>, 'form'> & {
  title?: string;
  /** Phones and e-mail can only be read. */
  locked?: boolean;
  /** Above the phones. */
  children?: ReactNode;
  /** Below the e-mail. */
  foot?: ReactNode;
};

/** Where somebody lives, and how to reach them. */
export function ContactForm({ form, title = 'Telefones', locked, children, foot }: Props) {
  // A flow that edits existing data doesn't keep the address complement; the other flows do.
  const { edits } = useFlow();
  return (
    <>
      <AddressFields form={form} onUnknown={tellUnknown} keepsComplement={!edits} />
      <Section title={title}>
        {children}
        <ContactFields form={form} words={words} locked={locked} />
        {foot}
      </Section>
    </>
  );
}
