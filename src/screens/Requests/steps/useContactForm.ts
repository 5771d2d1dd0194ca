import { addressRules } from '#/components/AddressFields';
import { useForm } from '#/components/form/useForm';
import { contactsOf } from '#/contexts/contacts';
import { useRealm } from '#/contexts/RealmContext';
import { useFilling } from '#/screens/Requests/filling';
import { useFlow } from '#/screens/Requests/flows';
import { isGrownUp, recordOf } from '#/screens/Requests/people/person';
import { useFieldRules } from '#/screens/Requests/people/useFieldRules';
import { useStepState } from '#/screens/Requests/steps/useStepState';
import type { Applicant, RequestAddress } from '#/services/requestRecords';
import { applyMask, masks, phoneMask } from '#/utils/mask';
import { StringUtils } from '#/utils/StringUtils';
import { isCompanyNumber, validateEmail, validatePhoneNumber } from '#/utils/validations';
import { wrongPhone } from '#/utils/wrongPhone';

const { getNumbers } = StringUtils;
const phones = ['celular', 'residencial', 'comercial'] as const;
export const contactFields = [...phones, 'email'] as const;

/** An invisible letter, sent as the name of a street of one word: the server wants a name besides the kind of street. */
const NAMELESS = '\u3164';

const streetOf = ({ titulo, logradouro }: Partial<RequestAddress> = {}) =>
  [titulo, logradouro].filter((part) => part && part !== NAMELESS).join(' ');

/** "RUA AUGUSTA" in two parts. A street that nobody has changed keeps the parts that it came with. */
function streetParts(known: Partial<RequestAddress> = {}, typed: string) {
  if (typed && typed === streetOf(known)) return { titulo: known.titulo, logradouro: known.logradouro };
  const [titulo = '', ...others] = typed.trim().split(/\s+/);
  return { titulo, logradouro: others.join(' ') || NAMELESS };
}

export function contactToForm({ enderecos, telefones, contato, autorizacaoContato }: Applicant) {
  const [address = {}] = enderecos ?? [];
  const { cep = '', numero = '', complemento = '', bairro = '', cidade = '', estado: uf = '' } = address;
  const known = contactsOf({ telefones, autorizacaoContato, credenciadoEmail: contato?.[0]?.email });
  return {
    cep: applyMask(masks.cep, cep),
    logradouro: streetOf(address),
    numero: String(numero),
    complemento,
    bairro,
    cidade,
    uf,
    ...known,
    ...Object.fromEntries(phones.map((name) => [name, applyMask(phoneMask(known[name]), known[name])])),
  };
}

export type ContactValues = ReturnType<typeof contactToForm>;

/** The form for somebody's address and contacts. A child needs no phone and no e-mail. */
export function useContactForm(person: Applicant, { ofDependent = false } = {}) {
  const { edits } = useFlow();
  const { credentialList } = useRealm();
  const wanted = useFieldRules('CONTATO', { ofDependent });
  /** In a change of data the organisation's file says what must not be empty, else `usual` does. */
  const needed = (field: string, message: string, usual = true) =>
    edits ? wanted(field, message) : usual ? message : undefined;
  const address = (field: string, rule: (text: string) => string | undefined) => (text: string) => {
    const message = rule(text);
    return message && needed(field, message);
  };
  const isAdult = !ofDependent || isGrownUp(person);
  const known = contactToForm(person);
  const { titular } = useFilling().order.pedido;
  const recorded = contactsOf(recordOf(credentialList, person)?.user ?? {});
  const phone = (name: (typeof phones)[number], missing?: string) => (text: string) => {
    if (!text) return missing;
    if (name !== 'celular' && isCompanyNumber(text)) return;
    // A dependent may have the holder's number.
    if (ofDependent && text === contactToForm(titular)[name]) return;
    // A recorded number is never wrong, even if it breaks today's rules.
    return getNumbers(text) === recorded[name] || validatePhoneNumber(text) ? undefined : wrongPhone;
  };
  const noPhone = needed('TELEFONE_CELULAR', 'O celular não pode ser vazio', isAdult);
  const noEmail = isAdult ? needed('EMAIL', 'O email não pode ser vazio') : undefined;
  const rules = {
    cep: addressRules.cep,
    logradouro: address('ENDERECO', addressRules.logradouro),
    numero: address('NUMERO', addressRules.numero),
    bairro: address('BAIRRO', addressRules.bairro),
    cidade: address('CIDADE', addressRules.cidade),
    uf: address('ESTADO', addressRules.uf),
    celular: phone('celular', noPhone),
    residencial: phone('residencial', needed('TELEFONE_RESIDENCIAL', 'O telefone não pode ser vazio', false)),
    comercial: phone('comercial', needed('TELEFONE_COMERCIAL', 'O telefone não pode ser vazio', false)),
    email: (text: string) => {
      if (!text.trim()) return noEmail;
      return validateEmail(text.trim()) ? undefined : 'O email não é válido';
    },
  };
  const form = useForm<ContactValues>(known, rules, useStepState('form', {}));

  /** What the form says of the person, to be put over what the request holds of them. */
  const toPerson = (): Applicant => {
    const { cep, logradouro, numero, complemento, bairro, cidade, uf } = form.values;
    const { celular, residencial, comercial, sms, push, porEmail, email } = form.values;
    const [first, ...others] = person.enderecos ?? [];
    const number = (phone: string) => (edits ? getNumbers(phone) : phone);
    const street = edits && { ...streetParts(first, logradouro), cep: getNumbers(cep) };
    return {
      enderecos: [
        { cep, logradouro, numero, complemento, bairro, cidade, estado: uf, ...street },
        ...(ofDependent ? [] : others),
      ],
      telefones: [
        { numero: number(celular), tipo: 'CELULAR' },
        { numero: number(residencial), tipo: 'RESIDENCIAL' },
        { numero: number(comercial), tipo: 'COMERCIAL' },
      ],
      autorizacaoContato: {
        ...(!(edits && ofDependent) && person.autorizacaoContato),
        sms,
        push,
        email: porEmail,
      },
      contato: [{ email: email.trim() }, ...(person.contato ?? []).slice(1)],
    };
  };
  const { celular, email } = form.values;
  return {
    form,
    toPerson,
    /** Contacts that must not be empty, and are. */
    lacking: [noPhone && !celular && 'um celular', noEmail && !email.trim() && 'um e-mail'].filter(Boolean),
  };
}
