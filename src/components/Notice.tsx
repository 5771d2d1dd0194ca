import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/components/Icon';
import { RichText } from '#/components/RichText';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { theme } from '#/utils/theme';

type Props = {
  icon?: IconName;
  title?: string;
  text: string;
  /** What the person can do about it. */
  action?: { title: string; onPress: () => unknown };
};

/** Stands where a screen has nothing else to show: an empty list, a page that did not come. */
export function Notice({ icon = 'info', title, text, action }: Props) {
  return (
    <View style={styles.box}>
      <Icon name={icon} size={48} color={theme.colors.muted} />
      {title && (
        <TolvText heading style={[theme.text.heading, styles.center]}>
          {title}
        </TolvText>
      )}
      <RichText style={{ textAlign: 'center' }}>{text}</RichText>
      {action && <TolvButton look="secondary" {...action} />}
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
});
