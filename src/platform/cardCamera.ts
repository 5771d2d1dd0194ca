import { keyValue } from '#/platform/keyValue';
import { deletePassingFiles } from '#/platform/passingFiles';
import { takePhoto } from '#/platform/takePhoto';
import { keyStorage } from '#/utils/keyStorage';

async function deletePhoto() {
  await deletePassingFiles(['ImagePicker']);
  await keyValue.remove(keyStorage.cardPhoto);
}

// If the phone ended the app while the camera was open, the photo is deleted here: every start loads this file.
keyValue.get(keyStorage.cardPhoto).then((left) => void (left && deletePhoto()));

/**
 * Gives the lines that the phone reads on a photo of a card; none when no photo was taken. They are read on the phone,
 * and the photo is deleted at once.
 */
async function read(): Promise<string[]> {
  await keyValue.set(keyStorage.cardPhoto, 'left');
  try {
    const photo = await takePhoto({ mediaTypes: ['images'], quality: 1 });
    if (!photo) return [];
    const { extractTextFromImage } = await import('expo-text-extractor');
    return await extractTextFromImage(photo.uri);
  } finally {
    await deletePhoto();
  }
}

export const cardCamera: { read?: typeof read } = { read };
