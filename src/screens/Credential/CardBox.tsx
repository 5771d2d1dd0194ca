/*
 * Draws a panel with an optional heading, a rich text and one text button at the lower right, and
 * leaves all behaviour to the `onPress` it is given.
 */
import { StyleSheet, View } from 'react-native';
import { RichText } from '#/components/RichText';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

type Props = { title?: string; text: string; action: { title: string; onPress: () => unknown } };

/** A white panel above the card: something the member can do about the credential. */
export function CardBox({ title, text, action }: Props) {
  // `!!title` turns an empty title into false. A bare string directly inside a `View` is something
  // React Native does not accept.
  return (
    <View style={styles.box}>
      {!!title && <TolvText style={theme.text.heading}>{title}</TolvText>}
      <RichText>{text}</RichText>
      <View style={styles.action}>
        <TolvTextButton text={action.title} onPress={action.onPress} style={styles.label} />
      </View>
    </View>
  );
}

/**
 * `paddingBottom` wins over `padding` on that one side.
 */
const styles = StyleSheet.create({
  box: {
    alignSelf: 'stretch',
    gap: theme.space.s,
    padding: theme.space.m,
    paddingBottom: theme.space.xs,
    borderRadius: theme.radius.card,
    backgroundColor: colors.white,
  },
  action: { alignItems: 'flex-end' },
  label: { textTransform: 'uppercase', textDecorationLine: 'none' },
});
