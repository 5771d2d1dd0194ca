import { View } from 'react-native';
import { forgetTap, isEcho } from '#/utils/doubleTap';
import type { TapGuard as Native } from './TapGuard';

// One listener serves the whole page, dialogs too. A click by the keyboard or a script has no place and counts.
window.addEventListener(
  'click',
  (event) => {
    if (!event.detail || !isEcho(event.clientX, event.clientY, event.timeStamp)) return;
    event.stopPropagation();
    event.preventDefault();
  },
  true,
);
window.addEventListener('input', forgetTap, true);

export const TapGuard: typeof Native = ({ children, style }) => <View style={style}>{children}</View>;
