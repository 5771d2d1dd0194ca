import { StyleSheet, View } from 'react-native';
import { useWhiteGround } from '#/components/Ground';
import type { IconName } from '#/components/Icon';
import { Plate } from '#/components/Plate';
import { RichText } from '#/components/RichText';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import type { FeatureName } from '#/utils/features';
import { theme } from '#/utils/theme';

type Props = {
  /** Whose list is empty: its colour and icon. */
  feature?: FeatureName;
  /** In place of the feature's. */
  icon?: IconName;
  title?: string;
  text: string;
  /** What the person can do about it. */
  action?: { title: string; onPress: () => unknown };
};

/** Stands where a screen has nothing else to show: an empty list, a page that did not come. */
export function Notice({ feature, icon, title, text, action }: Props) {
  useWhiteGround();
  return (
    <View style={styles.box}>
      <Plate size={112} feature={feature} icon={icon} />
      {!!title && (
        <TolvText heading style={[theme.text.title, styles.center]}>
          {title}
        </TolvText>
      )}
      <RichText style={styles.text}>{text}</RichText>
      {action && <TolvButton look="secondary" style={styles.button} {...action} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.space.m,
    padding: theme.space.l,
  },
  center: { textAlign: 'center' },
  text: { ...theme.text.large, textAlign: 'center' },
  button: { alignSelf: 'stretch' },
});
