import { DozaraDate } from './DozaraDate';

type Text = string | null | undefined;

/** Of a time at which something ends: a night shift ends on another day than the one that its date names. */
export function describeLastDay(day: Text, end: Text): string | undefined {
  const [first, last] = [day, end].map((text) => text?.match(/^\d{4}-\d\d-\d\d(T24:00)?/)?.[0]);
  const days = first && last ? new DozaraDate(last).daysSince(new DozaraDate(first)) : 0;
  if (days <= 0) return undefined;
  return days === 1 ? 'next day' : `${days} days later`;
}

/** Such as "7:00 am, next day". */
export function withLastDay(time: string, day: Text, end: Text): string {
  const lastDay = time && describeLastDay(day, end);
  return lastDay ? `${time}, ${lastDay}` : time;
}
