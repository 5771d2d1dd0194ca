import { useState } from 'react';
import { formatDateSendApi } from '#/utils/dateUtils';

/**
 * The day whose times show: the first free one, or the one that was chosen. It stays when nothing is left on it: the same
 * hours of another day are not what was chosen. Only once it is `over`, the next free one takes its place.
 */
export function useDay(free: string[]) {
  'use no memo'; // The compiler would keep the date of the first picture.
  const [first] = free;
  const [{ day, over }, setDay] = useState<{ day: string; over?: string }>({ day: first ?? '' });
  const isOver = day <= formatDateSendApi(new Date()) && !free.includes(day);
  if (first && isOver) setDay({ day: first, over: day });
  return { day, over, onChange: (chosen: string) => setDay({ day: chosen }) };
}
