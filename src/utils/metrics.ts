/** On a wide browser window the app keeps a phone's width. */
export const MAX_WIDTH = 480;
