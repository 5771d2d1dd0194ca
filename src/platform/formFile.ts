import type { PickedFile } from '#/utils/pickedFile';

/** A picked file as a part of a `FormData`, under the name that the server is told. */
export async function formFile({ filePath, mime }: PickedFile, name: string): Promise<Blob> {
  const { File } = await import('expo-file-system');
  // The phone's own requests read whatever has `bytes`.
  return { name, type: mime, bytes: () => new File(filePath).bytes() } as unknown as Blob;
}
