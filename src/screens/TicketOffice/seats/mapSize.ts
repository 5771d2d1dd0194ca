import { hasMouse } from '#/platform/mouse';
import { type Code, isSame } from '#/services/ticketRecords';
import { MAX_WIDTH } from '#/utils/metrics';

/** Drawings that are much wider than the others, as a part of the screen's width. */
const widths: Record<string, number> = {
  '63000000000006310': 2.35,
  '63000000000006320': 1.35,
  '63000000000006330': 1.35,
};

/** The screen's height divided by this is the map's least height. */
const parts: Record<string, number> = {
  '63000000000006320': 1.7,
  '63000000000006330': 1.6,
  '66000000000006610': 1.6,
  '52000000000005200': 1.8,
  '66000000000006600': 1.8,
  '70000000000000700': 1.8,
};

type Size = { width: number; height: number };

/** The drawing is as wide as the screen, but for a margin. */
const WHOLE = 0.88;

/** The width of a venue's drawing, and the least height of the map. With a mouse it begins whole. */
export function mapSize(venue: Code | undefined, unit: Code | undefined, { width, height }: Size): Size {
  const id = String(venue);
  const usual = isSame(unit, 63) ? 2.35 : WHOLE;
  const part = hasMouse ? WHOLE : (widths[id] ?? usual);
  return { width: Math.min(width, MAX_WIDTH) * part, height: height / (parts[id] ?? 1.9) };
}
