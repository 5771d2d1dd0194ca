import { Directory, File } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import { passingFolder } from '#/platform/passingFiles';
import { toast } from '#/platform/toast';

export type GivenFile = {
  /** With its ending. */
  name: string;
  /** A data address. */
  content: string;
};

const typeOf = (content: string) => /^data:([^;,]+)/.exec(content)?.[1] ?? 'application/octet-stream';
const base64Of = (content: string) => content.slice(content.indexOf(',') + 1);

/** Where the choice begins: Android gives no app the folder of the downloads. */
const DOCUMENTS = 'content://com.android.externalstorage.documents/document/primary%3ADocuments';

/** Puts a file among the person's own, where the person chooses. */
export async function saveFile(given: GivenFile): Promise<void> {
  let folder: Directory;
  try {
    folder = await Directory.pickDirectoryAsync(DOCUMENTS);
  } catch (error) {
    // The smallest phones have no choice of folders; another app can keep the file.
    return /cancel/i.test(String(error)) ? undefined : shareFile(given);
  }
  const { name, content } = given;
  try {
    await folder.createFile(name, typeOf(content)).write(base64Of(content), { encoding: 'base64' });
    toast('Arquivo salvo no celular.');
  } catch {
    toast('Não foi possível salvar o arquivo. Veja se ainda há espaço no celular.');
  }
}

/** Offers a file to other apps. It stays until the session ends: the chosen app may read it much later. */
export async function shareFile({ name, content }: GivenFile): Promise<void> {
  try {
    const file = new File(await passingFolder(), name);
    await file.write(base64Of(content), { encoding: 'base64' });
    await shareAsync(file.uri, { mimeType: typeOf(content), dialogTitle: name });
  } catch {
    toast('Não foi possível compartilhar o arquivo. Tente de novo.');
  }
}
