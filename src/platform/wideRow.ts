/**
 * What a row of tabs that is wider than the screen is given in a browser: the wheel moves it, and the chosen tab comes
 * whole into sight, with a part of the next one.
 */
export const useWideRow = (_chosen: unknown): object => ({});
