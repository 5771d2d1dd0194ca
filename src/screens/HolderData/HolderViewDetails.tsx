import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { showDialog } from '#/components/dialogs';
import { type LabelValue, LabelValues } from '#/components/LabelValues';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { tell } from '#/components/tell';
import { TolvText } from '#/components/tolvText';
import { useOpenOrder } from '#/contexts/openOrder';
import { useRealm } from '#/contexts/RealmContext';
import { useSteps } from '#/contexts/steps';
import { useParams } from '#/contexts/useParams';
import type { credentialListItem, Person } from '#/database/schemas';
import { ContactFields } from '#/screens/HolderData/ContactFields';
import { contactsBody, saveContacts, useContactForm } from '#/screens/HolderData/contacts';
import { MemberHead } from '#/screens/HolderData/MemberHead';
import { offerOpenOrder } from '#/screens/HolderData/offerOpenOrder';
import { splitName, street } from '#/screens/HolderData/registeredData';
import { useLeave } from '#/screens/HolderData/useLeave';
import { dateUtils } from '#/utils/dateUtils';
import { applyMask, masks } from '#/utils/mask';
import { routesName } from '#/utils/routesName';
import { StringUtils } from '#/utils/StringUtils';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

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

/** One member of the family group: what is registered, and the contacts, which can be changed. */
export default function HolderViewDetails() {
  const { dependent } = useParams(routesName.holderView.holderViewDetail);
  const { credentialList } = useRealm();
  const member = credentialList?.find(({ user }) => user.credencial === dependent?.credencial) ?? {
    user: dependent,
  };
  return member.user ? <Details key={member.user.credencial} member={member} /> : null;
}

function Details({ member }: { member: credentialListItem }) {
  const { user } = member;
  const navigation = useNavigation();
  const { mainUserLogged: viewer } = useRealm();
  const { order } = useOpenOrder();
  const validated = useSteps(({ validationContact }) => validationContact);
  const form = useContactForm(user, { withoutEmail: 'E-mail é obrigatório' });
  const [editable, setEditable] = useState(false);
  const [saving, setSaving] = useState(false);
  const leave = useLeave(form.changed);

  useEffect(() => {
    if (validated) setEditable(false);
  }, [validated]);

  const edit = async () => {
    if (editable) return setEditable(false);
    if (!(await offerOpenOrder(order, navigation))) setEditable(true);
  };

  const save = async () => {
    if (!form.check()) return setEditable(true);
    const endereco = user.enderecos?.length ? user.enderecos.slice(0, 1) : undefined;
    setSaving(true);
    const answer = await saveContacts(user, form.values, { endereco });
    setSaving(false);
    if (answer.kind !== 'accepted') {
      const fallback = {
        title: 'Atenção',
        messageDescription:
          'Ocorreu um erro ao tentar salvar os dados,verifique os dados inseridos e tente novamente mais tarde.',
      };
      return tell(answer, { fallback });
    }
    setEditable(false);
    await showDialog({
      title: 'Atenção',
      messageDescription: 'Dados atualizados com sucesso!',
      actionButtonText: 'Ok, entendi',
    });
    navigation.goBack();
  };

  const validate = () => {
    if (!form.check()) return;
    const { email, telefones } = contactsBody(form.values);
    const celular = telefones.find(({ tipo }) => tipo === 'CELULAR')!;
    navigation.navigate(routesName.smsCodeConfirmation, {
      userVisitor: viewer?.id,
      userData: { ...viewer, celular: celular.numero, email },
      userDataChanged: { email, telefones: [celular] },
      fromContact: true,
    });
  };

  const isOwnHolder = !!user.ehTitular && user.credencial === viewer?.credencial;
  return (
    <Screen title={user.nomeDoCredenciado} onBack={leave} busy={saving}>
      <MemberHead member={member} />
      <View>
        <TolvText>{`${words.category}: ${user.categoria ?? ''}`}</TolvText>
        <TolvText>{`${words.numberCredencial}: ${user.credencial}`}</TolvText>
        <TolvText>{`${words.nationalValidity}: ${dateUtils.getDateFormattedISO(user.dataDeValidade)}`}</TolvText>
      </View>
      <Section title={user.descricaoDaCredencial || strings.credentialsDetailsPersonDataPage.title} />
      <LabelValues rows={personRows(user)} />
      <Section title={words.dependentContacts} />
      <LabelValues rows={addressRows(user)} />
      <Section title={words.TelephoneAndEmailContacts} />
      <TolvText>{contactsText.trim()}</TolvText>
      <TolvButton look={editable ? 'plain' : 'secondary'} title={words.editContacs} onPress={edit} />
      <ContactFields form={form} words={fieldWords} disabled={!editable || saving} />
      {editable && isOwnHolder && <TolvButton look="secondary" title="Validar Contato" onPress={validate} />}
      <TolvButton title={viewer?.ehTitular ? words.saveBtn : words.constinue} onPress={save} />
      <TolvButton look="plain" title={words.cancelBtn} onPress={() => navigation.goBack()} />
    </Screen>
  );
}

const Section = ({ title }: { title: string }) => (
  <TolvText heading style={[theme.text.heading, styles.section]}>
    {title}
  </TolvText>
);

const genders: Record<string, string> = { MASCULINO: 'Masculino', FEMININO: 'Feminino' };

const personRows = (user: Person): LabelValue[] => {
  const [nome, sobrenome] = splitName(user.nomeDoCredenciado);
  const document = user.documentos?.find(({ tipo }: { tipo: string }) => tipo === 'RG');
  const parent = (kind: string) => user.filiacao?.find(({ tipo }: { tipo: string }) => tipo === kind)?.nome;
  return [
    [words.namePersonalData, nome],
    [words.lastPersonalData, sobrenome],
    ['Sexo', genders[user.sexo] ?? 'Outros'],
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

const styles = StyleSheet.create({
  section: { marginTop: theme.space.m },
});
