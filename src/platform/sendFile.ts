import { passingFolder } from '#/platform/passingFiles';

/** A file as the one part of a form. */
export type FilePart = {
  /** What the form calls it. */
  field: string;
  /** As the server is told it. */
  name: string;
  mime: string;
  /** Where the file lies, or its content as a data address. */
  filePath: string;
};

type Way = {
  headers: Record<string, string>;
  signal: AbortSignal;
  /** Called again and again while the file goes out. */
  onProgress: () => void;
};

/** Sends a file from where it lies, without holding it in memory: photos are larger than what cheap phones have left. */
export async function sendFile(
  address: string,
  { field, name, mime, filePath }: FilePart,
  { headers, signal, onProgress }: Way,
): Promise<Pick<Response, 'ok' | 'status' | 'text'>> {
  const { File, UploadType } = await import('expo-file-system');
  const folder = await passingFolder();
  try {
    // The server is told the name that the file has on the phone, and a picked document has a random one. Android
    // opens no file with one of these signs in its name.
    const file = new File(folder, name.replace(/[/\\[\]|^]/g, '-'));
    const isContent = filePath.startsWith('data:');
    if (isContent) await file.write(filePath.slice(filePath.indexOf(',') + 1), { encoding: 'base64' });
    else await new File(filePath).copy(file);
    const { status, body } = await file
      .createUploadTask(address, {
        uploadType: UploadType.MULTIPART,
        fieldName: field,
        mimeType: mime,
        headers,
        signal,
        onProgress,
      })
      .uploadAsync();
    return { status, ok: status >= 200 && status < 300, text: async () => body };
  } finally {
    if (folder.exists) folder.delete();
  }
}
