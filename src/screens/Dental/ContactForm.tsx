/*
 * Edits the contacts of the person named by the wizard's `place`, in one of two ways. During a new
 * inscription the result goes into the draft and the wizard moves on; for somebody enrolled it is
 * sent and the inscription read again. Both share one form, which lays the typed values over the
 * known ones and checks them before saving.
 */
import { CheckBox } from '#/components/form/CheckBox';
import { TextField } from '#/components/form/TextField';
import { useForm } from '#/components/form/useForm';
import { Intro } from '#/components/Intro';
import { Section } from '#/components/Section';
import { TolvTextButton } from '#/components/TolvTextButton';
import { contactsOf } from '#/contexts/contacts';
import { useRealm } from '#/contexts/RealmContext';
import type { Person } from '#/database/person';
import { changeDental, tellUndone } from '#/screens/Dental/changeDental';
import { type Dental, refreshDental, useDental } from '#/screens/Dental/dental';
import { holds } from '#/screens/Dental/inscription';
import { WizardStep } from '#/screens/Dental/WizardStep';
import { changePerson, go, useFormState, useWizard } from '#/screens/Dental/wizard';
import { dentalService, type Patient } from '#/services/dental';
import { useScreenText } from '#/store/texts';
import { applyMask, phoneMask } from '#/utils/mask';
import { PhoneType } from '#/utils/phoneType';
import { StringUtils } from '#/utils/StringUtils';
import { validateEmail } from '#/utils/validations';

const { getNumbers } = StringUtils;

/** Takes somebody of the inscription or of the family. */
function toForm(person: Person & Partial<Patient>) {
  const known = contactsOf(person);
  const written = (digits: string) => applyMask(phoneMask(digits), digits);
  return {
    celular: written(known.celular),
    sms: !!person.aceitaSms,
    residencial: written(known.residencial),
    comercial: written(known.comercial),
    email: known.email,
  };
}

/**
 * Empty passes, as no single phone is required. "(11) 9876-543" has 9 digits and is refused, "(11)
 * 3456-7890" has 10 and passes.
 */
const phone = (text: string) =>
  text && getNumbers(text).length < 10 ? 'Número de celular inválido' : undefined;

/** Phones and e-mail of one person. For somebody who is enrolled already, "Salvar" sends them at once. */
export default function ContactForm({ saved }: Dental) {
  const { inscription } = useDental();
  const { draft, place } = useWizard();
  const { credentialList } = useRealm();
  const isEnrolled = place?.step === 'contactEdit';
  const people = isEnrolled ? (saved?.inscritos ?? []) : draft.people;
  const person = people.find(({ credencial }) => credencial === place?.person);
  const holder = credentialList?.find(({ user }) => user.ehTitular)?.user;
  const member = credentialList?.find(({ user }) => user.credencial === person?.credencial)?.user;
  const { text, button } = useScreenText('INSCRICOES_ODONTO_DADOS_CADASTRAIS_EDICAO', 'odonto');
  const copying = useScreenText('INSCRICOES_ODONTO_DADOS_CADASTRAIS', 'odonto').text(
    'checkbox-copiar-titular',
  );

  // Kept under the person's number, so that what was typed for one does not turn up for another.
  const [changed, setChanged] = useFormState<Partial<ReturnType<typeof toForm>>>(
    `contacts/${place?.person}`,
    {},
  );
  const known = toForm(person ?? {});
  const form = useForm(
    known,
    {
      // Depends on the other fields: with only a home phone, an empty mobile is fine until SMS is
      // ticked.
      celular: (typed, { sms, residencial, comercial }) => {
        if (typed) return phone(typed);
        if (!residencial && !comercial) return 'É obrigatório pelo menos um número de telefone';
        return sms ? 'Informe o celular para receber SMS' : undefined;
      },
      residencial: phone,
      comercial: phone,
      email: (typed) => {
        if (!typed.trim()) return 'O email não pode ser vazio';
        return validateEmail(typed.trim()) ? undefined : 'O email não é válido';
      },
    },
    [changed, setChanged],
  );

  // In a new inscription the holder's entry in the draft goes first, as it may have been edited
  // there; otherwise the family's record is used. All fields are replaced, e-mail and SMS
  // included.
  const copy = () => {
    const chosen = isEnrolled
      ? undefined
      : people.find(({ credencial }) => credencial === holder?.credencial);
    setChanged(toForm(chosen ?? holder ?? {}));
  };
  const save = async () => {
    if (!form.check()) return;
    const { celular, residencial, comercial, sms, email } = form.values;
    // Only digits are kept, and phones left empty are not sent at all.
    const telefones = [
      { tipo: PhoneType.MOBILE, numero: getNumbers(celular) },
      { tipo: PhoneType.HOME, numero: getNumbers(residencial) },
      { tipo: PhoneType.COMPANY, numero: getNumbers(comercial) },
    ].filter(({ numero }) => numero);
    const contacts = { telefones, email: email.trim(), aceitaSms: sms };
    // Nothing is sent yet: the contacts wait in the draft with the rest of the inscription.
    if (!isEnrolled) {
      changePerson(person!.credencial, contacts);
      return go('contacts');
    }
    // The whole person goes along, with just the contacts replaced.
    const changed = { ...person!, ...contacts };
    const outcome = await changeDental(inscription, {
      kind: 'inscription',
      wish: changed,
      send: () => dentalService.changeContacts({ path: { id: saved?.numeroInscricao }, body: [changed] }),
      codes: ['COD_INSCRICAO_ODONTO_ALTERACAO_OK'],
      // Compares the inscription as it is now with the wanted person, so success can be seen
      // without relying on the answer's code.
      isMade: (now) => holds(now, [changed]),
    });
    if (outcome.step !== 'made') return tellUndone(outcome, 'Não foi possível alterar os seus dados.');
    // Waited for, so that the next page opens after the new data was asked for.
    await refreshDental();
    go('mine');
  };
  // `changed` compares the form with the known values as text. The button for copying is left out
  // for the holder, who would only copy themselves.
  return (
    <WizardStep
      title={member?.nomeDoCredenciado ?? person?.name}
      next={button('editar-contatos-salvar') || 'Salvar'}
      onNext={save}
      changed={JSON.stringify(form.values) !== JSON.stringify(known)}
    >
      {holder?.credencial !== person?.credencial && (
        <TolvTextButton text={copying || 'Copiar os dados do titular'} onPress={copy} />
      )}
      <Intro title={text('texto1')} text={text('texto2')} />
      <Section title={text('texto3')}>
        <TextField {...form.field('celular')} label="Celular" mask={phoneMask} />
        <CheckBox {...form.tick('sms')} label={text('checkbox-aviso-sms') || 'Aceito receber SMS'} />
        <TextField {...form.field('residencial')} label="Residencial" mask={phoneMask} />
        <TextField {...form.field('comercial')} label="Comercial" mask={phoneMask} />
      </Section>
      <TextField
        {...form.field('email')}
        label={text('texto4') || 'E-mail'}
        keyboard="email-address"
        autoComplete="email"
      />
    </WizardStep>
  );
}
