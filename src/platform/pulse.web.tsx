import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { Pulse as Native } from './pulse';

/** By the browser's own animation: it blends two pictures that are there, and draws nothing anew. */
export const Pulse: typeof Native = ({ style }) => (
  <View style={[StyleSheet.absoluteFill, style, styles.pulse]} />
);

const styles = StyleSheet.create({
  pulse: {
    animationKeyframes: [{ from: { opacity: 0 }, to: { opacity: 1 } }],
    animationDuration: '5s',
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
    // Six pictures a second are smooth for something this slow, and cost a third of sixty.
    animationTimingFunction: 'steps(30)',
  } as ViewStyle,
});
