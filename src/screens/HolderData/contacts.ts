/*
 * Builds the contact form that several screens share: its rules, what differs from the stored
 * contacts, and the actions to save and to leave. Typed values are first brought into stored form,
 * and both the rules and the comparison work on that, so mere formatting doesn't count as a
 * change.
 */
import { useNavigation } from '@react-navigation/native';
import { useForm } from '#/components/form/useForm';
import { type Contacts, changeContacts, contactsOf } from '#/contexts/contacts';
import { mayLose } from '#/contexts/mayLose';
import type { Person } from '#/database/person';
import { toast } from '#/platform/toast';
import { tellNotSaved } from '#/screens/HolderData/tellNotSaved';
import { StringUtils } from '#/utils/StringUtils';
import { strings } from '#/utils/strings';
import { isCompanyNumber, validateEmail, validatePhoneNumber } from '#/utils/validations';

const { getNumbers } = StringUtils;
const words = strings.credentialsDetailsContactPage;

const phones = ['celular', 'residencial', 'comercial'] as const;

/** What was typed, as the server stores it. */
const storedForm = (typed: Contacts): Contacts => ({
  ...typed,
  ...Object.fromEntries(phones.map((name) => [name, getNumbers(typed[name])])),
  email: typed.email.trim(),
});

const memberMessages = { missing: 'Celular é obrigatório', wrong: words.phoneMobileInvalidMessage };

/**
 * The form for a person's contacts. A contact that was not changed is never wrong. `leave` is for the back button: it asks
 * first if something would be lost. `held` is that of `useForm`.
 */
export function useContactChanges(
  person: Person,
  mobile = memberMessages,
  held?: Parameters<typeof useForm<Contacts>>[2],
) {
  const navigation = useNavigation();
  const stored = contactsOf(person);
  // Gives the rule for one phone; undefined means no error. The unchanged number is let through
  // first, so an old one that fails today's check doesn't block other changes. An empty mobile
  // number gives `missing`; for the other two phones `missing` is undefined, so they may be
  // emptied.
  const phone = (name: (typeof phones)[number], wrong: string, missing?: string) => (text: string) => {
    const digits = getNumbers(text);
    if (digits === stored[name]) return;
    if (name !== 'celular' && isCompanyNumber(digits)) return;
    return digits ? (validatePhoneNumber(digits) ? undefined : wrong) : missing;
  };
  const rules = {
    celular: phone('celular', mobile.wrong, mobile.missing),
    residencial: phone('residencial', words.phoneHomeInvalidMessage),
    comercial: phone('comercial', words.phoneCompanyInvalidMessage),
    email: (text: string) => {
      const address = text.trim();
      if (address === stored.email) return;
      return address ? (validateEmail(address) ? undefined : 'E-mail inválido') : 'E-mail é obrigatório';
    },
  };
  const form = useForm(stored, rules, held);
  const contacts = storedForm(form.values);
  // Keeps the entries that differ from the stored ones. Changing just the e-mail gives an object
  // with `email` alone; adding a space after it gives an empty object, because `storedForm` trims.
  const changes = Object.fromEntries(
    Object.entries(contacts).filter(([name, value]) => value !== stored[name as keyof Contacts]),
  ) as Partial<Contacts>;
  const changed = Object.keys(changes).length > 0;
  const leave = async () => {
    if (await mayLose(changed)) navigation.goBack();
  };
  /** Sends what was changed, and tells how that went. */
  const save = async () => {
    // A failed check ends here without sending. The comparison is with `person`, so after a
    // success `changed` turns false once `person` carries the new values.
    if (!form.check()) return;
    const answer = await changeContacts(person, changes);
    if (answer.kind === 'accepted') toast(words.updateSuccess);
    else await tellNotSaved(answer, { messageDescription: words.updateError });
  };
  return { ...form, contacts, changes, changed, leave, save };
}
