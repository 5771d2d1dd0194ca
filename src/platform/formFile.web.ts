/*
 * Fetches the picked file's address and wraps the bytes in a `File` with the given name.
 */
import type { formFile as native } from './formFile';

export const formFile: typeof native = async ({ filePath, mime }, name) =>
  new File([await (await fetch(filePath)).blob()], name, { type: mime });
