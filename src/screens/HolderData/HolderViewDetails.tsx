/*
 * Shows a member's personal data, address and contacts, and lets the contacts be edited, confirmed
 * with a code and saved. The outer component finds the member, and `Details` holds the state: the
 * form keeps the typed values, and `editable` says whether the fields are open. Confirming leads
 * through the code screen, and a step that it leaves behind locks the fields on return. Saving
 * remains a separate action after that, so the foot stays for as long as there are changes.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ContactFields } from '#/components/ContactFields';
import { Foot } from '#/components/Foot';
import { type LabelValue, LabelValues } from '#/components/LabelValues';
import { Screen } from '#/components/Screen';
import { Section } from '#/components/Section';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { changeContacts } from '#/contexts/contacts';
import { showDialog } from '#/contexts/dialogs';
import { useFamilySync } from '#/contexts/familySync';
import { useLastingState } from '#/contexts/keptWork';
import { useLatestRequest } from '#/contexts/latestRequest';
import { mayLose } from '#/contexts/mayLose';
import { useRealm } from '#/contexts/RealmContext';
import { useSteps } from '#/contexts/steps';
import { useParams } from '#/contexts/useParams';
import type { Person } from '#/database/person';
import type { credentialListItem } from '#/database/schemas';
import { useContactChanges } from '#/screens/HolderData/contacts';
import { MemberHead } from '#/screens/HolderData/MemberHead';
import { offerRequest } from '#/screens/HolderData/offerRequest';
import { street } from '#/screens/HolderData/registeredData';
import { tellNotSaved } from '#/screens/HolderData/tellNotSaved';
import { dateUtils } from '#/utils/dateUtils';
import { applyMask, masks } from '#/utils/mask';
import { PhoneType } from '#/utils/phoneType';
import { routesName } from '#/utils/routesName';
import { StringUtils } from '#/utils/StringUtils';
import { strings } from '#/utils/strings';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      holderViewDetail: { dependent: Person };
    }
  }
}

const words = strings.holderView;
const { contactsText, ...contactWords } = words.textTelephoneAndEmailContacts;
const fieldWords = {
  celular: contactWords.cellPhone,
  residencial: contactWords.residentialPhone,
  comercial: contactWords.commercialPhone,
  email: contactWords.email,
  sms: contactWords.authorizedMessage,
  push: contactWords.authorizedNotification.trim(),
  porEmail: contactWords.authorizedEmail,
};

/** The registered data of one of them. The contacts can be changed. */
export default function HolderViewDetails() {
  const { dependent } = useParams(routesName.holderViewDetail);
  const { credentialList } = useRealm();
  useFamilySync();
  // The entry of the list is preferred, since it changes with the list. Until the member is found
  // there, the `Person` from the route is wrapped in the same shape, so `Details` needs no case
  // for a missing member.
  const member = credentialList?.find(({ user }) => user.credencial === dependent.credencial) ?? {
    user: dependent,
  };
  return <Details key={member.user.credencial} member={member} />;
}

