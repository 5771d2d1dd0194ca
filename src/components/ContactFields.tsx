/*
 * Draws the contact part of a larger form: three phones, an e-mail address and three consents. It
 * keeps no state; values and changes go through the caller's `form`, and the labels come from
 * `words`.
 */
import { CheckBox } from '#/components/form/CheckBox';
import { TextField } from '#/components/form/TextField';
import type { useForm } from '#/components/form/useForm';
import type { Contacts } from '#/contexts/contacts';
import { phoneMask } from '#/utils/mask';

type Props = {
  /** A form with these fields among others. */
  form: Pick<ReturnType<typeof useForm<Contacts>>, 'field' | 'tick'>;
  /**
   * One label for each field of `Contacts`; the type checker asks for another when a field is
   * added there.
   */
  words: Record<keyof Contacts, string>;
  disabled?: boolean;
  /** Only the consents can be changed. */
  locked?: boolean;
};

/** Phones, e-mail and what the organisation may send there. */
export function ContactFields({ form, words, disabled, locked }: Props) {
  const phone = (name: 'celular' | 'residencial' | 'comercial') => (
    <TextField {...form.field(name)} label={words[name]} mask={phoneMask} disabled={disabled || locked} />
  );
  // `locked` is left out on purpose of the rule above: the consents stay open while phones and
  // e-mail are fixed, and only `disabled` closes them.
  const consent = (name: 'sms' | 'push' | 'porEmail') => (
    <CheckBox {...form.tick(name)} label={words[name]} disabled={disabled} />
  );
  return (
    <>
      {phone('celular')}
      {phone('residencial')}
      {phone('comercial')}
      {consent('sms')}
      {consent('push')}
      <TextField
        {...form.field('email')}
        label={words.email}
        keyboard="email-address"
        autoComplete="email"
        disabled={disabled || locked}
      />
      {consent('porEmail')}
    </>
  );
}
