import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { isEcho } from '#/utils/doubleTap';

type Props = { children: ReactNode; style?: StyleProp<ViewStyle> };

/** Takes the second half of a double tap away from what lies in it. A dialog lies in no other view, so it has its own. */
export function TapGuard({ children, style }: Props) {
  return (
    <View
      style={style}
      onStartShouldSetResponderCapture={({ nativeEvent: { pageX, pageY, timestamp } }) =>
        isEcho(pageX, pageY, timestamp)
      }
    >
      {children}
    </View>
  );
}
