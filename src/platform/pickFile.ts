import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';
import {
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { type PickedFile, pickedFile } from '#/utils/pickedFile';

export type Source = 'gallery' | 'camera' | 'document';

/** The member cuts the photo to what matters, which also keeps it small. */
const options: ImagePickerOptions = {
  mediaTypes: ['images'],
  allowsEditing: true,
  quality: 0.5,
  base64: true,
};

async function photo(launch: typeof launchCameraAsync): Promise<PickedFile | null> {
  const asset = (await launch(options)).assets?.[0];
  if (!asset) return null;
  const { uri, fileName, fileSize, mimeType = 'image/jpeg', base64 } = asset;
  return pickedFile({
    name: fileName ?? uri.split('/').at(-1)!,
    filePath: uri,
    base64: `data:${mimeType};base64,${base64}`,
    mime: mimeType,
    size: fileSize ?? new File(uri).size ?? 0,
  });
}

async function document(): Promise<PickedFile | null> {
  const asset = (await getDocumentAsync({ type: 'application/pdf' })).assets?.[0];
  if (!asset) return null;
  const { name, uri, mimeType = 'application/pdf', size } = asset;
  return pickedFile({
    name,
    filePath: uri,
    base64: '',
    mime: mimeType,
    size: size ?? new File(uri).size ?? 0,
  });
}

/** Lets the member choose a file; gives nothing when none was chosen. */
export async function pickFile(source: Source): Promise<PickedFile | null> {
  try {
    if (source === 'document') return await document();
    if (source === 'gallery') return await photo(launchImageLibraryAsync);
    return (await requestCameraPermissionsAsync()).granted ? await photo(launchCameraAsync) : null;
  } catch {
    return null;
  }
}
