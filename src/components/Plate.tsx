import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/components/Icon';
import { useFeature } from '#/components/useFeature';
import type { FeatureName } from '#/utils/features';
import { theme } from '#/utils/theme';

/** On cards 56, on the home page 64, alone on a screen 112, anywhere else 40. */
type PlateSize = keyof typeof iconSizes;

const iconSizes = { 40: 24, 56: 28, 64: 36, 112: 56 };

type Props = {
  /** Whose colour it has; grey without one. */
  feature?: FeatureName;
  /** In place of the feature's own. */
  icon?: IconName;
  size?: PlateSize;
  /** Words beside it. */
  children?: ReactNode;
};

/** A soft square with an icon, in the colours of a feature. */
export function Plate({ feature = 'other', icon, size = 56, children }: Props) {
  const { soft, deep, icon: own } = useFeature(feature);
  const square = { width: size, minHeight: size, borderRadius: size / 4, backgroundColor: soft };
  return (
    <Beside words={children}>
      <View style={[styles.square, square]}>
        <Icon name={icon ?? own} size={iconSizes[size]} color={deep} />
      </View>
    </Beside>
  );
}

/** A plate or a leaf, with words beside it if there are any. */
export function Beside({ children, words }: { children: ReactNode; words: ReactNode }) {
  if (!words) return children;
  return (
    <View style={styles.row}>
      {children}
      <View style={styles.words}>{words}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  square: { alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: theme.gap },
  words: { flex: 1, minHeight: 56, justifyContent: 'center' },
});
