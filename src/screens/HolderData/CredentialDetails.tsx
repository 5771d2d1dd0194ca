/*
 * Shows one family member's registered data as pages, an editable one for the contacts among
 * read-only ones. The member is looked up in the credential list by the number from the route, so
 * the pages follow that list when it changes. `useContactChanges` holds what is typed and supplies
 * both the save action and the way back, while the rows of the other pages come from
 * `registeredData`. While the keyboard is open, the head with the photo gives its room to the
 * fields.
 */
import { useEffect, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { ContactFields } from '#/components/ContactFields';
import { LabelValues } from '#/components/LabelValues';
import { PersonRow } from '#/components/PersonRow';
import { Screen } from '#/components/Screen';
import { Section } from '#/components/Section';
import { TolvButton } from '#/components/TolvButton';
import { ViewPager } from '#/components/ViewPager';
import { useFamilySync } from '#/contexts/familySync';
import { useRealm } from '#/contexts/RealmContext';
import { useParams } from '#/contexts/useParams';
import type { credentialListItem } from '#/database/schemas';
import { useContactChanges } from '#/screens/HolderData/contacts';
import { registeredData } from '#/screens/HolderData/registeredData';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** Without a `credential`, the first of the family. */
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

/** A member's registered data on pages to swipe through; the contacts can be changed. */
export default function CredentialDetails() {
  const { credential } = useParams(routesName.credentialDetails);
  const { credentialList } = useRealm();
  useFamilySync();
  const asked = credential?.user.credencial;
  // With no number asked for, `!asked` holds for the first entry, so `find` stops there. If the
  // list is absent or lacks the number, the object from the route is shown instead.
  const member = credentialList?.find(({ user }) => !asked || user.credencial === asked) ?? credential;
  // The key ties the form to one credential: for another number React mounts `Pages` afresh, so
  // nothing typed for one member carries over to the next.
  return member ? <Pages key={member.user.credencial} member={member} /> : <Screen fixed>{null}</Screen>;
}

function Pages({ member }: { member: credentialListItem }) {
  const { user } = member;
  const form = useContactChanges(user);
  const typing = useTyping();
  const contacts = (
    <>
      <ContactFields form={form} words={fieldWords} />
      {form.changed && <TolvButton title={words.save.toUpperCase()} onPress={form.save} />}
    </>
  );
  // A title is also the React key of its page, so no two pages may share one.
  const pages = [
    { title: titles.title, content: <LabelValues rows={registeredData.person(user)} /> },
    { title: titles.titleContact, content: contacts },
    { title: titles.titleAffiliation, content: <LabelValues rows={registeredData.affiliation(user)} /> },
    { title: titles.employmentBond, content: <LabelValues rows={registeredData.employmentBond(user)} /> },
    { title: titles.address, content: <LabelValues rows={registeredData.address(user)} /> },
  ];

  return (
    <Screen fixed onBack={form.leave}>
      {!typing && (
        <View style={styles.head}>
          <PersonRow
            photo={member}
            size={80}
            name={user.nomeDoCredenciado ?? ''}
            detail={user.ehTitular ? kinds.holder : kinds.dependent}
          />
        </View>
      )}
      <ViewPager>
        {pages.map(({ title, content }) => (
          <ScrollView key={title} contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
            <Section title={title}>{content}</Section>
          </ScrollView>
        ))}
      </ViewPager>
    </Screen>
  );
}

/** Whether the keyboard takes half of the screen. */
function useTyping() {
  const [typing, setTyping] = useState(false);
  // The empty dependency list subscribes once per mount. The clean-up must remove both listeners,
  // or they would go on calling `setTyping` after the screen is gone.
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

const styles = StyleSheet.create({
  head: { paddingHorizontal: theme.space.m },
  page: { padding: theme.space.m },
});
