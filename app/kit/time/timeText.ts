/** `hour` as the wheel shows it: 0 to 23, or 1 to 12 beside "AM" and "PM". */
export type TimeComponents = { hour: number; minute: number; ampm: 'AM' | 'PM' };

const TIME = /^0*(1?\d|2[0-3]):0*([1-5]?\d)$/;

/** Times of day travel as texts such as "7:05", "19:30" and "0:00". */
export const isTimeText = (time: string): boolean => TIME.test(time);

export function timeToComponents(time: string, is24Hours: boolean): TimeComponents {
  const [, hours, minutes] = TIME.exec(time) ?? [];
  if (!hours || !minutes) {
    throw new Error('Time must be in format H:mm where H between 0-23 and mm between 00-59');
  }
  const hour = Number(hours);
  const minute = Number(minutes);
  if (is24Hours) return { hour, minute, ampm: 'AM' };
  return { hour: hour % 12 || 12, minute, ampm: hour < 12 ? 'AM' : 'PM' };
}

export function componentsToTime(
  { hour, minute, ampm }: TimeComponents,
  is24Hours: boolean,
): string {
  const afternoon = ampm === 'PM' ? 12 : 0;
  return `${is24Hours ? hour : (hour % 12) + afternoon}:${formatMinute(minute)}`;
}

export const formatHour = (hour: number): string => String(hour);

export const formatMinute = (minute: number): string => String(minute).padStart(2, '0');
