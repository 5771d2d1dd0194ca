import { Children, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, useWindowDimensions, View } from 'react-native';
import { PageArrows } from '#/components/PageArrows';
import { PageDots } from '#/components/PageDots';
import { useSettled } from '#/components/useSettled';
import { hasMouse } from '#/platform/mouse';
import { MAX_WIDTH } from '#/utils/metrics';

/** A page that is not shown is neither read out nor reached by the keyboard. */
const away = (hidden: boolean): object => ({ 'aria-hidden': hidden, inert: hidden });

type Props = {
  children: ReactNode;
  initialPage?: number;
  onPageSelected?: (page: number) => void;
  /** In place of the dots: tells which page is shown, and leads to the others. */
  marks?: (page: number, select: (page: number) => void) => ReactNode;
  /** They stand above the pages. */
  marksFirst?: boolean;
};

/** Pages to swipe through, with a dot for each, and arrows for a mouse. */
export function ViewPager({ children, initialPage = 0, onPageSelected, marks, marksFirst }: Props) {
  const pages = Children.toArray(children);
  const scroll = useRef<ScrollViewInstance>(null);
  // Nearly always right, so that the first page is there at once.
  const [width, setWidth] = useState(Math.min(useWindowDimensions().width, MAX_WIDTH));
  const [selected, setSelected] = useState(initialPage);
  const page = Math.min(selected, pages.length - 1);
  const settled = useSettled();

  const select = (next: number) => {
    if (next === page || next < 0 || next >= pages.length) return;
    setSelected(next);
    onPageSelected?.(next);
  };
  const scrollTo = (next: number) => scroll.current?.scrollTo({ x: next * width, animated: true });

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new width moves the page away
  useLayoutEffect(() => {
    if (page) scroll.current?.scrollTo({ x: page * width, animated: false });
  }, [width]);

  const place = { count: pages.length, selected: page, onSelect: scrollTo };
  const dots = <PageDots {...place} />;
  const shownMarks = marks ? (
    marks(page, scrollTo)
  ) : hasMouse ? (
    <PageArrows {...place} names={['Página anterior', 'Próxima página']}>
      {dots}
    </PageArrows>
  ) : (
    dots
  );
  return (
    <View style={styles.fill} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {marksFirst && shownMarks}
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
            {(settled || i === page) && content}
          </View>
        ))}
      </ScrollView>
      {!marksFirst && shownMarks}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, page: { flexGrow: 1, flexShrink: 1 } });
