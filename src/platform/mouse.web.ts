/**
 * Asked once, when the module loads: is the main pointer precise?
 */
export const hasMouse = matchMedia('(pointer: fine)').matches;
