import { StyleSheet, View } from 'react-native';
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { useMemberColor } from '#/components/useMemberColor';
import { Pulse } from '#/platform/pulse';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

type Props = {
  title: string;
  /** Absent or 0 while the server tells none. */
  position?: number;
  /** What one waits for, and since when. */
  text: string;
  /** The way out; it asks by itself. */
  leave: { title: string; onPress: () => unknown };
};

/** The screen of somebody who waits in a virtual queue. */
export function QueueNotice({ title, position, text, leave }: Props) {
  const accent = useMemberColor({ real: true });
  return (
    <Screen
      title={title}
      left="close"
      onBack={leave.onPress}
      foot={<TolvButton look="secondary" {...leave} />}
    >
      <View style={styles.middle}>
        <View style={[styles.disc, { backgroundColor: accent }]}>
          <Pulse color={colors.white} />
          {!!position && <TolvText style={styles.position}>{position}</TolvText>}
        </View>
        <RichText style={styles.text}>{text}</RichText>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: theme.space.l },
  disc: {
    width: 168,
    height: 168,
    borderRadius: 84,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  position: { ...theme.text.title, fontSize: 64, lineHeight: 80, color: colors.black },
  text: { ...theme.text.large, textAlign: 'center' },
});
