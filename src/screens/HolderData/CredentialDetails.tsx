import { useEffect, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { LabelValues } from '#/components/LabelValues';
import { MemberPhoto } from '#/components/MemberPhoto';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { ViewPager } from '#/components/ViewPager';
import { useRealm } from '#/contexts/RealmContext';
import { useParams } from '#/contexts/useParams';
import type { credentialListItem, Person } from '#/database/schemas';
import { toast } from '#/platform/toast';
import { ContactFields } from '#/screens/HolderData/ContactFields';
import { type ContactForm, saveContacts, useContactForm } from '#/screens/HolderData/contacts';
import { registeredData } from '#/screens/HolderData/registeredData';
import { useLeave } from '#/screens/HolderData/useLeave';
import { credentialType } from '#/utils/credentialType';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** Without a member, the main one. */
      credentialDetails: { credential?: credentialListItem } | undefined;
    }
  }
}

const {
  credentialDetails: kinds,
  credentialsDetailsPersonDataPage: titles,
  credentialsDetailsContactPage: words,
} = strings;
const fieldWords = {
  celular: words.hintMobile,
  residencial: words.hintPhoneHome,
  comercial: words.hintCompanyPhone,
  email: words.hintEmail,
  sms: words.authorizeSms,
  push: words.authorizeNotification,
  porEmail: words.authorizeEmail,
};

/** A member's registered data, a page for each kind. */
export default function CredentialDetails() {
  const { credential } = useParams(routesName.credentialDetails);
  const { credentialList } = useRealm();
  const asked = credential?.user.credencial;
  const member = credentialList?.find(({ user }) => !asked || user.credencial === asked) ?? credential;
  return member ? <Pages key={member.user.credencial} member={member} /> : <Screen fixed>{null}</Screen>;
}

function Pages({ member }: { member: credentialListItem }) {
  const { user } = member;
  const form = useContactForm(user);
  const leave = useLeave(form.changed);
  const [page, setPage] = useState(0);
  const typing = useTyping();
  const pages = [
    { title: titles.title, content: <LabelValues rows={registeredData.person(user)} /> },
    { title: titles.titleContact, content: <ContactPage user={user} form={form} /> },
    { title: titles.titleAffiliation, content: <LabelValues rows={registeredData.affiliation(user)} /> },
    { title: titles.employmentBond, content: <LabelValues rows={registeredData.employmentBond(user)} /> },
    { title: titles.address, content: <LabelValues rows={registeredData.address(user)} /> },
  ];

  return (
    <Screen fixed onBack={leave}>
      <View style={styles.head}>
        {!typing && <MemberPhoto member={member} size={145} />}
        <TolvText heading style={[theme.text.heading, styles.center]}>
          {user.nomeDoCredenciado}
        </TolvText>
        <TolvText>{user.ehTitular ? kinds.holder : kinds.dependent}</TolvText>
      </View>
      <View style={[styles.tab, { borderColor: credentialType.getColorCredential(user) }]}>
        <TolvText heading style={theme.text.heading}>
          {pages[page]!.title}
        </TolvText>
      </View>
      <ViewPager onPageSelected={setPage}>
        {pages.map(({ title, content }) => (
          <ScrollView key={title} contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
            {content}
          </ScrollView>
        ))}
      </ViewPager>
    </Screen>
  );
}

/** Whether the keyboard takes half of the screen. */
function useTyping() {
  const [typing, setTyping] = useState(false);
  useEffect(() => {
    const opened = Keyboard.addListener('keyboardDidShow', () => setTyping(true));
    const closed = Keyboard.addListener('keyboardDidHide', () => setTyping(false));
    return () => {
      opened.remove();
      closed.remove();
    };
  }, []);
  return typing;
}

function ContactPage({ user, form }: { user: Person; form: ContactForm }) {
  const save = async () => {
    if (!form.check()) return;
    const answer = await saveContacts(user, form.values);
    toast(answer.kind === 'accepted' ? words.updateSuccess : words.updateError);
  };
  return (
    <>
      <ContactFields form={form} words={fieldWords} />
      <TolvButton title={words.save.toUpperCase()} onPress={save} />
    </>
  );
}

const styles = StyleSheet.create({
  center: { textAlign: 'center' },
  head: { alignItems: 'center', padding: theme.space.m },
  tab: {
    width: '85%',
    minHeight: 50,
    justifyContent: 'center',
    paddingHorizontal: theme.space.m,
    borderWidth: 2.5,
    borderLeftWidth: 0,
    borderTopRightRadius: 25,
    borderBottomRightRadius: 25,
  },
  page: { gap: theme.space.m, padding: theme.space.m },
});
