import type { Directory } from 'expo-file-system';

const OWN = 'passing';

/** The cache folders of the app, of the libraries that pick and cut files, and of the system. */
const folders = [OWN, 'ImagePicker', 'DocumentPicker', 'ImageManipulator', 'image_cache', 'http-cache'];

/** A new folder for a file on its way through the app: picked, shown or shared. */
export async function passingFolder(): Promise<Directory> {
  const { Directory, Paths } = await import('expo-file-system');
  const folder = new Directory(Paths.cache, OWN, `${Date.now()}`);
  folder.create({ intermediates: true, idempotent: true });
  return folder;
}

/** Deletes the files that passed through the app, or only those that one library left. */
export async function deletePassingFiles(names = folders): Promise<void> {
  const { Directory, Paths } = await import('expo-file-system');
  for (const name of names) {
    const folder = new Directory(Paths.cache, name);
    if (folder.exists) folder.delete();
  }
}
