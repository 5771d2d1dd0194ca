/*
 * Turns an applicant's address and contacts into flat form values and back. contactToForm fills
 * the form with masked texts, useContactForm adds the rules, and toPerson rebuilds the nested
 * record from the current values. The address rules come from the shared address fields; those for
 * phones and e-mail are made here and depend on whether the person is an adult.
 */
import { addressRules } from '#/components/AddressFields';
import { useForm } from '#/components/form/useForm';
import { contactsOf } from '#/contexts/contacts';
import type { Applicant, RequestAddress } from '#/services/requestRecords';
import { applyMask, masks, phoneMask } from '#/utils/mask';
import { StringUtils } from '#/utils/StringUtils';
import { validateEmail, validatePhoneNumber } from '#/utils/validations';

const { getNumbers } = StringUtils;
const phones = ['celular', 'residencial', 'comercial'] as const;

/** The street with its kind. */
export const streetOf = ({ titulo, logradouro }: Partial<RequestAddress> = {}) =>
  [titulo, logradouro].filter(Boolean).join(' ');

/**
 * Only the first address and the first e-mail are taken. Missing values become empty texts, and a
 * house number becomes text. The masked phones are spread after the known contacts on purpose, as
 * they replace the unmasked ones of the same name.
 */
export function contactToForm({ enderecos, telefones, contato, autorizacaoContato }: Applicant) {
  const { cep, numero, complemento, bairro, cidade, estado } = enderecos?.[0] ?? {};
  const known = contactsOf({ telefones, autorizacaoContato, credenciadoEmail: contato?.[0]?.email });
  return {
    cep: applyMask(masks.cep, cep ?? ''),
    logradouro: streetOf(enderecos?.[0]),
    numero: String(numero ?? ''),
    complemento: complemento ?? '',
    bairro: bairro ?? '',
    cidade: cidade ?? '',
    uf: estado ?? '',
    ...known,
    ...Object.fromEntries(phones.map((name) => [name, applyMask(phoneMask(known[name]), known[name])])),
  };
}

export type ContactValues = ReturnType<typeof contactToForm>;

/** Somebody's address and contacts. Whoever is not grown up needs no phone and no e-mail. */
export function useContactForm(person: Applicant, isAdult: boolean) {
  const known = contactToForm(person);
  // Builds the rule for one phone. An empty field gives the message for a missing number, or
  // passes if there is none. Digits equal to those already on record pass without validation, so
  // an old number in an odd format does not block somebody who left it alone.
  const phone = (name: (typeof phones)[number], missing?: string) => (text: string) => {
    if (!text) return missing;
    return getNumbers(text) === getNumbers(known[name]) || validatePhoneNumber(text)
      ? undefined
      : 'O telefone não é válido';
  };
  const form = useForm<ContactValues>(known, {
    ...addressRules,
    celular: phone('celular', isAdult ? 'O celular não pode ser vazio' : undefined),
    residencial: phone('residencial'),
    comercial: phone('comercial'),
    email: (text) => {
      // Spaces alone count as empty, in line with the trimming in toPerson.
      if (!text.trim()) return isAdult ? 'O email não pode ser vazio' : undefined;
      return validateEmail(text.trim()) ? undefined : 'O email não é válido';
    },
  });

  /** What the form says of the person; all else about them stays. */
  const toPerson = (): Applicant => {
    // Whatever is not named here ends up in the address, so a new form field that is no part of it
    // must be taken out too. The street already holds its kind, as in "Rua Vergueiro", so no
    // "titulo" is written. "email" is the address, while "porEmail" is the consent to be written
    // to.
    const { uf, celular, residencial, comercial, sms, push, porEmail, email, ...address } = form.values;
    return {
      enderecos: [{ ...address, estado: uf }],
      telefones: [
        { numero: celular, tipo: 'CELULAR' },
        { numero: residencial, tipo: 'RESIDENCIAL' },
        { numero: comercial, tipo: 'COMERCIAL' },
      ],
      autorizacaoContato: { sms, push, email: porEmail },
      contato: [{ email: email.trim() }],
    };
  };
  return { form, toPerson };
}
