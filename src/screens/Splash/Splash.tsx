import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { splash } from '#/assets/splash';
import { Svg } from '#/platform/svg';
import { offerUpdate } from '#/screens/Splash/offerUpdate';
import { rememberBrightness, whereToStart } from '#/screens/Splash/start';
import { startUpLoads } from '#/store/actions';
import { dispatch } from '#/store/store';

/** How long the picture stays once it is known where the start leads. */
const WAIT = 2000;

/** The first screen of every start. */
export default function Splash() {
  const navigation = useNavigation();

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const start = async () => {
      if ((await offerUpdate()) === 'updating') return;
      const name = await whereToStart();
      timer = setTimeout(() => navigation.reset({ index: 0, routes: [{ name }] }), WAIT);
    };
    for (const load of startUpLoads) dispatch(load());
    rememberBrightness();
    start();
    return () => clearTimeout(timer);
  }, [navigation]);

  return (
    <View style={styles.fill}>
      <Svg xml={splash} width="100%" height="100%" label="Quorvane" />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
