/*
 * Draws the start of the log-in, with texts looked up by a screen id, and leads on to
 * `routesName.login` by its one button. The notice above the title asks `useOtherDevice` by
 * itself, so the screen hands nothing down to it and it takes no room when there is no such
 * device.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { credentialCard } from '#/assets/credentialCard';
import { Ground } from '#/components/Ground';
import { RichText } from '#/components/RichText';
import { ScreenBody } from '#/components/ScreenBody';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { Svg } from '#/platform/svg';
import { BrandBar } from '#/screens/Login/BrandBar';
import { useOtherDevice } from '#/screens/Login/otherDevice';
import { useScreenText } from '#/store/texts';
import { routesName } from '#/utils/routesName';
import { theme } from '#/utils/theme';

/** The first screen for somebody who is not logged in. */
export default function Welcome() {
  const navigation = useNavigation();
  // The button falls back to a fixed label when its text is empty, so it can be read without the
  // stored texts. The title has no such fallback.
  const { title, text, button } = useScreenText('TELA_LOGIN_BOAS_VINDAS');
  return (
    <Ground>
      <BrandBar />
      <ScreenBody
        foot={
          <TolvButton
            title={button('comecar') || 'Começar'}
            onPress={() => navigation.navigate(routesName.login)}
          />
        }
      >
        <OtherDevice />
        <TolvText heading style={styles.title}>
          {title}
        </TolvText>
        <View style={styles.card}>
          <Svg xml={credentialCard} width={240} height={160} />
        </View>
        <RichText>{text('texto1').trim()}</RichText>
      </ScreenBody>
    </Ground>
  );
}

/** Says that the session has ended because of a log-in on another device. */
function OtherDevice() {
  const device = useOtherDevice();
  if (!device) return null;
  // Model and time may each be missing, so each brings its own leading blank. With the model X1
  // and no time the sentence reads "em outro aparelho (X1)."; with neither it closes directly
  // after "aparelho".
  const where = device.model ? ` (${device.model})` : '';
  const when = device.time ? ` em ${device.time}` : '';
  return (
    <View style={styles.notice} role="alert">
      <TolvText>{`Sua credencial entrou em outro aparelho${where}${when}. Para usar aqui, entre de novo.`}</TolvText>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { ...theme.text.title, textAlign: 'center', marginTop: theme.space.m },
  card: { alignItems: 'center', paddingVertical: theme.space.m },
  notice: { padding: theme.space.m, borderRadius: theme.radius.card, backgroundColor: theme.colors.ground },
});
