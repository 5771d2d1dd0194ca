import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { passingFolder } from '#/platform/passingFiles';

type Square = { x: number; y: number; size: number };

/** Cuts a square out of a photo, both as data addresses. Leaves no file behind. */
export async function cropPhoto(photo: string, { x, y, size }: Square, output: number): Promise<string> {
  const folder = await passingFolder();
  // A hair more than the photo's own side is refused.
  const side = Math.floor(size);
  const whole = new File(folder, 'whole.jpg');
  let cut: File | undefined;
  try {
    await whole.write(photo.slice(photo.indexOf(',') + 1), { encoding: 'base64' });
    const image = await ImageManipulator.manipulate(whole.uri)
      .crop({ originX: x, originY: y, width: side, height: side })
      .resize({ width: output, height: output })
      .renderAsync();
    const saved = await image.saveAsync({ format: SaveFormat.JPEG, compress: 0.9, base64: true });
    cut = new File(saved.uri);
    return `data:image/jpeg;base64,${saved.base64}`;
  } finally {
    for (const left of [cut, folder]) if (left?.exists) left.delete();
  }
}
