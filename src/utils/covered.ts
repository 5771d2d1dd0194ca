import { emit } from '#/utils/events';

/** Shows or hides the cover that takes every touch in the whole app. */
export const setVisibleGlobalLoading = (isVisible: boolean) => emit('covered', isVisible);

/** Covers the whole app until this work is done. */
export async function covered<T>(work: Promise<T>): Promise<T> {
  setVisibleGlobalLoading(true);
  try {
    return await work;
  } finally {
    setVisibleGlobalLoading(false);
  }
}
