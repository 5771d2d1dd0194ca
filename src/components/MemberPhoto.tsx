import { Image, StyleSheet, View } from 'react-native';
import { portrait } from '#/assets/portrait';
import type { credentialListItem } from '#/database/schemas';
import { Svg } from '#/platform/svg';
import { colors } from '#/utils/colors';

type Props = {
  member: Pick<credentialListItem, 'imageProfile' | 'croppedProfileImage'>;
  size?: number;
  label?: string;
};

/** A member's round photo: the cropped one, else the whole one, else a friendly portrait. */
export function MemberPhoto({ member, size = 120, label }: Props) {
  const photo = member.croppedProfileImage || member.imageProfile;
  return (
    <View style={[styles.frame, { width: size, height: size, borderRadius: size / 2 }]}>
      {photo ? (
        <Image
          source={{ uri: photo }}
          style={styles.photo}
          resizeMode="cover"
          aria-label={label}
          alt={label ?? ''}
        />
      ) : (
        <Svg xml={portrait} width="100%" height="100%" label={label} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: colors.galleryGray },
  photo: { width: '100%', height: '100%' },
});
