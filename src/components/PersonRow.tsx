import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '#/components/Icon';
import { MemberPhoto, type Photo } from '#/components/MemberPhoto';
import { Tick } from '#/components/Tick';
import { TolvText } from '#/components/tolvText';
import { usePress } from '#/components/usePress';
import { spaceKey } from '#/platform/spaceKey';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

type Props = {
  photo: Photo;
  name: string;
  /** Holder, dependent, or what else is to be said. */
  detail?: string;
  size?: number;
  /** Whether this person is among the chosen ones; a touch on the row changes it. */
  checked?: boolean;
  /** The person can't be chosen: a sign stands for it, and a touch tells why. */
  barred?: boolean;
  onPress?: () => unknown;
  /** Text buttons below the name. */
  children?: ReactNode;
};

/** A person: photo, name, and whether they come along. Several stand in `Rows`. */
export function PersonRow(props: Props) {
  const { photo, name, detail, size = 64, checked = false, barred, onPress, children } = props;
  const isChoice = props.checked !== undefined && !barred;
  const { press } = usePress(onPress, { repeats: isChoice });
  const content = (
    <>
      <MemberPhoto member={photo} size={size} />
      <View style={styles.words}>
        <TolvText style={theme.text.name}>{name}</TolvText>
        {!!detail && <TolvText>{detail}</TolvText>}
        {children}
      </View>
      {barred ? (
        <Icon name="triangle-alert" size={42} color={colors.kumeraBrown} />
      ) : (
        isChoice && (
          <View style={styles.sign}>
            <Tick checked={checked} size={34} color={colors.kumeraBrown} />
          </View>
        )
      )}
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Pressable
      role={isChoice ? 'checkbox' : 'button'}
      aria-checked={isChoice ? checked : undefined}
      onPress={press}
      {...(isChoice && spaceKey(press))}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space.m,
    minHeight: 60,
    paddingVertical: theme.gap,
  },
  pressed: { opacity: 0.6 },
  words: { flex: 1 },
  sign: { width: 42, alignItems: 'center' },
});
