import { useFocusEffect } from '@react-navigation/native';
import { CheckBox } from '#/components/form/CheckBox';
import { TextField } from '#/components/form/TextField';
import { useForm } from '#/components/form/useForm';
import { LabelValues } from '#/components/LabelValues';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { keepChanges } from '#/contexts/familySync';
import { useRealm } from '#/contexts/RealmContext';
import { checkVisitor } from '#/contexts/visitorManager';
import type { Person } from '#/database/schemas';
import { toast } from '#/platform/toast';
import { isPhone } from '#/screens/HolderData/contacts';
import { useLeave } from '#/screens/HolderData/useLeave';
import { VisitorService } from '#/services/visitor';
import { applyMask, masks } from '#/utils/mask';
import { StringUtils } from '#/utils/StringUtils';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

const { getNumbers } = StringUtils;
const { credentialsDetailsContactPage: words, credentialsDetailsPersonDataPage: titles } = strings;

/** The registration may have become a credential meanwhile. */
const askAgain = () => {
  checkVisitor();
};

/** A visitor's registration; the mobile and the consent to messages can be changed. */
export default function VisitorDataScreen() {
  const { mainUserLogged: visitor } = useRealm();
  useFocusEffect(askAgain);
  return visitor ? (
    <Registration key={visitor.cpf} visitor={visitor} />
  ) : (
    <Screen title={titles.title}>{null}</Screen>
  );
}

function Registration({ visitor }: { visitor: Person }) {
  const stored = { celular: (visitor.celular ?? '') as string, sms: !!visitor.autorizacaoContato?.sms };
  const form = useForm(stored, {
    celular: (typed) =>
      !typed.trim()
        ? '*Campo obrigatório'
        : isPhone(typed)
          ? undefined
          : 'Certifique-se de inserir o telefone corretamente, incluindo o DDD',
  });
  const { celular, sms } = form.values;
  const changed = sms !== stored.sms || getNumbers(celular) !== getNumbers(stored.celular);
  // This screen stays where it is when it is left.
  const leave = useLeave(changed, form.reset);

  const save = async () => {
    if (!form.check()) return;
    const body = {
      nome: visitor.nome,
      celular: applyMask('9999999-9999', celular),
      autorizacaoContato: { sms, push: !!visitor.autorizacaoContato?.push },
    };
    const answer = await VisitorService.updateVisitor({ body });
    await keepChanges(answer, visitor, body);
    toast(answer.kind === 'accepted' ? words.updateSuccess : words.updateError);
  };

  return (
    <Screen title={titles.title} onBack={leave}>
      <TolvText heading style={theme.text.heading}>
        Não-credenciado
      </TolvText>
      <LabelValues
        rows={[
          ['Nome', visitor.nome],
          ['CPF', applyMask(masks.cpf, visitor.cpf ?? '')],
        ]}
      />
      <TolvText heading style={theme.text.heading}>
        {titles.titleContact}
      </TolvText>
      <TextField
        {...form.field('celular')}
        label={words.hintMobile}
        mask="99 99999-9999"
        autoComplete="tel-national"
      />
      <CheckBox label={words.authorizeSms} checked={sms} onChange={(on) => form.set('sms', on)} />
      <TolvButton title={words.save.toUpperCase()} onPress={save} />
    </Screen>
  );
}
