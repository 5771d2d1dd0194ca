import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { TextField } from '#/components/form/TextField';
import { TolvTextButton } from '#/components/TolvTextButton';
import { usePress } from '#/components/usePress';
import {
  type Channel,
  type CodeRoad,
  channels,
  isContactNew,
  sendCode,
  verifyCode,
} from '#/screens/Login/codeChannels';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import type { Answer } from '#/services/call';
import { explain } from '#/store/explain';
import { getBlobGeneral, useScreenText } from '#/store/texts';

/** Until another code may be asked for. */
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
  const { word, lead, noCode, tooSoon, shown } = channels[channel];
  const [code, setCode] = useState('');
  const [error, setError] = useState('');
  const [wait, lock] = useLock();
  /** Where the server sent it, for a person whose contact this screen was not given. */
  const [sentTo, setSentTo] = useState('');
  const [notSent, setNotSent] = useState(false);

  const tellWhatHappened = async (answer: Answer) => setError((await explain(answer)).messageDescription);

  const send = async () => {
    setError('');
    setNotSent(false);
    lock();
    const answer = await sendCode(channel, road);
    if (answer.kind === 'accepted') return setSentTo(covered(answer.data?.celular));
    // Too soon for another code: the last one is still good, unless it went to a contact that was mistyped.
    const lastIsGood = answer.kind === 'refused' && answer.cod === tooSoon && !isContactNew(road);
    setNotSent(!lastIsGood || !shown(road));
    await tellWhatHappened(answer);
  };

  const opened = useRef(false);
  useEffect(() => {
    if (opened.current) return;
    opened.current = true;
    send();
  });
  // Coming back to this screen starts with an empty field.
  useFocusEffect(useCallback(() => () => setCode(''), []));

  const type = (typed: string) => {
    setCode(typed);
    if (typed) setError('');
  };
  const verify = usePress(async () => {
    if (!code) return setError((await getBlobGeneral(noCode)).messageDescription ?? '');
    const answer = await verifyCode(channel, road, code);
    if (answer.kind === 'accepted' && answer.data.cod === 'COD_SUCESSO') return onConfirmed(answer.data);
    await tellWhatHappened(answer);
  });

  const to = shown(road) || sentTo;
  const whereTo = to ? `${(heading?.lead ?? text(lead)).trim()} ${to}` : heading?.sending;
  return (
    <LoginScreen
      title={heading?.title ?? title.replaceAll('$NUMERO_CELULAR_EMAIL', text(word))}
      subtitle={notSent ? undefined : whereTo}
      continueButton={{
        title: button('continuar'),
        disabled: !code,
        loading: verify.busy,
        onPress: verify.press,
      }}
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

/** Whole seconds that are left of a lock, and what starts it anew. */
function useLock() {
  const [end, setEnd] = useState(0);
  const [now, setNow] = useState(0);
  const seconds = Math.max(0, Math.ceil((end - now) / 1000));
  const locked = seconds > 0;
  // By the clock: timers stand still while the person looks for the code in another app.
  useEffect(() => {
    if (!locked) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [locked]);
  const lock = () => {
    setNow(Date.now());
    setEnd(Date.now() + LOCK);
  };
  return [seconds, lock] as const;
}
