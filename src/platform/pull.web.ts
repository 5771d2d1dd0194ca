/**
 * In the browser no list can be pulled down to reload.
 */
export const canPull = false;
