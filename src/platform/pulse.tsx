import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

/**
 * A colour that comes and goes over the whole parent, for ever: a credential that moves is no photo of one.
 * A drawing's own animation does not run here.
 */
export function Pulse({ color }: { color: string }): ReactNode {
  const [strength] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const to = (toValue: number) =>
      Animated.timing(strength, { toValue, duration: 5000, useNativeDriver: true });
    const loop = Animated.loop(Animated.sequence([to(0.6), to(0)]));
    loop.start();
    return () => loop.stop();
  }, [strength]);
  return <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: color, opacity: strength }]} />;
}
