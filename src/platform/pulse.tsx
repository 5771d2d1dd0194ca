/*
 * Fades a styled layer in and out with one opacity value, started on mount and stopped on unmount.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, type ViewStyle } from 'react-native';

/** A layer over the whole parent that comes and goes, for ever. */
export function Pulse({ style }: { style: ViewStyle }): ReactNode {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const to = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 5000, useNativeDriver: true });
    // The sequence ends at 0, where the next round begins, so the opacity never jumps.
    const loop = Animated.loop(Animated.sequence([to(1), to(0)]));
    loop.start();
    return () => loop.stop();
  }, [opacity]);
  return <Animated.View style={[StyleSheet.absoluteFill, style, { opacity }]} />;
}
