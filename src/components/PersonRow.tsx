import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckRow } from '#/components/CheckRow';
import { MemberPhoto, type Photo } from '#/components/MemberPhoto';
import { TolvText } from '#/components/tolvText';
import { theme } from '#/utils/theme';

/** With an `onPress` the person can be chosen. Children are text buttons below the name. */
type Props = Partial<ComponentProps<typeof CheckRow>> & {
  photo: Photo;
  name: string;
  /** Holder, dependent, or what else is to be said. */
  detail?: string;
  size?: number;
};

/** A person: photo, name, and whether they come along. Several stand in `Rows`. */
export function PersonRow({
  photo,
  name,
  detail,
  size = 64,
  checked = false,
  barred,
  onPress,
  children,
}: Props) {
  const person = (
    <>
      <MemberPhoto member={photo} size={size} />
      <View style={styles.words}>
        <TolvText style={theme.text.name}>{name}</TolvText>
        {!!detail && <TolvText>{detail}</TolvText>}
        {children}
      </View>
    </>
  );
  if (!onPress) return <View style={styles.row}>{person}</View>;
  return (
    <CheckRow checked={checked} barred={barred} onPress={onPress}>
      {person}
    </CheckRow>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.space.m, paddingVertical: theme.gap },
  words: { flex: 1 },
});
