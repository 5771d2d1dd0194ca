/** What a lower floor announces and a higher one connects to. */
export type AppEvents = {
  /** A request is about to leave while the device has no connection. */
  offline: undefined;
  /** The stored records of the person or the family group have changed. */
  familyStored: undefined;
  /** The session ended, by whatever road: forget everything that belongs to the person. */
  sessionEnded: undefined;
  /** The server says that this session's credential logged in on another device. */
  sessionTaken: { modelo?: string; horarioEmMillis?: number };
  /** The same person has a new access, got here or in another page of this browser. */
  sessionRenewed: undefined;
  /** Another page of this browser has logged this one's person out. */
  sessionLost: undefined;
  /** The server does not know this session's token any more. */
  tokenRefused: undefined;
  /** The whole app is to be covered, or uncovered again. */
  covered: boolean;
  /** The screen that opens could not be loaded. */
  notLoaded: undefined;
  /** The app ends in a moment. */
  crashed: undefined;
  /** The visitor's registration has become a credential. */
  visitorAccredited: undefined;
};

const listeners = new Set<{ name: keyof AppEvents; listener: (detail: any) => void }>();

/** Listens until the returned function is called. */
export function on<K extends keyof AppEvents>(name: K, listener: (detail: AppEvents[K]) => void): () => void {
  const entry = { name, listener };
  listeners.add(entry);
  return () => listeners.delete(entry);
}

export function emit<K extends keyof AppEvents>(
  name: K,
  ...detail: AppEvents[K] extends undefined ? [] : [AppEvents[K]]
) {
  for (const one of [...listeners]) if (one.name === name) one.listener(detail[0]);
}
