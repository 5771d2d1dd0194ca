/** Does something later that a browser needs and an installed app does not. */
export const whenBrowserIsIdle = (_act: () => void): void => {};
