import type { Answer } from '#/services/call';
import type { FileGroup } from '#/services/requestRecords';

/** What became of the files that a step sends. */
export type Sent = {
  groups: FileGroup[];
  /** The first one that could not be sent. */
  unsent?: { name: string; failure: Answer };
};

/** Files of several kinds, one after the other. */
export const inOrder =
  (...uploads: (() => Promise<Sent>)[]) =>
  async (): Promise<Sent> => {
    const groups: FileGroup[] = [];
    for (const upload of uploads) {
      const sent = await upload();
      groups.push(...sent.groups);
      if (sent.unsent) return { groups, unsent: sent.unsent };
    }
    return { groups };
  };
