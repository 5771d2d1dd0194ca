import type { ComponentProps } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { spaceKey } from '#/platform/spaceKey';

type Props = Omit<ComponentProps<typeof Pressable>, 'onPress' | 'style'> & {
  onPress: () => unknown;
  style: StyleProp<ViewStyle>;
};

/** What takes a touch, and fades under the finger. The space bar does the same, which browsers only give to buttons. */
export const Touch = ({ role = 'button', onPress, style, ...props }: Props) => (
  <Pressable
    {...props}
    role={role}
    onPress={onPress}
    {...(role !== 'button' && !props.disabled && spaceKey(onPress))}
    style={({ pressed }) => [style, pressed && styles.pressed]}
  />
);

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
