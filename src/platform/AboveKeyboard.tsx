import { useState, useSyncExternalStore } from 'react';
import { Keyboard, View, type ViewProps } from 'react-native';

type Props = ViewProps & {
  /** How much of its lower end may lie under the keyboard. */
  under?: number;
};

const onKeyboard = (listener: () => void) => {
  const opened = Keyboard.addListener('keyboardDidShow', listener);
  const closed = Keyboard.addListener('keyboardDidHide', listener);
  return () => {
    opened.remove();
    closed.remove();
  };
};

/**
 * Keeps its content above the keyboard. React Native's own view for it knows of none that was open before, as it is
 * from one screen with a field to the next.
 */
export function AboveKeyboard({ under = 0, style, ...view }: Props) {
  const keyboard = useSyncExternalStore(
    onKeyboard,
    () => Keyboard.metrics()?.screenY ?? Number.POSITIVE_INFINITY,
  );
  const [end, setEnd] = useState(0);
  return (
    <View
      {...view}
      onLayout={({ nativeEvent: { layout } }) => setEnd(layout.y + layout.height)}
      style={[style, { paddingBottom: Math.max(end - keyboard - under, 0) }]}
    />
  );
}
