/** The other pages of this browser that have the app open. A phone has none. */
export const otherPages = {
  /** Somebody has logged in or out here. */
  tellSession: () => {},
  onSession: (_listener: () => void) => {},
};
