import { DozaraDate, parseTimeString } from 'app/foundation/dates';

/**
 * "7:00" or "19:30", as claims send it, of a time or a date-time of the service. What can't be read goes
 * back as it came: the service knows what it meant.
 */
export function toTimeOfDay(text: string | null | undefined): string | undefined {
  if (!text) return undefined;
  if (text.includes('T')) return new DozaraDate(text).formatAs24hTime();
  const time = parseTimeString(text);
  return time ? `${time.hrs}:${String(time.min).padStart(2, '0')}` : text;
}
