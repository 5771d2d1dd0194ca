import {
  createNavigatorFactory,
  DrawerActions,
  type DrawerNavigationState,
  DrawerRouter,
  type NavigationAction,
  type ParamListBase,
  useNavigationBuilder,
} from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useBackKey } from '#/platform/backKey';
import { useFocusBack } from '#/platform/focusBack';
import { Slide } from '#/platform/slide';

/** What the side panel does with the drawer that it belongs to. */
export type DrawerHandle = { dispatch: (action: NavigationAction) => void };

type Props = {
  children: ReactNode;
  screenLayout?: any;
  initialRouteName?: string;
  backBehavior?: 'history';
  /** The side panel; drawn once it was first opened. */
  panel: (navigation: DrawerHandle) => ReactNode;
};

/**
 * A side drawer over the standard drawer router. The usual view for that router brings an animation and a
 * gesture library with native parts of their own, which cost more start-up time than the whole drawer needs.
 */
function DrawerNavigator({ panel, ...options }: Props) {
  const { state, descriptors, navigation, NavigationContent } = useNavigationBuilder(
    DrawerRouter,
    options as any,
  );
  const drawer = state as unknown as DrawerNavigationState<ParamListBase>;
  const open = drawer.history.some((entry) => entry.type === 'drawer');
  const close = () => navigation.dispatch({ ...DrawerActions.closeDrawer(), target: drawer.key });

  const focused = drawer.routes[drawer.index]!.key;
  // A screen that back no longer leads to is gone, with what was typed in it and the timers that it ran.
  const kept = new Set([focused, ...drawer.history.map((entry) => entry.type === 'route' && entry.key)]);

  return (
    <NavigationContent>
      <View style={styles.fill}>
        <View style={styles.fill} {...away(open)}>
          {drawer.routes
            .filter((route) => kept.has(route.key))
            .map((route) => (
              <View
                key={route.key}
                style={[StyleSheet.absoluteFill, route.key !== focused && styles.hidden]}
                aria-hidden={route.key !== focused}
              >
                {descriptors[route.key]!.render()}
              </View>
            ))}
        </View>
        <SidePanel open={open} close={close}>
          {() => panel(navigation)}
        </SidePanel>
      </View>
    </NavigationContent>
  );
}

/** What is covered or outside the screen is neither read out nor reached by the Tab key. */
const away = (hidden: boolean): object => ({
  'aria-hidden': hidden,
  inert: hidden,
  importantForAccessibility: hidden ? 'no-hide-descendants' : 'auto',
});

type PanelProps = { open: boolean; close: () => void; children: () => ReactNode };

function SidePanel({ open, close, children }: PanelProps) {
  const width = Math.min(useWindowDimensions().width * 0.85, 340);
  const [mounted, setMounted] = useState(open);
  if (open && !mounted) setMounted(true);

  useBackKey(() => {
    if (open) close();
    return open;
  });
  useFocusBack(open);

  if (!mounted) return null;
  return (
    <View role="navigation" style={styles.side} pointerEvents={open ? 'auto' : 'none'} {...away(!open)}>
      <Slide here={open} away={{ opacity: 0 }} style={styles.shade}>
        <Pressable
          style={styles.fill}
          onPress={close}
          accessibilityRole="button"
          accessibilityLabel="Fechar menu"
        />
      </Slide>
      <Slide here={open} away={{ translateX: -width }} style={{ ...styles.panel, width }}>
        <View style={styles.fill} accessibilityViewIsModal={open}>
          {children()}
        </View>
      </Slide>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  hidden: { display: 'none' },
  // On a wide window the closed panel would stand beside the page.
  side: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  panel: { position: 'absolute', top: 0, bottom: 0, left: 0, backgroundColor: '#FFF' },
});

export const createDrawerNavigator = createNavigatorFactory(DrawerNavigator) as () => {
  Navigator: (props: Props) => ReactNode;
  Screen: (props: { name: string; component: React.ComponentType<any> }) => ReactNode;
};
