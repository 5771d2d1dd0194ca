/** How long somebody stands at each place of a queue. */
const EACH = 8000;

/** Where somebody stands who has waited since then, on the way through these places; 0: it is their turn. */
export const placeOf = (places: number[], since: number, now: Date) =>
  places[Math.floor((now.getTime() - since) / EACH)] ?? 0;

/** When the last of the places is behind somebody. */
export const turnOf = (places: number[], since: number) => since + places.length * EACH;
