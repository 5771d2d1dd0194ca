import type { saveFile as nativeSave, shareFile as nativeShare } from './giveFile';

export const saveFile: typeof nativeSave = async ({ name, content }) => {
  const link = document.createElement('a');
  link.href = content;
  link.download = name;
  link.click();
};

export const shareFile: typeof nativeShare = async (given) => {
  const blob = await (await fetch(given.content)).blob();
  const files = [new File([blob], given.name, { type: blob.type })];
  if (!navigator.canShare?.({ files })) return saveFile(given);
  try {
    await navigator.share({ files });
  } catch (failure) {
    // The browser no longer counts the press when the file took long to come; the person may also have closed the sheet.
    if ((failure as Error).name !== 'AbortError') await saveFile(given);
  }
};
