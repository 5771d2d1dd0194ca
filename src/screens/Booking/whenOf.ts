import { dayInWords } from '#/components/DayPicker';
import { timeOf } from '#/components/TimesOfDay';
import type { Booking } from '#/screens/Booking/flow';

/** "Qua, 14 Out 2026 - 09:00" */
export const whenOf = ({ day, slot }: Booking) => `${dayInWords(day)} - ${timeOf(slot)}`;
