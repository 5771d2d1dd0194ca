/*
 * Draws a row of small photos that serves as the pager's page marks, with a ring and accessibility
 * state for the shown one. It keeps no choice of its own: a touch reports the position through
 * `onSelect`, and `shown` comes back from outside.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { MemberPhoto } from '#/components/MemberPhoto';
import { useSettled } from '#/components/useSettled';
import type { credentialListItem } from '#/database/schemas';
import { theme } from '#/utils/theme';

type Props = { family: credentialListItem[]; shown: number; onSelect: (card: number) => void };

/** The family's photos below the cards. A touch shows that person's card. */
export function FamilyPhotos({ family, shown, onSelect }: Props) {
  const settled = useSettled();
  // A single person has nothing to switch between.
  if (family.length < 2) return null;
  // The row is there before the photos are. Its least height of 60 equals that of one touch area,
  // so the cards above do not jump when a single line of photos comes in.
  return (
    <View style={styles.row}>
      {(settled ? family : []).map((member, i) => (
        <Pressable
          key={member.user.credencial}
          role="button"
          aria-label={`Credencial de ${member.user.nomeDoCredenciado}`}
          aria-current={i === shown ? 'page' : undefined}
          accessibilityState={{ selected: i === shown }}
          onPress={() => onSelect(i)}
          style={styles.touch}
        >
          <MemberPhoto member={member} size={44} ring={i === shown ? 'black' : 'white'} />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: theme.space.s,
  },
  touch: { minWidth: 60, minHeight: 60, alignItems: 'center', justifyContent: 'center' },
});
