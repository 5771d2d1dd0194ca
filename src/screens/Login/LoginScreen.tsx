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
  /** Goes back one screen when it has no action of its own; the first screen has none. */
  backButton?: { title: string; onPress?: () => unknown };
  /** The buttons stand behind the end of what is to be read or filled in first. */
  buttonsAtEnd?: boolean;
};

/** The frame of every screen before the log-in: logo, title, body, and the ways on and back. */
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
        // An answer on its way must find the screen that waits for it.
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
