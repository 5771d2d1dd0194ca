import { type ReactNode, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { Boundary } from '#/components/Boundary';
import { Loading } from '#/components/Loading';
import { ScreenApology } from '#/components/ScreenApology';
import { whereToStart } from '#/screens/Splash/whereToStart';
import { showOnly } from '#/utils/navigation';

const goHome = async () => showOnly(await whereToStart());

/** Around every screen: it is loaded when first opened, and one that fails to draw offers a way home. */
export function screenLayout({ children }: { children: ReactNode }) {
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
