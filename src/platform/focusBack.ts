/** In a browser: gives the focus back to what had it before something opened over it. On a phone nothing has it. */
export const useFocusBack = (_isOpen: boolean): void => {};
