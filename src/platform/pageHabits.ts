/** In a browser: the wheel and the keys do what they do on any other page, wherever the mouse and the focus are. */
export const takeUpPageHabits = (): void => {};
