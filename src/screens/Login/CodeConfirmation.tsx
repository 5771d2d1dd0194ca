import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { TextField } from '#/components/form/TextField';
import { TolvTextButton } from '#/components/TolvTextButton';
import { usePress } from '#/components/usePress';
import { useSecondsUntil } from '#/contexts/sessionClock';
import {
  type Channel,
  type CodeRoad,
  channels,
  isContactNew,
  sendCode,
  verifyCode,
} from '#/screens/Login/codeChannels';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { insist, isLost } from '#/screens/Login/lost';
import { useAnotherCode } from '#/screens/Login/useAnotherCode';
import type { Answer } from '#/services/call';
import { explain } from '#/store/explain';
import { getBlobGeneral, useScreenText } from '#/store/texts';

/** Between two codes. */
const LOCK = 15_000;

type Props = {
  channel: Channel;
  road: CodeRoad;
  /** In place of the screen's own words. */
  heading?: { title: string; lead: string; sending: string };
  /** Stands below the field. */
  children?: ReactNode;
  /** The code was right; `auth_token` proves it. */
  onConfirmed: (answer: { cod: string; auth_token: string }) => void;
};

/** Sends a code by SMS or e-mail when it opens, and checks what the person types. */
export function CodeConfirmation({ channel, road, heading, children, onConfirmed }: Props) {
  const { title, text, button } = useScreenText('TELA_CONFIRMACAO_CODIGO_SMS_EMAIL');
  const kind = channels[channel];
  const { bringBack } = useAnotherCode();
  const [code, setCode] = useState('');
  const [error, setError] = useState('');
  const [lockedUntil, lockUntil] = useState(0);
  const wait = useSecondsUntil(lockedUntil);
  /** Where the server sent it, for a person whose contact this screen was not given. */
  const [sentTo, setSentTo] = useState('');
  const [notSent, setNotSent] = useState(false);

  const tellWhatHappened = async (answer: Answer) => setError((await explain(answer)).messageDescription);

  /** Gives whether a code is on its way. */
  const send = async () => {
    setError('');
    setNotSent(false);
    lockUntil(Date.now() + LOCK);
    const first = await sendCode(channel, road);
    const answer = isLost(first) ? await sendCode(channel, road) : first;
    const isTooSoon = answer.kind === 'refused' && answer.cod === kind.tooSoon;
    if (answer.kind === 'accepted') setSentTo(covered(answer.data?.celular));
    // Too soon for another code: the one went out whose answer got lost.
    if (answer.kind === 'accepted' || (isTooSoon && isLost(first))) return true;
    // The last code is still good, unless it went to a contact that was mistyped.
    setNotSent(!isTooSoon || isContactNew(road) || !kind.shown(road));
    await tellWhatHappened(answer);
    return false;
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: a code goes out when the screen opens
  useEffect(() => {
    send();
  }, []);
  // Coming back to this screen starts with an empty field.
  useFocusEffect(useCallback(() => () => setCode(''), []));

  const type = (typed: string) => {
    setCode(typed);
    if (typed) setError('');
  };
  const verify = usePress(async () => {
    if (!code) return setError((await getBlobGeneral(kind.noCode)).messageDescription ?? '');
    const answer = await insist(() => verifyCode(channel, road, code));
    if (answer.kind === 'accepted' && answer.data.cod === 'COD_SUCESSO') {
      return bringBack(answer.data.auth_token) || onConfirmed(answer.data);
    }
    // A right code is used up although its answer got lost.
    if (answer.kind === 'refused' && answer.cod === kind.notSent) {
      setCode('');
      if (await send()) setError('Este código não vale mais. Digite o novo, que acabamos de enviar.');
      return;
    }
    await tellWhatHappened(answer);
  });

  const to = kind.shown(road) || sentTo;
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
