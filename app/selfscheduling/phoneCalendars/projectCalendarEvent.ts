import { clockAt, DozaraDate } from 'app/foundation/dates';
import type { PhoneEvent } from 'app/platform/calendars/phoneCalendars';
import {
  type PersonalCalendarEvent,
  type PersonalCalendarSection,
  SelfSchedulingType,
} from '../state';
import { titleOf } from './calendarSections';

/** What an event is on each of its days within the period: by the company's clocks, as the shifts beside it are. */
export function projectCalendarEvent(
  event: PhoneEvent,
  sections: readonly PersonalCalendarSection[],
  period: { firstDay: DozaraDate; lastDay: DozaraDate },
): PersonalCalendarEvent[] {
  const isKnown = sections.some(({ data }) => data.some(({ id }) => id === event.calendarId));
  const times = parseDates(event);
  const firstDay = times.start.startOf('day');
  const days: PersonalCalendarEvent[] = [];
  for (
    let day = firstDay.isBefore(period.firstDay) ? period.firstDay : firstDay;
    day.isSameDayOrBefore(times.lastMoment) && day.isSameDayOrBefore(period.lastDay);
    day = day.addDays(1)
  ) {
    days.push({
      Type: SelfSchedulingType.PersonalCalendarEvent,
      Date: day.toNonZonedString(),
      ...(event.allDay ? WHOLE_DAY : timesOn(day, times)),
      CalendarId: isKnown ? event.calendarId : undefined,
      Id: event.id,
      Title: titleOf(event),
    });
  }
  return days;
}

interface EventTimes {
  start: DozaraDate;
  end?: DozaraDate;
  /** On the last day of the event: midnight is that of the next one. */
  lastMoment: DozaraDate;
}

const UTC_MIDNIGHT = /T00:00:00(\.0+)?Z$/;

function parseDates({ startDate, endDate, allDay }: PhoneEvent): EventTimes {
  const readDay = UTC_MIDNIGHT.test(startDate) ? readInUtc : readOnPhone;
  const read = allDay ? readDay : (time: number) => clockAt(time);
  const start = Date.parse(startDate);
  const end = endDate ? Date.parse(endDate) : undefined;
  return {
    start: read(start),
    end: end === undefined ? undefined : read(end),
    lastMoment: read(Math.max(start, (end ?? start) - 1)),
  };
}

/** Whole days are those of the phone's calendar. iOS writes them by the phone's clock, Android in UTC. */
const readOnPhone = (time: number) => new DozaraDate(new Date(time));
const readInUtc = (time: number) => new DozaraDate(new Date(time).toISOString().slice(0, -1));

type Times = Pick<PersonalCalendarEvent, 'StartDateTime' | 'EndDateTime'>;

const WHOLE_DAY: Times = { StartDateTime: null, EndDateTime: null };

function timesOn(day: DozaraDate, { start, end, lastMoment }: EventTimes): Times {
  const endTime = end ? toTime(end) : null;
  if (day.isSameDayAs(start)) {
    // The end of a longer one would look as if it were that of this day.
    const isShort = end?.isBefore(start.addDays(1));
    return { StartDateTime: toTime(start), EndDateTime: isShort ? endTime : null };
  }
  const endsToday = day.isSameDayAs(lastMoment) && end?.isSameDayAs(day);
  return endsToday ? { StartDateTime: '00:00:00', EndDateTime: endTime } : WHOLE_DAY;
}

const toTime = (date: DozaraDate) => date.format('HH:mm:ss');
