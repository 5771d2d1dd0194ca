import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Foot } from '#/components/Foot';
import { Ground } from '#/components/Ground';
import { RichText } from '#/components/RichText';
import { ScreenBody } from '#/components/ScreenBody';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { usePress } from '#/components/usePress';
import { BrandBar } from '#/screens/Login/BrandBar';
import { theme } from '#/utils/theme';

type Button = { title: string; onPress: () => unknown; disabled?: boolean; loading?: boolean };

type Props = {
  title: string;
  subtitle?: string;
  children?: ReactNode;
  continueButton?: Button;
  /** Without `onPress` it goes back one screen. */
  backButton?: { title: string; onPress?: () => unknown };
  /** The buttons scroll with the content, and stand at its end. */
  buttonsAtEnd?: boolean;
};

/** The frame of every screen before the log-in: logo, title, content, and the buttons to go on and back. */
export function LoginScreen(props: Props) {
  const { title, subtitle, children, continueButton, backButton, buttonsAtEnd } = props;
  const navigation = useNavigation();
  const goOn = usePress(continueButton?.onPress);
  const busy = goOn.busy || continueButton?.loading;
  const goBack = backButton?.onPress ?? (navigation.canGoBack() ? navigation.goBack : undefined);
  const buttons = (
    <>
      {continueButton && <TolvButton {...continueButton} loading={busy} onPress={goOn.press} />}
      {backButton && goBack && (
        // The screen must stay open until the answer has come.
        <TolvButton look="plain" title={backButton.title} disabled={busy} onPress={goBack} />
      )}
    </>
  );
  return (
    <Ground>
      <BrandBar />
      <ScreenBody foot={buttonsAtEnd ? undefined : buttons}>
        <TolvText heading style={theme.text.title}>
          {title}
        </TolvText>
        {!!subtitle && <RichText>{subtitle}</RichText>}
        {children}
        {buttonsAtEnd && <Foot>{buttons}</Foot>}
      </ScreenBody>
    </Ground>
  );
}
