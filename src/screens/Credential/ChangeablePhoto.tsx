/*
 * Shows a member's photo and, if there is a whole picture to cut from, lets the user choose
 * another part of it. The cropper hands the new picture to `save`, which sends it and then reads
 * the family's records again. The cropper closes only when the change is known to be stored.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '#/components/Icon';
import { MemberPhoto } from '#/components/MemberPhoto';
import { PhotoCropper } from '#/components/PhotoCropper';
import { familySync } from '#/contexts/familySync';
import { RealmHelper } from '#/database/RealmHelper';
import type { credentialListItem } from '#/database/schemas';
import { toast } from '#/platform/toast';
import { saysYes } from '#/services/call';
import { exhibitionService } from '#/services/credential';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

/** Returns whether the photo was saved. If the answer got lost, the family's records tell. */
async function savePhoto({ user, croppedProfileImage }: credentialListItem, foto: string) {
  const { credencial } = user;
  const answer = await exhibitionService.updateCroppedImageProfile({
    query: { credencial },
    body: { credencial, foto },
  });
  // The sync must end before the rows are read, or they would still hold the state from before the
  // upload.
  await familySync();
  const rows = await RealmHelper.getUserList();
  const stored = rows.find(({ credential }) => credential === credencial)?.croppedProfileImage;
  // `croppedProfileImage` was taken from the record when the call began, so it is still the old
  // picture. If it was 'A' and the row now has 'B', the upload counts as saved even without a yes.
  // With 'A' again, or no picture at all, only the answer decides.
  return saysYes(answer) || (!!stored && stored !== croppedProfileImage);
}

/** The photo on a credential. A touch opens the whole photo, to choose another part of it. */
export function ChangeablePhoto({ member, size }: { member: credentialListItem; size: number }) {
  const [cropping, setCropping] = useState(false);
  const { imageProfile, user } = member;
  const photo = (
    <MemberPhoto member={member} size={size} ring="white" label={`Foto de ${user.nomeDoCredenciado}`} />
  );
  // Without a whole picture there is nothing to crop, so the photo is shown without touch or
  // pencil. The return stands after `useState`, since hooks must run on every render.
  if (!imageProfile) return photo;

  const save = async (foto: string) => {
    // After a failure the cropper stays open, so the user can try again or cancel.
    if (await savePhoto(member, foto)) setCropping(false);
    else toast(strings.requestError.unavailableService);
  };

  return (
    <>
      <Pressable role="button" aria-label="Editar foto" onPress={() => setCropping(true)}>
        {photo}
        <View style={styles.sign}>
          <Icon name="pencil" size={20} />
        </View>
      </Pressable>
      {cropping && <PhotoCropper photo={imageProfile} onCropped={save} onCancel={() => setCropping(false)} />}
    </>
  );
}

const styles = StyleSheet.create({
  sign: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: theme.colors.white,
  },
});
