/**
 * Gives a new list without the value if it was there, otherwise with it added at the end; the list
 * passed in stays as it was.
 */
export const toggled = <T>(list: T[], one: T) =>
  list.includes(one) ? list.filter((other) => other !== one) : [...list, one];
