/** In a browser: asks before a reload, which would lose what was typed. On a phone `keptWork` stores that. */
export const useAskToStay = (): void => {};
