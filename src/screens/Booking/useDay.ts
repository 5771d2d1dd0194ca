import { useState } from 'react';
import { formatDateSendApi } from '#/utils/dateUtils';

/**
 * The day whose times show: the first free one until the person chooses another. It stays when it becomes full, or they
 * could book a time of another day without noticing. Only after the day is `over` the next free one replaces it.
 */
export function useDay(free: string[]) {
  'use no memo'; // The compiler would keep the date of the first picture.
  const [first] = free;
  const [{ day, over }, setDay] = useState<{ day: string; over?: string }>({ day: first ?? '' });
  const isOver = day <= formatDateSendApi(new Date()) && !free.includes(day);
  if (first && isOver) setDay({ day: first, over: day });
  return { day, over, onChange: (chosen: string) => setDay({ day: chosen }) };
}
