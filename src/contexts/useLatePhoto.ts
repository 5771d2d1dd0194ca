import { useEffect } from 'react';
import { latePhoto } from '#/platform/pickFile';
import type { PickedFile } from '#/utils/pickedFile';

/**
 * For a page that asks for photos: one that was taken while the phone had ended the app is handed over at the next
 * start. The state is one that outlives the app: what a photo is being asked for, or an empty text.
 */
export function useLatePhoto(
  [askedFor, setAskedFor]: readonly [string, (what: string) => void],
  take: (photo: PickedFile, askedFor: string) => void,
) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: only what an earlier run has asked for
  useEffect(() => {
    if (!askedFor) return;
    setAskedFor('');
    latePhoto().then((photo) => photo && take(photo, askedFor));
  }, []);
  return setAskedFor;
}
