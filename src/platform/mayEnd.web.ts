/**
 * In a browser, going behind another app counts as no ending.
 */
export const mayEnd = false;
