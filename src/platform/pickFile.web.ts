import { pickedFile } from '#/utils/pickedFile';
import type { pickFile as native } from './pickFile';

const dataAddress = (file: File) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });

export const pickFile: typeof native = async (source) => {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = source === 'document' ? 'application/pdf' : 'image/*';
  if (source === 'camera') input.capture = 'environment';
  const file = await new Promise<File | undefined>((resolve) => {
    input.onchange = () => resolve(input.files?.[0]);
    input.oncancel = () => resolve(undefined);
    input.click();
  });
  if (!file) return null;
  const { name, type: mime, size } = file;
  const base64 = source === 'document' ? '' : await dataAddress(file).catch(() => '');
  return pickedFile({ name, filePath: URL.createObjectURL(file), base64, mime, size });
};
