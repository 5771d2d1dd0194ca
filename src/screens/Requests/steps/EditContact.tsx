/*
 * Lets the holder change address and contacts, but holds the step back while a new cell phone or
 * e-mail is unconfirmed. The contacts start locked; `edit` unlocks them and remembers what
 * `cancel` restores, and `validate` opens the screen for a code. What counts as new is worked out
 * at each render from the form, the member's record and the contacts already proved. `before`
 * doubles as the switch: set means editable, absent means locked.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { RichText } from '#/components/RichText';
import { TolvButton } from '#/components/TolvButton';
import { contactsOf } from '#/contexts/contacts';
import { showDialog } from '#/contexts/dialogs';
import { useRealm } from '#/contexts/RealmContext';
import { useSteps } from '#/contexts/steps';
import { changeHolder } from '#/screens/Requests/changeRequest';
import { useFilling } from '#/screens/Requests/filling';
import { messageOf, useFlow, useFlowText } from '#/screens/Requests/flows';
import { ContactForm } from '#/screens/Requests/steps/ContactForm';
import { RequestStep } from '#/screens/Requests/steps/RequestStep';
import { type ContactValues, contactFields, useContactForm } from '#/screens/Requests/steps/useContactForm';
import { useProvedContacts } from '#/screens/Requests/steps/useProvedContacts';
import { useStepSave } from '#/screens/Requests/steps/useStepSave';
import { applyMask, phoneMask } from '#/utils/mask';
import { PhoneType } from '#/utils/phoneType';
import { routesName } from '#/utils/routesName';
import { StringUtils } from '#/utils/StringUtils';

const step = 'CONTATO';

/**
 * `what` names the missing contacts. The hint about the button is added only while the fields are
 * locked, since the button isn't shown otherwise.
 */
const wantsContact = (what: string, isLocked: boolean) =>
  `Para alterar os dados, é preciso informar ${what}${isLocked ? ': toque em "EDITAR CONTATOS"' : ''}.<br/><br/>Se você não tem, procure a Central de Atendimento de uma unidade: ela pode ajudar.`;

/** The contact step of a change of data. A new cell phone or e-mail is confirmed with a code. */
export default function EditContact() {
  const flow = useFlow();
  const { order } = useFilling();
  const navigation = useNavigation();
  const { mainUserLogged: member } = useRealm();
  const { title, text, button } = useFlowText('CONTATOS');
  const { form, toPerson, lacking } = useContactForm(order.pedido.titular);
  const isProved = useProvedContacts(order.id);
  const validated = useSteps(({ validationContact }) => validationContact);
  /** The contacts that "CANCELAR" brings back; absent while they are only read. */
  const [before, setBefore] = useState<ContactValues>();
  // Locks the fields again when a confirmation is reported. It runs only when `validated` changes,
  // so a later `edit` isn't undone at once.
  useEffect(() => {
    if (validated) setBefore(undefined);
  }, [validated]);

  // Compared as bare digits: '(11) 98765-4321' becomes '11987654321', so the mask alone never
  // makes a number look new.
  const celular = StringUtils.getNumbers(form.values.celular);
  const email = form.values.email.trim();
  const recorded = contactsOf(member ?? {});
  // New means filled in, different from the record and not yet proved for this request. An empty
  // field is not new; `isFilled` deals with missing contacts.
  const isPhoneNew = !!celular && celular !== recorded.celular && !isProved(celular);
  const isEmailNew = !!email && email.toLowerCase() !== recorded.email.toLowerCase() && !isProved(email);

  // Resolves to true at once for a valid form. Otherwise it explains first, naming the contacts in
  // `lacking` or else using the flow's general message, and then returns what `form.check` says.
  const isFilled = async () => {
    if (form.valid) return true;
    const { titulo, messageDescription = '' } = await messageOf(flow, 'CONTATO_CAMPOS_OBRIGATORIOS');
    await showDialog({
      title: titulo ?? '',
      messageDescription: lacking.length ? wantsContact(lacking.join(' e '), !before) : messageDescription,
    });
    return form.check();
  };
  const ways = useStepSave({
    step,
    // Completeness comes first, then confirmation. A new contact stops the save even if the form
    // is valid.
    check: async () => {
      if (!(await isFilled())) return false;
      if (!isPhoneNew && !isEmailNew) return true;
      await showDialog({
        title: 'Atenção',
        messageDescription: 'Por favor, valide os novos dados de contato alterados.',
      });
      return false;
    },
    fill: (held) => changeHolder(held, toPerson()),
  });

  const edit = () => {
    const { values } = form;
    // Example: with an unproved number in the form, `before` gets the recorded one with its mask;
    // with a proved number it keeps the form's value.
    setBefore({
      ...values,
      // A contact that is empty or was never confirmed keeps the step from being saved: the recorded one comes back.
      celular:
        celular && !isPhoneNew ? values.celular : applyMask(phoneMask(recorded.celular), recorded.celular),
      email: email && !isEmailNew ? values.email : recorded.email,
    });
  };
  const validate = async () => {
    if (!(await isFilled())) return;
    // With nothing to confirm, the fields are simply locked again.
    if (!isPhoneNew && !isEmailNew) return setBefore(undefined);
    // If both are new, the phone's screen opens first, and `userDataChanged` carries both. With
    // only a new e-mail, it holds just `email`.
    navigation.navigate(isPhoneNew ? routesName.smsCodeConfirmation : routesName.emailCodeConfirmation, {
      userVisitor: member?.id,
      userData: { ...member, celular, email },
      userDataChanged: {
        ...(isEmailNew && { email }),
        ...(isPhoneNew && { telefones: [{ numero: celular, tipo: PhoneType.MOBILE }] }),
      },
      fromContact: true,
    });
  };
  // Needs `before`, which holds because its button is drawn only while that is set. Only the names
  // in `contactFields` are put back.
  const cancel = () => {
    for (const name of contactFields) form.set(name, before![name]);
    setBefore(undefined);
  };
  return (
    <RequestStep title="Contato" step={step} {...ways}>
      <ContactForm
        form={form}
        title={title}
        locked={!before}
        foot={
          before && (
            <>
              <TolvButton title="VALIDAR" onPress={validate} />
              <TolvButton look="plain" title="CANCELAR" onPress={cancel} />
            </>
          )
        }
      >
        <RichText>{text('texto1')}</RichText>
        {!before && (
          <TolvButton look="secondary" title={button('editarContatos') || 'EDITAR CONTATOS'} onPress={edit} />
        )}
      </ContactForm>
    </RequestStep>
  );
}
