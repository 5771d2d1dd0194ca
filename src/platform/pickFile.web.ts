import { tellFileLost } from '#/platform/tellFileLost';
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

/** Nothing reaches a page that the phone has ended. */
export const latePhoto: typeof late = async () => {
  await tellFileLost();
  return null;
};

async function ready(file: File, source: Source, whole: boolean) {
  const chosen = whole || source === 'document' ? file : await edited(file);
  if (!chosen) return null;
  const { name, type: mime, size } = chosen;
  const content = await blobAddress(chosen).catch(() => '');
  // The address of a blob would end with the page. The number tells apart two files of the same content.
  const filePath = content.replace(';', `;n=${Math.random()};`) || URL.createObjectURL(chosen);
  return pickedFile({ name, filePath, base64: source === 'document' ? '' : content, mime, size });
}

export const pickFile: typeof native = async (source, { whole = false } = {}) => {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = source === 'document' ? 'application/pdf' : 'image/*';
  if (source === 'camera') input.capture = 'environment';
  // Safari forgets an input that stands in no page, and what was chosen with it.
  input.hidden = true;
  document.body.append(input);
  const file = await new Promise<File | undefined>((resolve) => {
    input.onchange = () => resolve(input.files?.[0]);
    input.oncancel = () => resolve(undefined);
    input.click();
    // Safari before 16.4 and Chrome before 113 don't tell that their window was closed. All but two of them lack this too. It
    // was closed if the page can be touched again and nothing comes: a photo may still be on its way from the cloud.
    if ('isWellFormed' in String.prototype) return;
    const touched = () => setTimeout(resolve, 20_000);
    // Not at once: the touch that opened the window may have been a double tap.
    setTimeout(() => addEventListener('pointerdown', touched, { once: true }), 1000);
  });
  input.remove();
  return file ? covered(ready(file, source, whole)) : null;
};
