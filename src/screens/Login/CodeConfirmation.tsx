import { useFocusEffect, useRoute } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { TextField } from '#/components/form/TextField';
import { TolvTextButton } from '#/components/TolvTextButton';
import { usePress } from '#/components/usePress';
import { useLastingState } from '#/contexts/keptWork';
import { useSecondsUntil } from '#/contexts/sessionClock';
import {
  type Channel,
  type CodeParams,
  channels,
  isContactNew,
  sendCode,
  verifyCode,
} from '#/screens/Login/codeChannels';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { isLost, retryOnce } from '#/screens/Login/retryOnce';
import { useAnotherCode } from '#/screens/Login/useAnotherCode';
import { type Answer, codeOf } from '#/services/call';
import { explain } from '#/store/explain';
import { getBlobGeneral, useScreenText } from '#/store/texts';
import type { TopRoute } from '#/utils/routesName';

/** So long one has to wait before asking for another code. */
const LOCK = 15_000;

type Props = {
  channel: Channel;
  params: CodeParams;
  /** Replaces the texts of the organisation's file. */
  heading?: { title: string; lead: string; sending: string };
  children?: ReactNode;
  /** Called when the code was right; `auth_token` proves it to the server. */
  onConfirmed: (answer: { cod: string; auth_token: string }) => void;
};

/** Sends a code by SMS or e-mail when it opens, and checks what the person types. */
export function CodeConfirmation({ channel, params, heading, children, onConfirmed }: Props) {
  const { title, text, button } = useScreenText('TELA_CONFIRMACAO_CODIGO_SMS_EMAIL');
  const kind = channels[channel];
  const { bringBack } = useAnotherCode();
  const { name, key } = useRoute();
  const own = name as TopRoute;
  const [code, setCode] = useState('');
  const [error, setError] = useLastingState(own, `${key}/error`, '');
  const [lockedUntil, lockUntil] = useState(0);
  const wait = useSecondsUntil(lockedUntil);
  /** Where the server has sent the code, if this screen was not given the contact. */
  const [sentTo, setSentTo] = useLastingState(own, `${key}/sentTo`, '');
  /** Undefined until this screen has asked for a code. Its message may be there before the server's answer. */
  const [notSent, setNotSent] = useLastingState<boolean | undefined>(own, `${key}/notSent`, undefined);

  const tellWhatHappened = async (answer: Answer) => setError((await explain(answer)).messageDescription);

  /** Sends a code, and gives whether that worked. */
  const send = async () => {
    setError('');
    setNotSent(false);
    lockUntil(Date.now() + LOCK);
    const first = await sendCode(channel, params);
    const answer = isLost(first) ? await sendCode(channel, params) : first;
    const cod = codeOf(answer);
    const isTooSoon = cod === kind.tooSoon;
    // Some refusals come with a status of success.
    const isSent = answer.kind === 'accepted' && (!cod || cod === 'COD_SUCESSO');
    if (isSent) setSentTo(covered(answer.data?.celular));
    // "Too soon for another code" after a lost answer: the first code did go out.
    if (isSent || (isTooSoon && isLost(first))) return true;
    // If it is too soon, the last code still counts, but not if it may have gone to another contact.
    setNotSent(!isTooSoon || isContactNew(params) || !kind.shown(params));
    await tellWhatHappened(answer);
    return false;
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: a code goes out when the screen opens
  useEffect(() => {
    // The phone may have ended the app while the message was read: the code in it still counts.
    if (notSent === undefined) send();
  }, []);
  // Coming back to this screen starts with an empty field.
  useFocusEffect(useCallback(() => () => setCode(''), []));

  const type = (typed: string) => {
    setCode(typed);
    if (typed) setError('');
  };
  const verify = usePress(async () => {
    if (!code) return setError((await getBlobGeneral(kind.noCode)).messageDescription ?? '');
    const answer = await retryOnce(() => verifyCode(channel, params, code));
    if (answer.kind === 'accepted' && answer.data.cod === 'COD_SUCESSO') {
      return bringBack(answer.data.auth_token) || onConfirmed(answer.data);
    }
    // The code was right, but the answer got lost: it is used up, and a new one is needed.
    if (answer.kind === 'refused' && answer.cod === kind.notSent) {
      setCode('');
      if (await send()) setError('Este código não vale mais. Digite o novo, que acabamos de enviar.');
      return;
    }
    await tellWhatHappened(answer);
  });

  const to = kind.shown(params) || sentTo;
  const whereTo = to ? `${(heading?.lead ?? text(kind.lead)).trim()} ${to}` : heading?.sending;
  return (
    <LoginScreen
      title={heading?.title ?? title.replaceAll('$NUMERO_CELULAR_EMAIL', text(kind.word))}
      subtitle={notSent ? undefined : whereTo}
      continueButton={{ title: button('continuar'), loading: verify.busy, onPress: verify.press }}
      backButton={{ title: button('voltar') }}
    >
      <TextField
        label="Código"
        value={code}
        onChangeText={type}
        error={error}
        mask="999999"
        autoComplete="one-time-code"
        autoFocus
        onSubmit={verify.press}
      />
      <TolvTextButton
        text={button('reenviarCodigo') + (wait ? ` (${wait} s)` : '')}
        disabled={wait > 0}
        onPress={() => {
          setCode('');
          return send();
        }}
      />
      {children}
    </LoginScreen>
  );
}

/** The area code and the last three digits of a mobile number. */
const covered = (phone = '') => phone && `(${phone.slice(0, 2)}) *****${phone.slice(-3)}`;
