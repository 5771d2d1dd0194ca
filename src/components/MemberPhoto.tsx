import { StyleSheet, View } from 'react-native';
import { portrait } from '#/assets/portrait';
import type { credentialListItem } from '#/database/schemas';
import { Picture } from '#/platform/picture';
import { Svg } from '#/platform/svg';
import { useOwnFile } from '#/services/ownFile';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

/** Where a face comes from; a family's member holds both. */
export type Photo = Partial<Pick<credentialListItem, 'imageProfile' | 'croppedProfileImage'>>;

type Props = {
  member: Photo;
  /** Without the ring. */
  size?: number;
  label?: string;
  /** White, for a coloured ground; black around the one that is shown of several. */
  ring?: 'white' | 'black';
};

/** A member's round photo: the cropped one, else the whole one, else a friendly portrait. */
export function MemberPhoto({ member, size = 120, label, ring }: Props) {
  const photo = useOwnFile(member.croppedProfileImage || member.imageProfile || undefined);
  const face = (
    <View style={[styles.frame, { width: size, height: size, borderRadius: size / 2 }]}>
      {photo ? (
        <Picture uri={photo} label={label} />
      ) : (
        <Svg xml={portrait} width="100%" height="100%" label={label} />
      )}
    </View>
  );
  if (!ring) return face;
  const edge = Math.max(2, Math.round(size / 28));
  return (
    <View style={[styles.ring, ring === 'black' ? styles.shown : { padding: edge }, { borderRadius: size }]}>
      {face}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: colors.galleryGray },
  ring: { backgroundColor: theme.colors.white },
  shown: { padding: 3, borderWidth: 3, borderColor: theme.colors.ink },
});
