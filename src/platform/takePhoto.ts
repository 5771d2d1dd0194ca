import type { ImagePickerOptions } from 'expo-image-picker';
import { toast } from '#/platform/toast';

/** Opens the phone's camera. Gives nothing when no photo was taken, also because it is not allowed. */
export async function takePhoto(options: ImagePickerOptions) {
  const picker = await import('expo-image-picker');
  try {
    return (await picker.launchCameraAsync(options)).assets?.[0];
  } catch (error) {
    if ((error as { code?: string }).code !== 'ERR_USER_REJECTED_PERMISSIONS') throw error;
    // Android does not ask a second time. Up to its version 9 a photo needs the storage too.
    const missing = (await picker.getCameraPermissionsAsync()).granted ? 'o armazenamento' : 'a câmera';
    toast(`Para tirar a foto, permita ${missing} nas configurações do celular.`);
  }
}
