import { DozaraDate } from './DozaraDate';

type Text = string | null | undefined;

/** Of a time at which something ends: a night shift ends on another day than the one that its date names. */
export function describeLastDay(day: Text, end: Text): string | undefined {
  const [first, last] = [day, end].map((text) => text?.match(/^\d{4}-\d\d-\d\d(T24:00)?/)?.[0]);
  // Long lists ask for each of their rows, and most end on the day on which they begin.
  if (!first || !last || first === last) return undefined;
  const days = new DozaraDate(last).daysSince(new DozaraDate(first));
  if (days <= 0) return undefined;
  return days === 1 ? 'next day' : `${days} days later`;
}

/** Such as "7:00 am, next day". */
export function withLastDay(time: string, day: Text, end: Text): string {
  const lastDay = time && describeLastDay(day, end);
  return lastDay ? `${time}, ${lastDay}` : time;
}
