/**
 * For a field whose text is written anew as it changes: a digit corrected in the middle leaves the caret there.
 * Android sees to that by itself.
 */
export function keepCaret() {}
