/**
 * Build settings. Without any, the app talks to the sandbox on this machine.
 * Metro replaces each `process.env.EXPO_PUBLIC_…` by its value, so every name stands here in full.
 */
const sandbox = process.env.EXPO_PUBLIC_SANDBOX_URL || 'http://127.0.0.1:4010/';

export const config = {
  /** Member API. */
  BASE_URL: process.env.EXPO_PUBLIC_BASE_URL || `${sandbox}membro/`,
  /** Dining halls, attendance desk and the member's bookings. */
  BASE_URL_TABERNIL: process.env.EXPO_PUBLIC_BASE_URL_TABERNIL || `${sandbox}tabernil/`,
  /** Credential requests. */
  BASE_URL_RENOVACAO: process.env.EXPO_PUBLIC_BASE_URL_RENOVACAO || `${sandbox}credenciamento/`,
  /** Ticket office. */
  BASE_URL_BILHETERIA: process.env.EXPO_PUBLIC_BASE_URL_BILHETERIA || `${sandbox}bilheteria/`,
  /** Static texts, configuration files and terms. */
  BLOB_BASE_URL: process.env.EXPO_PUBLIC_BLOB_BASE_URL || `${sandbox}estatico/`,
  /** The attendance desk's list of units stands below this address. */
  BLOB_ATEND_URL: process.env.EXPO_PUBLIC_BLOB_ATEND_URL || `${sandbox}estatico/`,
  /** Prefix of seat-map pictures that come with a relative path. */
  BLOB_IMAGE_BASE_URL: process.env.EXPO_PUBLIC_BLOB_IMAGE_BASE_URL || `${sandbox}estatico/`,
  /** Postal-code look-up. */
  CEP_URL: process.env.EXPO_PUBLIC_CEP_URL || `${sandbox}cep/`,
  /** Answers the device's public address. */
  IP_URL: process.env.EXPO_PUBLIC_IP_URL || `${sandbox}ip`,
  /** Answers the newest version in the app store; empty: never ask. */
  STORE_VERSION_URL:
    process.env.EXPO_PUBLIC_STORE_VERSION_URL ??
    (process.env.EXPO_PUBLIC_BASE_URL ? '' : `${sandbox}loja/versao`),
  /** Receives crash reports; empty: they go to the development log. */
  CRASH_REPORT_URL: process.env.EXPO_PUBLIC_CRASH_REPORT_URL || '',
  /** Sends the bookings list and the attendance desk to the member API instead. */
  TABERNIL_OLD_URL: process.env.EXPO_PUBLIC_TABERNIL_OLD_URL === 'true',
};

/** Switches that choose screens. */
export const featureFlags = {
  ATIVAR_LOGIN_NOVO: process.env.EXPO_PUBLIC_ATIVAR_LOGIN_NOVO === 'true',
  ATIVAR_FLUXO_EDICAO: process.env.EXPO_PUBLIC_ATIVAR_FLUXO_EDICAO !== 'false',
};
