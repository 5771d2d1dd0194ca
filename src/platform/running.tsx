import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

/** How much of its parent's width the stripe takes, and the milliseconds of one run. */
const SHARE = 0.4;
const DURATION = 2400;

/** A stripe that runs over its parent from left to right, again and again. */
export function Running({ color }: { color: string }): ReactNode {
  const [width, setWidth] = useState(0);
  const [way] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(way, { toValue: 1, duration: DURATION, easing: Easing.linear, useNativeDriver: true }),
    );
    loop.start();
    return () => loop.stop();
  }, [way]);
  const stripe = width * SHARE;
  const translateX = way.interpolate({ inputRange: [0, 1], outputRange: [-stripe, width] });
  return (
    <View style={StyleSheet.absoluteFill} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <Animated.View
        style={{ height: '100%', width: stripe, backgroundColor: color, transform: [{ translateX }] }}
      />
    </View>
  );
}
