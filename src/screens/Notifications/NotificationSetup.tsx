import { useState } from 'react';
import { Failed } from '#/components/Answered';
import { Switch } from '#/components/form/Switch';
import { Loading } from '#/components/Loading';
import { Screen } from '#/components/Screen';
import { TolvText } from '#/components/tolvText';
import { keepChanges, useFamilySync } from '#/contexts/familySync';
import { useRealm } from '#/contexts/RealmContext';
import { toast } from '#/platform/toast';
import { exhibitionService } from '#/services/credential';
import { dateUtils } from '#/utils/dateUtils';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

const { notificationSetup: words, requestError } = strings;

const channels: Record<string, string> = { MOBILE: words.changeMobile, BALCAO: words.changeDesk };

/** The consent to push notifications. It counts once the server has it. */
export default function NotificationSetup() {
  const { mainUserLogged: user } = useRealm();
  const family = useFamilySync();
  const consents = user?.autorizacaoContato;
  const [saving, setSaving] = useState<boolean | null>(null);
  const changed = dateUtils.getDateFormattedWithHour(consents?.dataAtualizacao);

  const save = async (push: boolean) => {
    setSaving(push);
    const autorizacaoContato = { ...consents, push, canalAtualizacao: 'MOBILE' };
    const answer = await exhibitionService.updateCredentialDetails({
      query: { credencial: user?.credencial },
      body: { email: user?.credenciadoEmail, telefones: user?.telefones, autorizacaoContato },
    });
    const dataAtualizacao = new Date().toISOString();
    await keepChanges(answer, user!, { autorizacaoContato: { ...autorizacaoContato, dataAtualizacao } });
    if (answer.kind !== 'accepted') toast(requestError.unavailableService);
    setSaving(null);
  };

  const foot = changed && (
    <TolvText style={theme.text.small}>
      {words.textFooter.replace('%s', () => changed) +
        (channels[consents?.canalAtualizacao] ?? words.changeWebSite)}
    </TolvText>
  );
  return (
    <Screen title={strings.notification.title} foot={foot || undefined} busy={saving !== null}>
      {user ? (
        <>
          <Switch label={strings.notification.title} checked={saving ?? !!consents?.push} onChange={save} />
          <TolvText>{words.description}</TolvText>
        </>
      ) : family.error ? (
        <Failed error={family.error} retry={family.refetch} />
      ) : (
        <Loading />
      )}
    </Screen>
  );
}
