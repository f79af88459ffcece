import { scheduleFormatters } from 'app/kit';

type TimeText = string | null | undefined;

/** "7a-3:30p", or what is known of it. */
export function selfSchedulingFormatScheduleEntryTime(
  start: TimeText,
  end: TimeText,
  timeFormat: string,
): string | undefined {
  const write = (time: string) => scheduleFormatters.formatTimeComponent(time, timeFormat);
  const text = `${start ? write(start) : ''}${end ? `-${write(end)}` : ''}`;
  return text || undefined;
}
