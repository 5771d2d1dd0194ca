/**
 * One-shot flags and handles that screens hand each other. Nothing tells of a change: a reader looks
 * when it opens or gains focus. Gone when the app ends.
 */
export const global = {
  setVisibleGlobalLoading: null as ((visible: boolean) => void) | null,
  hasAnotherDeviceLogin: false,
  deviceName: '',
  accessDate: '',
};

/** The whole app is covered until this is done. */
export async function covered<T>(work: Promise<T>): Promise<T> {
  global.setVisibleGlobalLoading?.(true);
  try {
    return await work;
  } finally {
    global.setVisibleGlobalLoading?.(false);
  }
}

const initial = { ...global };

/** Back to the first values, but for the handle of what is mounted. */
export function resetGlobal() {
  const { setVisibleGlobalLoading } = global;
  Object.assign(global, initial, { setVisibleGlobalLoading });
}
