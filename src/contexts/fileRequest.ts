import { create } from 'zustand';
import { on } from '#/utils/events';
import type { PickedFile } from '#/utils/pickedFile';

/** What may be attached: photos, documents, or with an empty list both. */
export type UploadKinds = ('foto' | 'arquivo')[];

type Request = { kinds: UploadKinds; answer: (file: PickedFile | null) => void };

/** The request that the file dialog shows. */
export const useFileRequest = create<Request | null>(() => null);

// The request was that of the person who has just gone.
on('sessionEnded', () => {
  useFileRequest.getState()?.answer(null);
  useFileRequest.setState(null, true);
});

/** Asks the member for a file. Gives nothing when none was chosen. */
export const requestFile = (kinds: UploadKinds = []) =>
  new Promise<PickedFile | null>((resolve) => {
    useFileRequest.getState()?.answer(null);
    useFileRequest.setState({ kinds, answer: resolve }, true);
  });
