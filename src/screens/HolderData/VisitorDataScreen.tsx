/*
 * Shows a visitor's name and CPF and lets the mobile number and the consent to SMS be changed. The
 * outer component waits until the logged-in person has a name; `Registration` then builds its form
 * with `useContactChanges`, which also decides when there is something to save.
 */
import { Unanswered } from '#/components/Answered';
import { CheckBox } from '#/components/form/CheckBox';
import { TextField } from '#/components/form/TextField';
import { LabelValues } from '#/components/LabelValues';
import { Screen } from '#/components/Screen';
import { Section } from '#/components/Section';
import { TolvButton } from '#/components/TolvButton';
import { useFamilySync } from '#/contexts/familySync';
import { useRealm } from '#/contexts/RealmContext';
import type { Person } from '#/database/person';
import { useContactChanges } from '#/screens/HolderData/contacts';
import { applyMask, masks } from '#/utils/mask';
import { strings } from '#/utils/strings';
import { wrongPhone } from '#/utils/wrongPhone';

const { credentialsDetailsContactPage: words, credentialsDetailsPersonDataPage: titles } = strings;

/**
 * These replace the default messages of `useContactChanges` for the mobile number; the rules
 * themselves stay the same.
 */
const mobileMessages = { missing: '*Campo obrigatório', wrong: wrongPhone };

/** A visitor's registered data. The cell phone and the consent to messages can be changed. */
export default function VisitorDataScreen() {
  const { mainUserLogged: visitor } = useRealm();
  const family = useFamilySync();
  // A name is what tells loaded data from absent data here. Without it, the state of the family
  // query is shown. The key starts a new form if another CPF takes over.
  if (visitor?.nome) return <Registration key={visitor.cpf} visitor={visitor} />;
  return (
    <Screen title={titles.title}>
      <Unanswered query={family} />
    </Screen>
  );
}

/**
 * The form still holds all contacts, though two have a field here. The untouched ones equal their
 * stored values, so they pass the check and aren't sent.
 */
function Registration({ visitor }: { visitor: Person }) {
  const form = useContactChanges(visitor, mobileMessages);
  return (
    <Screen
      title={titles.title}
      onBack={form.leave}
      foot={form.changed && <TolvButton title={words.save.toUpperCase()} onPress={form.save} />}
    >
      <Section title="Não-credenciado">
        <LabelValues
          rows={[
            ['Nome', visitor.nome],
            ['CPF', applyMask(masks.cpf, visitor.cpf ?? '')],
          ]}
        />
      </Section>
      <Section title={titles.titleContact}>
        <TextField
          {...form.field('celular')}
          label={words.hintMobile}
          mask="99 99999-9999"
          autoComplete="tel-national"
        />
        <CheckBox {...form.tick('sms')} label={words.authorizeSms} />
      </Section>
    </Screen>
  );
}
