import { blobAddress } from '#/utils/blobAddress';
import { covered } from '#/utils/covered';
import { pickedFile } from '#/utils/pickedFile';
import type { hasCamera as camera, latePhoto as late, pickFile as native, Source } from './pickFile';

export const hasCamera: typeof camera = () => 'capture' in HTMLInputElement.prototype;

/** The cutter is loaded when a photo is chosen. A kind of picture that this browser can't show goes as it is. */
const edited = async (photo: File) => {
  try {
    return await (await import('./editPhoto.web')).editPhoto(photo);
  } catch {
    return photo;
  }
};

export const latePhoto: typeof late = async () => null;

async function ready(file: File, source: Source, whole: boolean) {
  const chosen = whole || source === 'document' ? file : await edited(file);
  if (!chosen) return null;
  const { name, type: mime, size } = chosen;
  const base64 = source === 'document' ? '' : await blobAddress(chosen).catch(() => '');
  return pickedFile({ name, filePath: URL.createObjectURL(chosen), base64, mime, size });
}

export const pickFile: typeof native = async (source, { whole = false } = {}) => {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = source === 'document' ? 'application/pdf' : 'image/*';
  if (source === 'camera') input.capture = 'environment';
  const file = await new Promise<File | undefined>((resolve) => {
    input.onchange = () => resolve(input.files?.[0]);
    input.oncancel = () => resolve(undefined);
    input.click();
  });
  // Not before: older browsers don't tell that their window was closed.
  return file ? covered(ready(file, source, whole)) : null;
};
