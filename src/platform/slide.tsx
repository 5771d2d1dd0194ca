/*
 * Drives opacity and sideways shift from one value between 0, away, and 1, in place.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type ViewStyle } from 'react-native';

type Props = {
  children: ReactNode;
  style?: ViewStyle;
  /** In its place; otherwise `away`. */
  here: boolean;
  away: { translateX?: number; opacity?: number };
};

const DURATION = 200;

/** Moves or fades its content in and out. */
export function Slide({ children, style, here, away: { translateX = 0, opacity = 1 } }: Props) {
  // Starts at 0 even if `here` is true at once, so the content is first drawn away and then moves
  // in.
  const [place] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(place, { toValue: here ? 1 : 0, duration: DURATION, useNativeDriver: true }).start();
  }, [here, place]);

  // With translateX 40, halfway gives 20. Left out, translateX 0 and opacity 1 change nothing.
  const between = (away: number, at: number) =>
    place.interpolate({ inputRange: [0, 1], outputRange: [away, at] });
  return (
    <Animated.View
      style={[style, { opacity: between(opacity, 1), transform: [{ translateX: between(translateX, 0) }] }]}
    >
      {children}
    </Animated.View>
  );
}
