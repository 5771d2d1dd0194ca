/*
 * Lets the person replace the password: the form checks the fields, `changeOnce` sends the change
 * and can look whether it took effect, and the outcome ends in a toast, a message by the field or
 * a call to `tell`. If the outcome stays unknown, the new password is kept in a ref for as long as
 * the screen is mounted. The next attempt falls back on it when the typed current password is
 * refused.
 */
import { useRef, useState } from 'react';
import { Foot } from '#/components/Foot';
import { TextField } from '#/components/form/TextField';
import { useForm } from '#/components/form/useForm';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { usePress } from '#/components/usePress';
import { against, changeOnce } from '#/contexts/changeOnce';
import { tell } from '#/contexts/tell';
import { toast } from '#/platform/toast';
import { authenticationService } from '#/services/authentication';
import { type Answer, isUnanswered } from '#/services/call';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';
import { missingInPassword } from '#/utils/validations';

const { changePassword: words } = strings;

/**
 * A 400 counts whatever its code; with another status only the code decides.
 */
const isWrongPassword = (answer: Answer) =>
  answer.kind === 'refused' && (answer.status === 400 || answer.cod === 'COD_SENHA_INCORRETA');

export default function ChangePassword() {
  const [refusal, setRefusal] = useState('');
  /** A new password whose answer got lost: it may be valid already. */
  const unanswered = useRef('');
  const form = useForm(
    { current: '', next: '', confirmation: '' },
    {
      current: (typed) => (typed ? undefined : words.requiredField),
      next: (typed) => {
        if (!typed) return words.requiredField;
        const missing = missingInPassword(typed);
        return missing.length ? `Falta na senha: ${missing.join(', ')}` : undefined;
      },
      confirmation: (typed, { next }) => {
        if (!typed) return words.requiredField;
        return typed === next ? undefined : words.differentPasswords;
      },
    },
  );

  const confirm = usePress(async () => {
    // Otherwise the server's last refusal would still stand by the current password during a new
    // attempt.
    setRefusal('');
    if (!form.check()) return;
    const { current, next } = form.values;
    const change = (senha: string) =>
      authenticationService.changePassword({ body: { senha, novaSenha: next } });
    const outcome = await changeOnce({
      kind: 'password',
      wish: next,
      send: async () => {
        const answer = await change(current);
        // Say A was changed to B and the answer got lost. If A is then typed again with C as the
        // new password, A is refused and the change is sent once more, from B to C.
        return unanswered.current && isWrongPassword(answer) ? change(unanswered.current) : answer;
      },
      // If the new password can be "changed" to itself, it is the valid one.
      look: async () => {
        // Sent with `next` as both the old and the new password. A refusal becomes `data: false`,
        // which is a clear answer, while a missing answer is passed on as it is.
        const answer: Answer = await change(next);
        return isUnanswered(answer)
          ? answer
          : { kind: 'accepted', status: 200, data: answer.kind === 'accepted' };
      },
    });
    const refusal = against(outcome);
    if (!refusal) {
      toast(words.requestSuccess);
      return showOnly(routesName.drawerNavigation);
    }
    // Has to come before `tell`, so that a wrong password is told at its own field instead.
    if (isWrongPassword(refusal)) return setRefusal(words.incorrectPassword);
    if (outcome.step === 'unknown') unanswered.current = next;
    tell(refusal, { whenUnknown: { messageDescription: words.unconfirmed } });
  });

  return (
    <Screen title={words.title}>
      <TextField
        {...form.field('current')}
        label={words.currentPassword}
        error={form.error('current') ?? refusal}
        secret
        autoComplete="current-password"
      />
      <TextField {...form.field('next')} label={words.newPassword} secret autoComplete="new-password" />
      <TextField
        {...form.field('confirmation')}
        label={words.confirmPassword}
        secret
        autoComplete="new-password"
        onSubmit={confirm.press}
      />
      <Foot>
        <TolvButton title={words.button} loading={confirm.busy} onPress={confirm.press} />
      </Foot>
    </Screen>
  );
}
