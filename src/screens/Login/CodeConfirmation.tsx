import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { TextField } from '#/components/form/TextField';
import { TolvTextButton } from '#/components/TolvTextButton';
import { usePress } from '#/components/usePress';
import { type Channel, type CodeRoad, channels, sendCode, verifyCode } from '#/screens/Login/codeChannels';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import type { Answer } from '#/services/call';
import { explain } from '#/store/explain';
import { getBlobGeneral, useScreenText } from '#/store/texts';
import { maskPhone } from '#/utils/maskContact';

/** Seconds until another code may be asked for. */
const LOCK = 15;

type Props = {
  channel: Channel;
  road: CodeRoad;
  /** In place of the screen's own words. */
  heading?: { title: string; lead: string };
  /** Stands below the field. */
  children?: ReactNode;
  /** The code was right; `auth_token` proves it. */
  onConfirmed: (answer: { cod: string; auth_token: string }) => void;
};

/** Sends a code by SMS or e-mail when it opens, and checks what the person types. */
export function CodeConfirmation({ channel, road, heading, children, onConfirmed }: Props) {
  const { title, text, button } = useScreenText('TELA_CONFIRMACAO_CODIGO_SMS_EMAIL');
  const { word, lead, noCode, shown } = channels[channel];
  const [code, setCode] = useState('');
  const [error, setError] = useState('');
  const [wait, setWait] = useState(0);
  /** Where the server sent it, for a person whose contact this screen was not given. */
  const [sentTo, setSentTo] = useState('');

  const tellWhatHappened = async (answer: Answer) => setError((await explain(answer)).messageDescription);

  const send = async () => {
    setError('');
    setWait(LOCK);
    const answer = await sendCode(channel, road);
    if (answer.kind !== 'accepted') return tellWhatHappened(answer);
    setSentTo(maskPhone(answer.data.celular));
  };

  const sent = useRef(false);
  useEffect(() => {
    if (sent.current) return;
    sent.current = true;
    send();
  });
  useEffect(() => {
    if (!wait) return;
    const timer = setTimeout(() => setWait(wait - 1), 1000);
    return () => clearTimeout(timer);
  }, [wait]);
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
  return (
    <LoginScreen
      title={heading?.title ?? title.replaceAll('$NUMERO_CELULAR_EMAIL', text(word))}
      subtitle={to ? `${(heading?.lead ?? text(lead)).trim()} ${to}` : undefined}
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
        autoComplete={channel === 'sms' ? 'sms-otp' : 'one-time-code'}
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
