/** For a page that holds what nobody has saved. The phone's own way is `keptWork`. */
export const useAskToStay = (): void => {};
