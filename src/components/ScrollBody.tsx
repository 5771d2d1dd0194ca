import { createContext, type ReactNode, type Ref, use, useEffect, useImperativeHandle, useRef } from 'react';
import {
  type HostInstance,
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { theme } from '#/utils/theme';

/** Room around what is brought into sight, for the line above or below it. */
const MARGIN = theme.touch;

const Reveal = createContext<(view: HostInstance | null) => void>(() => {});

/** A body that scrolls, and that brings an error into sight which appears beyond its edges. */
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
          const above = y - MARGIN - top;
          const below = y + height + MARGIN - (top + room);
          const hidden = above < 0 ? above : Math.min(above, Math.max(below, 0));
          if (hidden) scroll.current?.scrollTo({ y: Math.max(offset.current + hidden, 0) });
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
        persistentScrollbar
        style={{ flex: 1 }}
        contentContainerStyle={content}
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </ScrollView>
    </Reveal>
  );
}

/** Lets a form lead to a control that takes no text. The result is the control's own reference. */
export function useFocusable(ref: Ref<{ focus: () => void }> | undefined) {
  const reveal = use(Reveal);
  const control = useRef<HostInstance>(null);
  useImperativeHandle(ref, () => ({
    focus: () => {
      reveal(control.current);
      control.current?.focus();
    },
  }));
  return control;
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
