import { Failed } from '#/components/Answered';
import { CheckBox } from '#/components/form/CheckBox';
import { TextField } from '#/components/form/TextField';
import { LabelValues } from '#/components/LabelValues';
import { Loading } from '#/components/Loading';
import { Screen } from '#/components/Screen';
import { Section } from '#/components/Section';
import { TolvButton } from '#/components/TolvButton';
import { changeContacts } from '#/contexts/contacts';
import { useFamilySync } from '#/contexts/familySync';
import { useRealm } from '#/contexts/RealmContext';
import type { Person } from '#/database/schemas';
import { toast } from '#/platform/toast';
import { useContactForm } from '#/screens/HolderData/contacts';
import { tellNotSaved } from '#/screens/HolderData/tellNotSaved';
import { useLeave } from '#/screens/HolderData/useLeave';
import { applyMask, masks } from '#/utils/mask';
import { strings } from '#/utils/strings';

const { credentialsDetailsContactPage: words, credentialsDetailsPersonDataPage: titles } = strings;

const mobileMessages = {
  missing: '*Campo obrigatório',
  wrong: 'Certifique-se de inserir o telefone corretamente, incluindo o DDD',
};

/** A visitor's registration; the mobile and the consent to messages can be changed. */
export default function VisitorDataScreen() {
  const { mainUserLogged: visitor } = useRealm();
  const { error, refetch } = useFamilySync();
  if (visitor?.nome) return <Registration key={visitor.cpf} visitor={visitor} />;
  return (
    <Screen title={titles.title}>{error ? <Failed error={error} retry={refetch} /> : <Loading />}</Screen>
  );
}

function Registration({ visitor }: { visitor: Person }) {
  const form = useContactForm(visitor, mobileMessages);
  const leave = useLeave(form.changed);

  const save = async () => {
    if (!form.check()) return;
    const answer = await changeContacts(visitor, form.changes);
    if (answer.kind === 'accepted') toast(words.updateSuccess);
    else await tellNotSaved(answer, { messageDescription: words.updateError });
  };

  return (
    <Screen
      title={titles.title}
      onBack={leave}
      foot={form.changed && <TolvButton title={words.save.toUpperCase()} onPress={save} />}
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
