/*
 * Moves a coloured stripe across its parent by keyframes alone, without state or measuring.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { Running as Native } from './running';

/** By the browser's own animation, which needs no script while it runs. */
export const Running: typeof Native = ({ color }) => (
  <View style={[styles.stripe, { backgroundColor: color }]} />
);

/**
 * Percentages of translateX count from the stripe's own width: 250% of 40% is the parent's whole
 * width.
 */
const styles = StyleSheet.create({
  stripe: {
    width: '40%',
    height: '100%',
    animationKeyframes: [
      { from: { transform: [{ translateX: '-100%' }] }, to: { transform: [{ translateX: '250%' }] } },
    ],
    animationDuration: '2.4s',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  } as ViewStyle,
});
