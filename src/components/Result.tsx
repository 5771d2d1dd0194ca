/*
 * Lays out an outcome in the middle of the space it gets: a large icon in the feature's colours, a
 * title, and any number of texts. It holds no state and leaves markup and links in the texts to
 * `RichText`.
 */
import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { IconName } from '#/components/Icon';
import { Plate } from '#/components/Plate';
import { RichText } from '#/components/RichText';
import { TolvText } from '#/components/tolvText';
import type { FeatureName } from '#/utils/features';
import { theme } from '#/utils/theme';

type Props = {
  feature: FeatureName;
  icon?: IconName;
  title: string;
  /** Texts below each other. */
  children: (string | undefined)[] | string;
};

/** What became of something that was sent, in the middle of a screen. */
export function Result({ feature, icon = 'circle-check', title, children }: Props): ReactNode {
  // `Children.map` takes a single string as well as a list and gives each text a key. An undefined
  // entry ends as null in `RichText`, so it leaves no empty line or gap.
  return (
    <View style={styles.middle}>
      <Plate feature={feature} size={112} icon={icon} />
      <TolvText heading live style={styles.title}>
        {title}
      </TolvText>
      {Children.map(children, (text) => (
        <RichText style={styles.text}>{text}</RichText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: theme.space.m },
  title: { ...theme.text.title, textAlign: 'center' },
  text: { ...theme.text.large, textAlign: 'center' },
});
