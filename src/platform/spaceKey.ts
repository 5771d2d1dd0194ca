/** What a box or a choice is given so that the space bar ticks it, where there is a keyboard. */
export const spaceKey = (_act: () => void): object => ({});
