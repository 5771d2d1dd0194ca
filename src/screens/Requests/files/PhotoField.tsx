/*
 * Shows a round photo and lets the user replace it or cut it anew. A touch on the circle opens a
 * dialog, and whichever way is chosen there, an advice text has to be accepted first. The photo
 * then goes into `cropping`, and as long as that is set the cropper is on the screen. Its result
 * leaves through `crop`, which hands it to `change`; the photo itself is held by the caller and
 * comes back as `face` and `whole`.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Dialog } from '#/components/Dialog';
import { Icon } from '#/components/Icon';
import { PhotoCropper } from '#/components/PhotoCropper';
import { Touch } from '#/components/Touch';
import { TolvText } from '#/components/tolvText';
import { useLatePhoto } from '#/contexts/useLatePhoto';
import { hasCamera, pickFile, type Source } from '#/platform/pickFile';
import { Picture } from '#/platform/picture';
import { toast } from '#/platform/toast';
import type { usePhoto } from '#/screens/Requests/files/photos';
import { messageOf, useFlow } from '#/screens/Requests/flows';
import { showRequestText } from '#/screens/Requests/showRequestText';
import { useStepState } from '#/screens/Requests/steps/useStepState';
import { fetchFile } from '#/services/dataAddress';
import { useOwnFile } from '#/services/ownFile';
import type { PickedFile } from '#/utils/pickedFile';
import { theme } from '#/utils/theme';

/**
 * The `size` given to the cropper, independent of how large the circle is drawn.
 */
const EDGE = 500;
const LARGEST = 280;

type Props = Pick<ReturnType<typeof usePhoto>, 'face' | 'whole' | 'change'>;

/** The round photo of a credential: taken, chosen, or cut anew. */
export function PhotoField({ face, whole, change }: Props) {
  const flow = useFlow();
  // While `face` is set but this is still empty, the circle stays blank instead of inviting the
  // user to define a photo.
  const shown = useOwnFile(face);
  // 70 % of the window's width, up to `LARGEST`: a window 360 wide gives 252, and from 400 on it
  // stays at 280.
  const size = Math.min(LARGEST, useWindowDimensions().width * 0.7);
  const [asking, setAsking] = useState(false);
  /** `isNew`: it was chosen just now, so the whole photo is sent too. */
  const [cropping, setCropping] = useStepState<{ photo: string; isNew: boolean } | null>('cropping', null);
  const cropNew = (photo: PickedFile) => setCropping({ photo: photo.base64, isNew: true });
  // A photo that arrives late takes the same way as one just picked, through `cropNew`, so it
  // counts as new.
  const askFor = useLatePhoto(useStepState('photo/askedFor', ''), cropNew);

  // Closes the dialog before the advice appears, and is true only if that is left by its action
  // button. As `advice` is spread last, a `botao2` of its own replaces "Continuar".
  const advised = async (code: string) => {
    setAsking(false);
    const advice = await messageOf(flow, `FOTO_${code}_ORIENTACAO`);
    return (await showRequestText({ botao2: 'Continuar', ...advice })) === 'action';
  };
  const pick = (source: Source, code: string) => async () => {
    if (!(await advised(code))) return;
    // Set before the picker opens and cleared as soon as it returns, with or without a photo. The
    // mark therefore remains only while an answer is outstanding.
    askFor('photo');
    const photo = await pickFile(source, { whole: true });
    askFor('');
    if (photo) cropNew(photo);
  };
  const edit = async () => {
    if (!(await advised('MELHORAR_ENQUADRAMENTO'))) return;
    // The whole photo is preferred because a new cut can then reach beyond the old one. `face` is
    // there whenever `whole` is not, since EDITAR is offered only with a face.
    const address = whole ?? face!;
    try {
      // A `data:` address already carries the photo; others are fetched first. If that fails,
      // `cropping` stays null and the present photo is kept.
      const photo = address.startsWith('data:') ? address : await fetchFile(address);
      setCropping({ photo, isNew: false });
    } catch {
      toast('Não foi possível abrir esta foto.');
    }
  };
  const crop = (cut: string) => {
    // After EDITAR `whole` is undefined, as only the cut has changed.
    change({ face: cut, whole: cropping!.isNew ? cropping!.photo : undefined });
    setCropping(null);
  };
  return (
    <>
      <Touch
        aria-label={face ? 'Trocar a foto' : 'Definir a foto'}
        onPress={() => setAsking(true)}
        style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }]}
      >
        {face ? (
          shown && <Picture uri={shown} />
        ) : (
          <View style={styles.empty}>
            <Icon name="camera" size={size / 4} />
            <TolvText style={styles.hint}>Clique aqui para definir sua foto</TolvText>
          </View>
        )}
      </Touch>
      <TolvText style={styles.hint}>Clique sobre a imagem para ver as ações para a foto</TolvText>
      <Dialog
        visible={asking}
        title="Foto"
        onDismiss={() => setAsking(false)}
        buttons={[
          ...(hasCamera() ? [{ title: 'TIRAR FOTO', onPress: pick('camera', 'TIRAR_FOTO') }] : []),
          { title: 'CARREGAR FOTO', onPress: pick('gallery', 'CARREGAR_FOTO') },
          ...(face ? [{ title: 'EDITAR', onPress: edit }] : []),
        ].map((button) => ({ ...button, look: 'secondary' }))}
      >
        {null}
      </Dialog>
      {cropping && (
        <PhotoCropper
          photo={cropping.photo}
          size={EDGE}
          onCropped={crop}
          onCancel={() => setCropping(null)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  circle: {
    alignSelf: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: theme.colors.muted,
    backgroundColor: theme.colors.grey,
  },
  empty: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: theme.space.l,
    gap: theme.space.s,
  },
  hint: { textAlign: 'center' },
});
