/*
 * Cuts and resizes in one step, by drawing the square onto a canvas of the wanted size.
 */
import type { cropPhoto as native } from './cropPhoto';

export const cropPhoto: typeof native = async (photo, { x, y, size }, output) => {
  const image = new Image();
  image.src = photo;
  // Until it is decoded there may be nothing to draw.
  await image.decode();
  const canvas = document.createElement('canvas');
  canvas.width = output;
  canvas.height = output;
  canvas.getContext('2d')!.drawImage(image, x, y, size, size, 0, 0, output, output);
  return canvas.toDataURL('image/jpeg', 0.9);
};
