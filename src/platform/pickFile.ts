import type { ImagePickerOptions } from 'expo-image-picker';
import { type PickedFile, pickedFile } from '#/utils/pickedFile';

export type Source = 'gallery' | 'camera' | 'document';

/** The member cuts the photo to what matters, which also keeps it small. */
const options: ImagePickerOptions = {
  mediaTypes: ['images'],
  allowsEditing: true,
  quality: 0.5,
  base64: true,
};

// The libraries are loaded when a file is chosen: the dialog that asks for it is there from the start.
const sizeOf = async (uri: string) => new (await import('expo-file-system')).File(uri).size ?? 0;

async function photo(source: Source): Promise<PickedFile | null> {
  const picker = await import('expo-image-picker');
  if (source === 'camera' && !(await picker.requestCameraPermissionsAsync()).granted) return null;
  const launch = source === 'camera' ? picker.launchCameraAsync : picker.launchImageLibraryAsync;
  const asset = (await launch(options)).assets?.[0];
  if (!asset) return null;
  const { uri, fileName, fileSize, mimeType = 'image/jpeg', base64 } = asset;
  return pickedFile({
    name: fileName ?? uri.split('/').at(-1)!,
    filePath: uri,
    base64: `data:${mimeType};base64,${base64}`,
    mime: mimeType,
    size: fileSize ?? (await sizeOf(uri)),
  });
}

async function document(): Promise<PickedFile | null> {
  const { getDocumentAsync } = await import('expo-document-picker');
  const asset = (await getDocumentAsync({ type: 'application/pdf' })).assets?.[0];
  if (!asset) return null;
  const { name, uri, mimeType = 'application/pdf', size } = asset;
  return pickedFile({
    name,
    filePath: uri,
    base64: '',
    mime: mimeType,
    size: size ?? (await sizeOf(uri)),
  });
}

/** Lets the member choose a file; gives nothing when none was chosen. */
export async function pickFile(source: Source): Promise<PickedFile | null> {
  try {
    return await (source === 'document' ? document() : photo(source));
  } catch {
    return null;
  }
}
