import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeaderBar, type HeaderBarProps } from '#/components/HeaderBar';
import { ScreenBody } from '#/components/ScreenBody';
import { useBackKey } from '#/platform/backKey';
import { colors } from '#/utils/colors';
import { routesName } from '#/utils/routesName';

type Props = HeaderBarProps & {
  children: ReactNode;
  /** Stays at the bottom: the screen's buttons. */
  foot?: ReactNode;
  /** The content scrolls by itself, as a list does. */
  fixed?: boolean;
  /** Where the back key leads, while this screen is in front; the header's back button does the same. */
  onBack?: () => void;
};

/** The frame of every screen with a header bar. */
export function Screen({ children, foot, fixed, onBack, ...header }: Props) {
  const navigation = useNavigation();
  const focused = useIsFocused();
  // A screen of the drawer that nothing lies below leads back to the home page, and from there out of the app.
  const isHome = useRoute().name === routesName.homePage;
  const leaveDrawerScreen = () =>
    navigation.canGoBack()
      ? navigation.goBack()
      : navigation.reset({ index: 0, routes: [{ name: routesName.homePage }] });
  const back = onBack ?? (header.left === 'drawer' && !isHome ? leaveDrawerScreen : undefined);
  return (
    <View style={styles.screen}>
      {back && focused && <BackKey onBack={back} />}
      <HeaderBar {...header} onLeft={header.onLeft ?? (header.left === 'drawer' ? undefined : onBack)} />
      <ScreenBody foot={foot} fixed={fixed}>
        {children}
      </ScreenBody>
    </View>
  );
}

function BackKey({ onBack }: { onBack: () => void }) {
  useBackKey(() => {
    onBack();
    return true;
  });
  return null;
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.white } });
