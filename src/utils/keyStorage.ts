/** The app's small settings in key-value storage. An empty text counts as absent. */
export const keyStorage = {
  versionNumber: 'versionNumber',
  lastUpdate: 'lastUpdate',
  appReview: 'appReview',
  orderTermAccepted: 'orderTermAccepted',
  mapInstruction: 'mapInstruction',
  addTimeExtraShoppingCartCount: 'addTimeExtraShoppingCartCount',
  timeStarted: 'timeStarted',
  cardFlags: 'cardFlags',
  provedContacts: 'provedContacts',
  cardPhoto: 'cardPhoto',
} as const;

type StorageKey = keyof typeof keyStorage;

/** Deleted when the session ends. */
export const personalKeys: StorageKey[] = [
  'lastUpdate',
  'orderTermAccepted',
  'addTimeExtraShoppingCartCount',
  'timeStarted',
  'cardFlags',
  'provedContacts',
];
