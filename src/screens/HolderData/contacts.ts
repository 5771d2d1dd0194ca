import { useForm } from '#/components/form/useForm';
import { type Contacts, contactsOf } from '#/contexts/contacts';
import type { Person } from '#/database/schemas';
import { StringUtils } from '#/utils/StringUtils';
import { strings } from '#/utils/strings';
import { validateEmail, validatePhoneNumber } from '#/utils/validations';

const { getNumbers } = StringUtils;
const words = strings.credentialsDetailsContactPage;

const phones = ['celular', 'residencial', 'comercial'] as const;

/** What was typed, in the form in which it is stored. */
const storedForm = (typed: Contacts): Contacts => ({
  ...typed,
  ...Object.fromEntries(phones.map((name) => [name, getNumbers(typed[name])])),
  email: typed.email.trim(),
});

const memberMessages = { missing: 'Celular é obrigatório', wrong: words.phoneMobileInvalidMessage };

/** A person's contacts to be changed. What is as it was stored is never wrong, also where nothing was. */
export function useContactForm(person: Person, mobile = memberMessages) {
  const stored = contactsOf(person);
  const phone = (name: (typeof phones)[number], wrong: string, missing?: string) => (text: string) => {
    const digits = getNumbers(text);
    if (digits === stored[name]) return;
    return digits ? (validatePhoneNumber(digits) ? undefined : wrong) : missing;
  };
  const form = useForm(stored, {
    celular: phone('celular', mobile.wrong, mobile.missing),
    residencial: phone('residencial', words.phoneHomeInvalidMessage),
    comercial: phone('comercial', words.phoneCompanyInvalidMessage),
    email: (text) => {
      const address = text.trim();
      if (address === stored.email) return;
      return address ? (validateEmail(address) ? undefined : 'E-mail inválido') : 'E-mail é obrigatório';
    },
  });
  const contacts = storedForm(form.values);
  const changes = Object.fromEntries(
    Object.entries(contacts).filter(([name, value]) => value !== stored[name as keyof Contacts]),
  ) as Partial<Contacts>;
  return { ...form, contacts, changes, changed: Object.keys(changes).length > 0 };
}

export type ContactForm = ReturnType<typeof useContactForm>;
