import { Children, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { PageDots } from '#/components/PageDots';

/** A page that is not shown is neither read out nor reached by the keyboard. */
const away = (hidden: boolean): object => ({ 'aria-hidden': hidden, inert: hidden });

type Props = {
  children: ReactNode;
  initialPage?: number;
  onPageSelected?: (page: number) => void;
  /** Colour of the dots. */
  color?: string;
};

/** Pages to swipe through, with a dot for each. */
export function ViewPager({ children, initialPage = 0, onPageSelected, color }: Props) {
  const pages = Children.toArray(children);
  const scroll = useRef<ScrollViewInstance>(null);
  const [width, setWidth] = useState(0);
  const [selected, setSelected] = useState(initialPage);
  const page = Math.min(selected, pages.length - 1);

  const select = (next: number) => {
    if (next === page || next < 0 || next >= pages.length) return;
    setSelected(next);
    onPageSelected?.(next);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new width moves the page away
  useLayoutEffect(() => scroll.current?.scrollTo({ x: page * width, animated: false }), [width]);

  return (
    <View style={styles.fill} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {width > 0 && (
        <ScrollView
          ref={scroll}
          // The arrow keys turn the pages.
          tabIndex={0}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={32}
          contentOffset={{ x: initialPage * width, y: 0 }}
          onScroll={({ nativeEvent }) => select(Math.round(nativeEvent.contentOffset.x / width))}
        >
          {pages.map((content, i) => (
            <View key={i} style={[styles.page, { width }]} {...away(i !== page)}>
              {content}
            </View>
          ))}
        </ScrollView>
      )}
      <PageDots
        count={pages.length}
        selected={page}
        color={color}
        onSelect={(next) => scroll.current?.scrollTo({ x: next * width, animated: true })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, page: { flexGrow: 1, flexShrink: 1 } });
