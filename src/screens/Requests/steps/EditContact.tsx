import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { showDialog } from '#/components/dialogs';
import { RichText } from '#/components/RichText';
import { TolvButton } from '#/components/TolvButton';
import { contactsOf } from '#/contexts/contacts';
import { useRealm } from '#/contexts/RealmContext';
import { useSteps } from '#/contexts/steps';
import { useFilling } from '#/screens/Requests/filling';
import { messageOf, useFlow, useFlowText } from '#/screens/Requests/flows';
import { ContactForm } from '#/screens/Requests/steps/ContactForm';
import { RequestStep } from '#/screens/Requests/steps/RequestStep';
import { useContactForm } from '#/screens/Requests/steps/useContactForm';
import { useProvedContacts } from '#/screens/Requests/steps/useProvedContacts';
import { useStepSave } from '#/screens/Requests/steps/useStepSave';
import { PhoneType } from '#/utils/phoneType';
import { routesName } from '#/utils/routesName';
import { StringUtils } from '#/utils/StringUtils';

const step = 'CONTATO';

const warn = (messageDescription: string) =>
  showDialog({ title: 'Atenção', messageDescription, actionButtonText: 'Ok, entendi' });

/** The holder's address and contacts. A new cell phone or e-mail is proved by codes. */
export default function EditContact() {
  const flow = useFlow();
  const { order } = useFilling();
  const navigation = useNavigation();
  const { mainUserLogged: member } = useRealm();
  const { title, text, button } = useFlowText('CONTATOS');
  const { form, toPerson } = useContactForm(order.pedido.titular, { isAdult: true });
  const proved = useProvedContacts(order.id);
  const validated = useSteps(({ validationContact }) => validationContact);
  /** While the contacts are being changed: what stood there before. */
  const [before, setBefore] = useState<{ celular: string; email: string }>();
  useEffect(() => {
    if (validated) setBefore(undefined);
  }, [validated]);

  const celular = StringUtils.getNumbers(form.values.celular);
  const email = form.values.email.trim();
  const recorded = contactsOf(member ?? {});
  const isUnproved =
    (celular && celular !== recorded.celular && !proved.isPhone(celular)) ||
    (email && email !== recorded.email && !proved.isEmail(email));

  const { busy, ...ways } = useStepSave({
    step,
    check: async () => {
      if (!form.valid) {
        const { titulo, messageDescription = '' } = await messageOf(flow, 'CONTATO_CAMPOS_OBRIGATORIOS');
        await showDialog({ title: titulo ?? '', messageDescription, actionButtonText: 'Ok, entendi' });
        return form.check();
      }
      if (!isUnproved) return true;
      await warn('Por favor, valide os novos dados de contato alterados.');
      return false;
    },
    fill: ({ pedido, ...filled }) => ({
      ...filled,
      pedido: { ...pedido, titular: { ...pedido.titular, ...toPerson() } },
    }),
  });

  const validate = () => {
    if (!form.check()) return;
    if (!celular || !email) return warn('Informe o celular e o e-mail: enviamos um código para cada um.');
    navigation.navigate(routesName.smsCodeConfirmation, {
      userVisitor: member?.id,
      userData: { ...member, celular, email },
      userDataChanged: { email, telefones: [{ numero: celular, tipo: PhoneType.MOBILE }] },
      fromContact: true,
    });
  };
  const cancel = () => {
    form.set('celular', before?.celular ?? '');
    form.set('email', before?.email ?? '');
    setBefore(undefined);
  };
  return (
    <RequestStep title="Contato" step={step} busy={busy} {...ways}>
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
          <TolvButton
            look="secondary"
            title={button('editarContatos') || 'EDITAR CONTATOS'}
            onPress={() => setBefore(form.values)}
          />
        )}
      </ContactForm>
    </RequestStep>
  );
}
