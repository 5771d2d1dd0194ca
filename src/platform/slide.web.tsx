import { useEffect, useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import type { Slide as Native } from './slide';

/** By the browser's own transitions, which need no script while they run. */
export const Slide: typeof Native = ({ children, style, here, away: { translateX = 0, opacity = 1 } }) => {
  // Drawn away first, so that there is something to move from.
  const [arrived, setArrived] = useState(false);
  useEffect(() => {
    const frame = requestAnimationFrame(() => setArrived(here));
    return () => cancelAnimationFrame(frame);
  }, [here]);

  const transition = { transitionProperty: 'opacity, transform', transitionDuration: '200ms' } as ViewStyle;
  const place = arrived ? { opacity: 1, transform: 'none' } : { opacity, transform: [{ translateX }] };
  return <View style={[style, transition, place]}>{children}</View>;
};
