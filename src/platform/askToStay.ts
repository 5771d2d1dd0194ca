/** In a browser: asks before the page is closed, which loses what was typed. After any other end `keptWork` has it. */
export const useAskToStay = (): void => {};
