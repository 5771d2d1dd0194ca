/** What a list of choices is given so that the arrow keys lead from one to the next, where there is a keyboard. */
export const arrowKeys: object = {};
