import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { tolvLogo } from '#/assets/tolvLogo';
import { RichText } from '#/components/RichText';
import { ScreenBody } from '#/components/ScreenBody';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { usePress } from '#/components/usePress';
import { Svg } from '#/platform/svg';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

type Button = { title: string; onPress: () => unknown; disabled?: boolean; loading?: boolean };

type Props = {
  title: string;
  subtitle?: string;
  children?: ReactNode;
  continueButton?: Button;
  /** Goes back one screen when it has no action of its own; the first screen has none. */
  backButton?: { title: string; onPress?: () => unknown };
  /** The buttons stand behind the end of the text, which must be read first. */
  buttonsAtEnd?: boolean;
};

/** The frame of every screen before the log-in: logo, title, body, and the ways on and back. */
export function LoginScreen(props: Props) {
  const { title, subtitle, children, continueButton, backButton, buttonsAtEnd } = props;
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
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
    <View style={[styles.screen, { paddingTop: top }]}>
      <ScreenBody foot={buttonsAtEnd ? undefined : buttons}>
        <View style={styles.logo}>
          <Svg xml={tolvLogo} width={72} height={36} label="Tolv" />
        </View>
        <TolvText heading style={theme.text.title}>
          {title}
        </TolvText>
        {!!subtitle && <RichText>{subtitle}</RichText>}
        {children}
        {buttonsAtEnd && buttons}
      </ScreenBody>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white, paddingHorizontal: theme.space.s },
  logo: { alignItems: 'center' },
});
