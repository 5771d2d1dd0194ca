import { CommonActions, useNavigation } from '@react-navigation/native';
import { type ReactNode, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { Boundary } from '#/components/Boundary';
import { Loading } from '#/components/Loading';
import { ScreenApology } from '#/components/ScreenApology';
import { whereToStart } from '#/screens/Splash/start';

/** Around every screen: it is loaded when first opened, and one that fails to draw offers a way home. */
export function screenLayout({ children }: { children: ReactNode }) {
  return <Layout>{children}</Layout>;
}

function Layout({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  const goHome = async () =>
    navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: await whereToStart() }] }));
  return (
    <Boundary instead={(retry) => <ScreenApology retry={retry} goHome={goHome} />}>
      <Suspense
        fallback={
          <View role="main" style={styles.fill}>
            <Loading />
          </View>
        }
      >
        {children}
      </Suspense>
    </Boundary>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
