/*
 * Shows the stored consent to push notifications as a switch and sends a change to the server as
 * soon as it is pressed. Below stands when and through which channel the consent last changed.
 * Without a loaded user there is no switch, which is why `save` may rely on `user`.
 */
import { useState } from 'react';
import { Unanswered } from '#/components/Answered';
import { Switch } from '#/components/form/Switch';
import { Screen } from '#/components/Screen';
import { TolvText } from '#/components/tolvText';
import { changeContacts } from '#/contexts/contacts';
import { useFamilySync } from '#/contexts/familySync';
import { useRealm } from '#/contexts/RealmContext';
import { tellNotSaved } from '#/screens/HolderData/tellNotSaved';
import { dateUtils } from '#/utils/dateUtils';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

const { notificationSetup: words, notification } = strings;

const channels: Record<string, string> = { MOBILE: words.changeMobile, BALCAO: words.changeDesk };

/** Here push notifications are allowed or not. If the server does not take the change, the switch goes back. */
export default function NotificationSetup() {
  const { mainUserLogged: user } = useRealm();
  const family = useFamilySync();
  const consents = user?.autorizacaoContato;
  // The value being sent, or null when nothing is. If `push` is true and is switched off, `false
  // ?? true` shows false meanwhile; back at null, the stored consent shows again.
  const [saving, setSaving] = useState<boolean | null>(null);
  const changed = dateUtils.getDateFormattedWithHour(consents?.dataAtualizacao);

  const save = async (push: boolean) => {
    setSaving(push);
    const answer = await changeContacts(user!, { push });
    setSaving(null);
    if (answer.kind !== 'accepted') await tellNotSaved(answer, {});
  };

  // The replacement is a function, so a `$` in the text would not be read as a pattern.
  const foot = changed && (
    <TolvText style={theme.text.small}>
      {words.textFooter.replace('%s', () => changed) +
        (channels[consents?.canalAtualizacao ?? ''] ?? words.changeWebSite)}
    </TolvText>
  );
  return (
    <Screen title={notification.title} foot={foot || undefined} busy={saving !== null}>
      {user ? (
        <>
          <Switch label={notification.title} checked={saving ?? !!consents?.push} onChange={save} />
          <TolvText>{words.description}</TolvText>
        </>
      ) : (
        <Unanswered query={family} />
      )}
    </Screen>
  );
}
