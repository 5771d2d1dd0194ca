import { createContext, type ReactNode, use, useEffect, useRef } from 'react';
import {
  type HostInstance,
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { theme } from '#/utils/theme';

const Reveal = createContext<(view: HostInstance | null) => void>(() => {});

/** A body that scrolls, and that brings an error into sight which appears below its edge. */
export function ScrollBody({ children, content }: { children: ReactNode; content: StyleProp<ViewStyle> }) {
  const scroll = useRef<ScrollViewInstance>(null);
  const offset = useRef(0);
  const waiting = useRef(false);

  const reveal = (view: HostInstance | null) => {
    // Of several errors the first one counts.
    if (waiting.current) return;
    waiting.current = true;
    setTimeout(() => {
      waiting.current = false;
      view?.measureInWindow((_x, y, _width, height) =>
        scroll.current?.measureInWindow((_left, top, _w, room) => {
          const hidden = y + height + theme.space.s - (top + room);
          if (hidden > 0) scroll.current?.scrollTo({ y: offset.current + hidden });
        }),
      );
    });
  };

  return (
    <Reveal value={reveal}>
      <ScrollView
        ref={scroll}
        // The arrow keys scroll a long text in which nothing else takes the focus.
        tabIndex={0}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.y;
        }}
        scrollEventThrottle={16}
        style={{ flex: 1 }}
        contentContainerStyle={content}
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </ScrollView>
    </Reveal>
  );
}

/** What is wrong: read out and brought into sight when it appears. */
export function Announced({ children }: { children: ReactNode }) {
  const reveal = use(Reveal);
  const view = useRef<HostInstance>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when it appears
  useEffect(() => reveal(view.current), []);
  return (
    <View ref={view} role="alert">
      {children}
    </View>
  );
}
