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
  /** Another page of this browser has logged this one's person out. */
  sessionLost: undefined;
  /** The server does not know this session's token any more. */
  tokenRefused: undefined;
  /** The visitor's registration has become a credential. */
  visitorAccredited: undefined;
};

type Listener<K extends keyof AppEvents> = (detail: AppEvents[K]) => void;

const listeners: { [K in keyof AppEvents]?: Set<Listener<K>> } = {};

/** Listens until the returned function is called. */
export function on<K extends keyof AppEvents>(name: K, listener: Listener<K>): () => void {
  const set: Set<Listener<K>> = (listeners[name] as Set<Listener<K>> | undefined) ?? new Set();
  (listeners as Record<K, Set<Listener<K>>>)[name] = set;
  set.add(listener);
  return () => set.delete(listener);
}

export function emit<K extends keyof AppEvents>(
  name: K,
  ...detail: AppEvents[K] extends undefined ? [] : [AppEvents[K]]
) {
  for (const listener of [...((listeners[name] as Set<Listener<K>> | undefined) ?? [])]) {
    listener(detail[0] as AppEvents[K]);
  }
}
