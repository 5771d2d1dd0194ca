import { createContext, type ReactNode, type Ref, use, useImperativeHandle, useRef } from 'react';
import {
  type HostInstance,
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { theme } from '#/utils/theme';

/** Room around what is brought into sight. */
const MARGIN = theme.space.s;

type Show = { view: HostInstance | null; focused: boolean };

const Reveal = createContext<(view: HostInstance | null, focused?: boolean) => void>(() => {});

/** Scrolls a field into sight. Of several, the one with the focus counts, else the first. */
export const useReveal = () => use(Reveal);

/** A body that scrolls. It scrolls by itself to a field that is wrong or has the focus. */
export function ScrollBody({ children, content }: { children: ReactNode; content: StyleProp<ViewStyle> }) {
  const scroll = useRef<ScrollViewInstance>(null);
  const offset = useRef(0);
  const wanted = useRef<Show | null>(null);

  const show = () => {
    const view = wanted.current?.view;
    wanted.current = null;
    view?.measureInWindow((_x, y, _width, height) =>
      scroll.current?.measureInWindow((_left, top, _w, room) => {
        const above = y - MARGIN - top;
        const below = y + height + MARGIN - (top + room);
        const hidden = above < 0 ? above : Math.min(above, Math.max(below, 0));
        if (hidden) scroll.current?.scrollTo({ y: Math.max(offset.current + hidden, 0) });
      }),
    );
  };
  const reveal = (view: HostInstance | null, focused = false) => {
    if (!wanted.current) setTimeout(show);
    if (!wanted.current || (focused && !wanted.current.focused)) wanted.current = { view, focused };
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
        contentContainerStyle={content}
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </ScrollView>
    </Reveal>
  );
}

/** Lets a form lead to a control that takes no text: `frame` is for its `FieldFrame`. */
export function useFocusable(ref: Ref<{ focus: () => void }> | undefined) {
  const reveal = useReveal();
  const frame = useRef<HostInstance>(null);
  const control = useRef<HostInstance>(null);
  useImperativeHandle(ref, () => ({
    focus: () => {
      reveal(frame.current, true);
      control.current?.focus();
    },
  }));
  return { frame, control };
}
