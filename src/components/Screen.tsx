import { useNavigation, useRoute } from '@react-navigation/native';
import { type ComponentProps, useRef } from 'react';
import { BackKey } from '#/components/BackKey';
import { Sending } from '#/components/BackLock';
import { Ground } from '#/components/Ground';
import { HeaderBar, type HeaderBarProps } from '#/components/HeaderBar';
import { LoadingCover } from '#/components/LoadingCover';
import { ScreenBody } from '#/components/ScreenBody';
import { routesName } from '#/utils/routesName';

export type ScreenProps = HeaderBarProps &
  ComponentProps<typeof ScreenBody> & {
    /** It shows cards; without this it is white. */
    ground?: boolean;
    /** Where the back key leads, while this screen is in front; the header's back button does the same. */
    onBack?: () => unknown;
    /** Covered while something is being sent that must not be changed meanwhile. */
    busy?: boolean;
  };

/** The frame of every screen with a header bar. */
export function Screen({ children, ground, top, foot, fixed, onBack, busy, ...header }: ScreenProps) {
  const sending = useRef(0);
  const isHome = useRoute().name === routesName.homePage;
  const leaveDrawerScreen = useLeaveDrawerScreen();
  const back = onBack ?? (header.left === 'drawer' && !isHome ? leaveDrawerScreen : undefined);
  return (
    <Sending value={sending}>
      <Ground cards={ground}>
        {back && <BackKey onBack={back} />}
        <HeaderBar
          // Each tab has a search of its own.
          key={header.search?.placeholder}
          {...header}
          onLeft={header.onLeft ?? (header.left === 'drawer' ? undefined : onBack)}
        />
        <ScreenBody top={top} foot={foot} fixed={fixed}>
          {children}
        </ScreenBody>
        {busy && <LoadingCover />}
      </Ground>
    </Sending>
  );
}

/** Back from a drawer screen: to the one before, or to the home page if there is none. */
export function useLeaveDrawerScreen() {
  const navigation = useNavigation();
  return () =>
    navigation.canGoBack()
      ? navigation.goBack()
      : navigation.reset({ index: 0, routes: [{ name: routesName.homePage }] });
}
