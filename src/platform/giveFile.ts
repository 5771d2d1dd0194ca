import { Directory, File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';

export type GivenFile = {
  /** With its ending. */
  name: string;
  /** A data address. */
  content: string;
};

const typeOf = (content: string) => /^data:([^;,]+)/.exec(content)?.[1] ?? 'application/octet-stream';
const base64Of = (content: string) => content.slice(content.indexOf(',') + 1);

/** Puts a file among the person's own, where the person chooses. */
export async function saveFile({ name, content }: GivenFile): Promise<void> {
  try {
    const folder = await Directory.pickDirectoryAsync();
    await folder.createFile(name, typeOf(content)).write(base64Of(content), { encoding: 'base64' });
  } catch {
    // The person chose no folder.
  }
}

/** Offers a file to other apps; nothing of it stays here. */
export async function shareFile({ name, content }: GivenFile): Promise<void> {
  const folder = new Directory(Paths.cache, `share-${Date.now()}`);
  try {
    folder.create();
    const file = new File(folder, name);
    await file.write(base64Of(content), { encoding: 'base64' });
    await shareAsync(file.uri, { mimeType: typeOf(content), dialogTitle: name });
  } catch {
    // The person closed the sheet.
  } finally {
    if (folder.exists) folder.delete();
  }
}
