import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/Icon';
import { theme } from '#/utils/theme';

type Props = { checked: boolean; size?: number; color?: string };

/** A box, ticked or empty. What it means is told by the control that it stands in. */
export function Tick({ checked, size = 28, color = theme.colors.ink }: Props) {
  const box = {
    width: size,
    height: size,
    borderRadius: size / 5,
    borderWidth: Math.round(size / 13),
    borderColor: color,
  };
  return (
    <View style={[styles.box, box, checked && { backgroundColor: color }]}>
      {checked && <Icon name="check" size={size - 6} color={theme.colors.white} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
});
