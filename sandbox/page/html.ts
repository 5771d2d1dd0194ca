export const escaped = (value: unknown) =>
  String(value ?? '')
    .replaceAll('&', '&amp;')
    .replaceAll('<', '&lt;')
    .replaceAll('"', '&quot;');

/** A list, or a few words in the place of an empty one. */
export const list = (items: string[], empty = '') =>
  items.length ? `<ul>${items.join('')}</ul>` : `<p>${empty}</p>`;
