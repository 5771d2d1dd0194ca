/*
 * Draws the bar at a screen's top: a left button or a spacer, then the search field, title or
 * logo, then the right-hand buttons. A press on the left button goes through one handler, which
 * holds still while the shared Sending ref is set, then prefers onLeft to the drawer or going
 * back. The searching state decides what stands in the middle, and the magnifier shows only while
 * it is off.
 */
import { DrawerActions, useNavigation } from '@react-navigation/native';
import { use, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { tolvLogo } from '#/assets/tolvLogo';
import { Sending } from '#/components/BackLock';
import { IconButton, type IconButtonProps } from '#/components/IconButton';
import { type SearchProps, TolvSearchBar } from '#/components/TolvSearchBar';
import { TolvText } from '#/components/tolvText';
import { useRealm } from '#/contexts/RealmContext';
import { Svg } from '#/platform/svg';
import { colors } from '#/utils/colors';
import { credentialType } from '#/utils/credentialType';
import { theme } from '#/utils/theme';

export type HeaderBarProps = {
  /** Without one the logo stands there. */
  title?: string;
  left?: 'back' | 'drawer' | 'close' | 'none';
  /** In place of what the left button does by itself. */
  onLeft?: () => unknown;
  /**
   * The icon's name serves as React's key, so two buttons here need different icons.
   */
  right?: IconButtonProps[];
  /** A magnifier that opens a search field in the title's place. */
  search?: SearchProps;
};

/**
 * 'none' has no entry, so it must be handled before this is indexed.
 */
const buttons = {
  back: { icon: 'arrow-left', label: 'Voltar' },
  close: { icon: 'x', label: 'Fechar' },
  drawer: { icon: 'menu', label: 'Abrir menu' },
} as const;

/** Letters of a title that would break at its usual size. */
const LONG = 24;

/** The bar at the top, in the colour of the logged-in person's credential. */
export function HeaderBar({ title, left = 'back', onLeft, right = [], search }: HeaderBarProps) {
  const navigation = useNavigation();
  const { mainUserLogged } = useRealm();
  const { top } = useSafeAreaInsets();
  // Divided by the font scale, a width of 400 at 1.25 counts as 320, which is below 350 and gives
  // the smaller heading.
  const { width, fontScale } = useWindowDimensions();
  // Beside the buttons of a small phone even one word would break.
  const isLong = (title?.length ?? 0) > LONG || width / fontScale < 350;
  const [searching, setSearching] = useState(false);
  // Text that is already there opens the field during render; the test of searching keeps this
  // from looping. Until that text is emptied, a closed field opens again.
  if (search?.text && !searching) setSearching(true);
  const backgroundColor = mainUserLogged
    ? credentialType.getColorCredential(mainUserLogged, false)
    : colors.transparent;
  const sending = use(Sending);
  // The ref is read at the press, so no render is needed for it to count. 'close' goes back just
  // as 'back' does.
  const leave = () => {
    if (sending.current) return;
    if (onLeft) return onLeft();
    return left === 'drawer' ? navigation.dispatch(DrawerActions.toggleDrawer()) : navigation.goBack();
  };

  return (
    <View role="banner" style={[styles.bar, { backgroundColor, paddingTop: top }]}>
      {left === 'none' ? <View style={styles.side} /> : <IconButton {...buttons[left]} onPress={leave} />}
      <View style={styles.middle}>
        {search && searching ? (
          <TolvSearchBar {...search} autoFocus={!search.text} onClose={() => setSearching(false)} />
        ) : title ? (
          <TolvText heading numberOfLines={2} style={isLong ? theme.text.heading : theme.text.title}>
            {title}
          </TolvText>
        ) : (
          <Svg xml={tolvLogo} width={64} height={32} label="Tolv" />
        )}
      </View>
      {search && !searching && (
        <IconButton icon="search" label="Pesquisar" onPress={() => setSearching(true)} />
      )}
      {right.length ? (
        right.map((button) => <IconButton key={button.icon} {...button} />)
      ) : (
        <View style={styles.side} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { minHeight: 56, flexDirection: 'row', alignItems: 'center', paddingHorizontal: theme.space.xs },
  middle: { flex: 1, minHeight: 56, justifyContent: 'center', padding: theme.space.xs },
  side: { width: theme.space.m },
});
