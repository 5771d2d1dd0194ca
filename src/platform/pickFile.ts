import type { ImagePickerOptions } from 'expo-image-picker';
import { deletePassingFiles, passingFolder } from '#/platform/passingFiles';
import { takePhoto } from '#/platform/takePhoto';
import { tellFileLost } from '#/platform/tellFileLost';
import { toast } from '#/platform/toast';
import { covered } from '#/utils/covered';
import { type PickedFile, pickedFile } from '#/utils/pickedFile';

export type Source = 'gallery' | 'camera' | 'document';

/** Browsers on a computer would open the window for files in place of a camera. */
export const hasCamera = () => true;

const options: ImagePickerOptions = { mediaTypes: ['images'], quality: 0.5, base64: true };

/** Writes the photo to a file of the app's own; those of the picker are deleted. */
async function taken(base64?: string | null): Promise<PickedFile | null> {
  if (!base64) return null;
  // The picker's own files are several and may be PNG; the content that it hands over is always JPEG.
  const { File } = await import('expo-file-system');
  const time = new Date().toTimeString().slice(0, 8).replaceAll(':', '');
  const file = new File(await passingFolder(), `foto-${time}.jpg`);
  await file.write(base64, { encoding: 'base64' });
  const mime = 'image/jpeg';
  const content = `data:${mime};base64,${base64}`;
  return pickedFile({ name: file.name, filePath: file.uri, base64: content, mime, size: file.size });
}

// The libraries are loaded when a file is chosen: the dialog that asks for it is there from the start.
async function photo(source: Source, allowsEditing: boolean): Promise<PickedFile | null> {
  // A photo left by an earlier run must not be taken for this one.
  await deletePassingFiles(['ImagePicker']);
  const wanted = { ...options, allowsEditing };
  try {
    if (source === 'camera') return await taken((await takePhoto(wanted))?.base64);
    const { launchImageLibraryAsync } = await import('expo-image-picker');
    return await taken((await launchImageLibraryAsync(wanted)).assets?.[0]?.base64);
  } finally {
    await deletePassingFiles(['ImagePicker']);
  }
}

async function document(): Promise<PickedFile | null> {
  const { getDocumentAsync } = await import('expo-document-picker');
  const asset = (await getDocumentAsync({ type: 'application/pdf' })).assets?.[0];
  if (!asset) return null;
  const { name, uri, mimeType = 'application/pdf' } = asset;
  const { File } = await import('expo-file-system');
  return pickedFile({ name, filePath: uri, base64: '', mime: mimeType, size: new File(uri).size });
}

/** The newest photo in the picker's folder. After a restart the picker itself does not always tell of it. */
async function leftPhoto() {
  const { Directory, File, Paths } = await import('expo-file-system');
  const folder = new Directory(Paths.cache, 'ImagePicker');
  const files = folder.exists ? folder.list().filter((one) => one instanceof File) : [];
  const [newest] = files
    .filter(({ size }) => size)
    .sort((one, other) => other.modificationTime! - one.modificationTime!);
  if (!newest) return;
  // The camera only notes how it was held; here the photo is turned.
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const image = await ImageManipulator.manipulate(newest.uri).renderAsync();
  const { quality: compress } = options;
  return (await image.saveAsync({ format: SaveFormat.JPEG, compress, base64: true })).base64;
}

async function pendingPhoto() {
  const { getPendingResultAsync } = await import('expo-image-picker');
  const result = await getPendingResultAsync();
  return taken(result && 'assets' in result ? result.assets?.[0]?.base64 : await leftPhoto());
}

/**
 * The photo that was taken while the phone had ended the app. What was chosen among the photos or documents is lost
 * then: the member is told to choose again.
 */
export async function latePhoto(): Promise<PickedFile | null> {
  const pending = pendingPhoto().catch(() => null);
  const photo = await covered(pending.finally(() => deletePassingFiles(['ImagePicker', 'ImageManipulator'])));
  if (!photo) await tellFileLost();
  return photo;
}

/**
 * Lets the member choose a file; gives nothing when none was chosen. Photos are cut to what matters, which also keeps
 * them small, unless they are wanted `whole`. Nobody goes on before what was chosen is there.
 */
export async function pickFile(source: Source, { whole = false } = {}): Promise<PickedFile | null> {
  try {
    return await covered(source === 'document' ? document() : photo(source, !whole));
  } catch {
    toast('Não foi possível abrir o arquivo. Tente de novo.');
    return null;
  }
}