function Details({ member }: { member: credentialListItem }) {
  const { user } = member;
  const navigation = useNavigation();
  const { mainUserLogged: viewer } = useRealm();
  const { order } = useLatestRequest();
  const validated = useSteps(({ validationContact }) => validationContact);
  // A code is read in another app, and the phone may end this one meanwhile.
  const held = useLastingState(routesName.holderViewDetail, `${user.credencial}`, {});
  // The held state is filed under the credential number, so one member's unfinished contacts don't
  // turn up in the form of another. `undefined` keeps the default messages for the mobile number.
  const form = useContactChanges(user, undefined, held);
  const { celular, email } = form.contacts;
  // Changes restored from the held state open the fields at once. This is an initial value, so
  // later changes of `form.changed` don't open or close them.
  const [editable, setEditable] = useState(form.changed);
  const [saving, setSaving] = useState(false);

  // Confirmed contacts must stay as they were when the code was sent, so the fields close. This
  // runs when `validated` changes and also on mount, where it overrides an `editable` that
  // restored changes had set to true.
  useEffect(() => {
    if (validated) setEditable(false);
  }, [validated]);

  // The fields open if `offerRequest` resolves to something falsy; otherwise they stay closed.
  const edit = async () => {
    if (!(await offerRequest(order))) setEditable(true);
  };

  // The question comes before the reset, because `reset` discards the typed values. If the person
  // decides to keep them, both the values and the open fields remain.
  const cancel = async () => {
    if (!(await mayLose(form.changed))) return;
    form.reset();
    setEditable(false);
  };

  // The foot can also be shown with closed fields, so a failed check opens them; otherwise the
  // person would see an error that can't be corrected.
  const save = async () => {
    if (!form.check()) return setEditable(true);
    setSaving(true);
    // `form.changes` holds just the contacts that differ from the stored ones. `saving` disables
    // the fields and marks the screen as busy until the answer is there.
    const answer = await changeContacts(user, form.changes);
    setSaving(false);
    // After a failure the typed values and `editable` stay as they are, so the same save can be
    // tried again.
    if (answer.kind !== 'accepted') {
      return tellNotSaved(answer, {
        title: 'Atenção',
        messageDescription:
          'Ocorreu um erro ao tentar salvar os dados,verifique os dados inseridos e tente novamente mais tarde.',
      });
    }
    setEditable(false);
    // Waiting for the dialog keeps the screen in place until the message has been closed; going
    // back comes after it.
    await showDialog({
      title: 'Atenção',
      messageDescription: 'Dados atualizados com sucesso!',
    });
    navigation.goBack();
  };

  // The code covers the mobile number and the e-mail. Both come from `form.contacts`, so they have
  // the stored form and not the typed one. Other changes, such as a home phone, aren't handed
  // over; they stay in the form and need `save`.
  const validate = () => {
    if (!form.check()) return;
    navigation.navigate(routesName.smsCodeConfirmation, {
      userVisitor: viewer?.id,
      userData: { ...viewer, celular, email },
      userDataChanged: { email, telefones: [{ numero: celular, tipo: PhoneType.MOBILE }] },
      fromContact: true,
    });
  };

  // `user` is the member shown and `viewer` the person logged in. A holder who looks at a
  // dependent therefore gets no button to validate, nor does a dependent who looks at their own
  // data.
  const isOwnHolder = !!user.ehTitular && user.credencial === viewer?.credencial;
  const canValidate = editable && isOwnHolder && !!celular && !!email;
  return (
    <Screen title={words.titleHeader} onBack={form.leave} busy={saving}>
      <MemberHead member={member} />
      <Section title={strings.credentialsDetailsPersonDataPage.title}>
        <LabelValues rows={personRows(user)} />
      </Section>
      <Section title={words.dependentContacts}>
        <LabelValues rows={addressRows(user)} />
      </Section>
      <Section title={words.TelephoneAndEmailContacts}>
        <TolvText>{contactsText.trim()}</TolvText>
        {!editable && <TolvButton look="secondary" title={words.editContacs} onPress={edit} />}
        <ContactFields form={form} words={fieldWords} disabled={!editable || saving} />
      </Section>
      {/* Contacts that were confirmed with a code can't be typed over any more, but still have to be saved. */}
      {(editable || form.changed) && (
        <Foot>
          {canValidate && <TolvButton look="secondary" title="Validar Contato" onPress={validate} />}
          <TolvButton title={viewer?.ehTitular ? words.saveBtn : words.constinue} onPress={save} />
          <TolvButton look="plain" title={words.cancelBtn} onPress={cancel} />
        </Foot>
      )}
    </Screen>
  );
}

/**
 * The keys must match the server's spelling exactly. A missing or different value gives 'Outros':
 * without `sexo` the lookup uses '', finds nothing and falls through.
 */
const genders: Record<string, string> = { MASCULINO: 'Masculino', FEMININO: 'Feminino' };

/**
 * The CPF row is left out when there is no CPF, while the other rows stay even if their value is
 * undefined. Of several documents or parents of the same kind, the first one counts.
 */
const personRows = (user: Person): LabelValue[] => {
  const document = user.documentos?.find(({ tipo }) => tipo === 'RG');
  const parent = (kind: string) => user.filiacao?.find(({ tipo }) => tipo === kind)?.nome;
  return [
    [words.category, user.categoria],
    ['Sexo', genders[user.sexo ?? ''] ?? 'Outros'],
    [words.birthDate, dateUtils.getDateFormattedISO(user.dataDeNascimento)],
    ...(user.cpf ? [[words.depndentCpf, applyMask(masks.cpf, user.cpf)] satisfies LabelValue] : []),
    [words.depndentRGRNE, document?.numero],
    [words.emitter, document?.emissor],
    [words.maritalStatus, StringUtils.capitalize(user.estadoCivil)],
    [words.education, StringUtils.capitalize(user.escolaridade)],
    [words.motherNameDependent, parent('MAE')],
    [words.fatherNameDependent, parent('PAI')],
  ];
};

/**
 * Of several addresses the first is shown. Without one, the labels remain. `uf` goes before
 * `estado`, but `??` skips just null and undefined, so an empty `uf` would still win over a filled
 * `estado`.
 */
const addressRows = ({ enderecos }: Person): LabelValue[] => {
  const labels = strings.credentialsDetailsAddressPage;
  const first = enderecos?.[0];
  return [
    [labels.cep, applyMask(masks.cep, first?.cep ?? '')],
    [labels.address, street(first)],
    [labels.number, first?.numero],
    [labels.complement, first?.complemento],
    [labels.neighborhood, first?.bairro],
    [labels.city, first?.cidade],
    [labels.state, first?.uf ?? first?.estado],
  ];
};
