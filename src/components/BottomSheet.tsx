/*
 * Draws a panel at the bottom of an overlay, with a title, a close button and scrolling content,
 * and lets a finger drag it down to close it. `usePull` turns the drag into `down`, which the
 * sheet applies as `translateY`, while the `ScrollView` reports its offset back so that scrolling
 * and pulling don't compete. The parent owns `visible`: the button, the overlay and a long pull
 * just call `onClose`.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { PanResponder, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '#/components/IconButton';
import { Overlay } from '#/components/Overlay';
import { TolvText } from '#/components/tolvText';
import { sheetMotion } from '#/platform/sheetMotion';
import { colors } from '#/utils/colors';
import { MAX_WIDTH } from '#/utils/metrics';
import { theme } from '#/utils/theme';

type Props = { visible: boolean; title?: string; onClose: () => void; children: ReactNode };

/** A sheet over the screen, at its bottom edge, that can be pulled down again. */
export function BottomSheet({ visible, title, onClose, children }: Props) {
  // Added to the padding under the content, so its last entry can be scrolled clear of the
  // system's bar at the bottom edge.
  const { bottom } = useSafeAreaInsets();
  // `pulled` goes on the whole sheet, so a pull may start on the head as well as on the content.
  const { down, pulled, onScroll } = usePull(visible, onClose);
  return (
    <Overlay visible={visible} title={title} animation={sheetMotion} onDismiss={onClose}>
      <View
        style={[styles.sheet, { transform: [{ translateY: down }] }]}
        accessibilityViewIsModal
        {...pulled}
      >
        <View style={styles.head}>
          <TolvText heading style={styles.title}>
            {title}
          </TolvText>
          <IconButton icon="x" label="Fechar" onPress={onClose} />
        </View>
        <ScrollView
          onScroll={onScroll}
          scrollEventThrottle={16}
          contentContainerStyle={[styles.content, { paddingBottom: bottom + theme.space.l }]}
        >
          {children}
        </ScrollView>
      </View>
    </Overlay>
  );
}

/** Let go below this, the sheet closes. */
const FAR = 80;

/** The sheet follows a finger that pulls it down from where its content begins. */
function usePull(visible: boolean, onClose: () => void) {
  const [down, setDown] = useState(0);
  // How far the content is scrolled. A ref does, since the gesture reads it and nothing drawn
  // depends on it.
  const scrolled = useRef(0);
  // The responder below is made once and would keep the first `onClose` it saw. Through this ref
  // it calls the one of the latest render.
  const close = useRef(onClose);
  useEffect(() => {
    close.current = onClose;
  });
  useEffect(() => {
    if (!visible) return;
    // A pull that closed the sheet leaves `down` at the distance where it was let go, 120 for
    // example. Without this reset the sheet would open again shifted by as much, and an old scroll
    // offset would bar the next pull.
    scrolled.current = 0;
    setDown(0);
  }, [visible]);

  // One for all drawings: it keeps how far the finger has come.
  const [{ panHandlers: pulled }] = useState(() =>
    PanResponder.create({
      // Taken from the content only when that is at its top, and only for a move that is clearly
      // downward: dx 5, dy 12 pulls the sheet; dx 20, dy 12 does not. An offset below zero, as
      // when iOS bounces, counts as the top.
      onMoveShouldSetPanResponder: (_, { dx, dy }) => scrolled.current <= 0 && dy > 8 && dy > Math.abs(dx),
      // A finger that goes back above its start gives 0, so the sheet never rises over its place:
      // dy -30 is drawn as 0.
      onPanResponderMove: (_, { dy }) => setDown(Math.max(dy, 0)),
      // 81 closes, 80 goes back. When closing, `down` stays as it is, so the sheet doesn't jump up
      // on its way out.
      onPanResponderRelease: (_, { dy }) => (dy > FAR ? close.current() : setDown(0)),
      // Something else has taken the gesture over: the sheet goes back, however far it was pulled.
      onPanResponderTerminate: () => setDown(0),
    }),
  );
  const onScroll = ({ nativeEvent }: { nativeEvent: { contentOffset: { y: number } } }) => {
    scrolled.current = nativeEvent.contentOffset.y;
  };
  return { down, pulled, onScroll };
}

const styles = StyleSheet.create({
  sheet: {
    marginTop: 'auto',
    width: '100%',
    maxWidth: MAX_WIDTH,
    maxHeight: '84.5%',
    backgroundColor: colors.white,
    borderTopLeftRadius: theme.radius.card,
    borderTopRightRadius: theme.radius.card,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: theme.space.m,
    paddingRight: theme.space.xs,
    paddingTop: theme.space.s,
  },
  // A mouse that pulls the sheet would select it.
  title: { ...theme.text.title, flex: 1, userSelect: 'none' },
  content: { paddingHorizontal: theme.space.m, gap: theme.space.m },
});
