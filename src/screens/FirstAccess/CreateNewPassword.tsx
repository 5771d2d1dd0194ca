/*
 * Takes a new password typed twice and hands it to the function from `useNewPassword`. A press
 * first clears the last refusal, then checks both fields, and sends the password only if they
 * pass. A text that comes back is shown at the confirmation field, where the field's own error
 * goes first.
 */
import { TextField } from '#/components/form/TextField';
import { useForm } from '#/components/form/useForm';
import { usePress } from '#/components/usePress';
import { useNewPassword } from '#/screens/FirstAccess/useNewPassword';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { useRefusal } from '#/screens/Login/useRefusal';
import { useScreenText } from '#/store/texts';
import { missingInPassword } from '#/utils/validations';

/** Here a password is set, for the first time or because the old one was forgotten. */
export default function CreateNewPassword() {
  const { title, text, button } = useScreenText('TELA_CADASTRAR_NOVA_SENHA');
  const enterWith = useNewPassword();
  const form = useForm(
    { password: '', confirmation: '' },
    {
      // Names everything that is missing at once, so that nobody has to try again for each rule.
      password: (typed) => {
        const missing = missingInPassword(typed);
        return missing.length ? `Falta na senha: ${missing.join(', ')}` : undefined;
      },
      confirmation: (typed, { password }) => (typed === password ? undefined : text('texto5')),
    },
  );
  const { password, confirmation } = form.values;
  // The key changes with either field. The line break keeps "ab" and "c" apart from "a" and "bc".
  const [refusal, refuse] = useRefusal(`${password}\n${confirmation}`);

  const confirm = usePress(async () => {
    refuse('');
    // No text back becomes an empty string, which the field below takes as no error.
    if (form.check()) refuse((await enterWith(password)) ?? '');
  });

  return (
    <LoginScreen
      title={title}
      subtitle={text('texto1')}
      continueButton={{ title: button('confirmar'), loading: confirm.busy, onPress: confirm.press }}
      backButton={{ title: button('voltar') }}
    >
      <TextField {...form.field('password')} label={text('texto3')} secret autoComplete="new-password" />
      <TextField
        {...form.field('confirmation')}
        label={text('texto4')}
        error={form.error('confirmation') ?? (refusal || undefined)}
        secret
        autoComplete="new-password"
        onSubmit={confirm.press}
      />
    </LoginScreen>
  );
}
