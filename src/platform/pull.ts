/** Whether a list can be pulled down to be read again. Where it can't, it has a button for that. */
export const canPull = true;
