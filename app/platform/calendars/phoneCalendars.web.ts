import { recordCall, steered } from '../twin';
import { CalendarPermission, type PhoneCalendar, type PhoneEvent } from './phoneCalendar';

export { CalendarPermission, type PhoneCalendar, type PhoneEvent } from './phoneCalendar';

interface CalendarsAnswer {
  permission?: CalendarPermission;
  /** What the person answers when the phone asks. */
  whenAsked?: CalendarPermission;
  calendars?: PhoneCalendar[];
  events?: PhoneEvent[];
  /** The phone can't read them. */
  isBroken?: boolean;
  /** How long it takes to read them. */
  delayMs?: number;
}

const answer = () => steered<CalendarsAnswer>('phoneCalendars', {});

const PERMISSION_KEY = 'dozara-browser-calendar-permission';

/** As on a phone, what the person answered stays, until a test says otherwise. */
export async function getCalendarPermission(): Promise<CalendarPermission> {
  const answered = localStorage.getItem(PERMISSION_KEY) as CalendarPermission | null;
  return answer().permission ?? answered ?? CalendarPermission.Denied;
}

export async function requestCalendarPermission(): Promise<CalendarPermission> {
  recordCall('phoneCalendars', 'requestPermission');
  if ((await getCalendarPermission()) === CalendarPermission.Denied) {
    localStorage.setItem(PERMISSION_KEY, answer().whenAsked ?? CalendarPermission.Granted);
  }
  return getCalendarPermission();
}

export async function listPhoneCalendars(): Promise<PhoneCalendar[]> {
  recordCall('phoneCalendars', 'listCalendars');
  await read();
  return answer().calendars ?? INVENTED_CALENDARS;
}

export async function listPhoneEvents(
  calendarIds: string[],
  start: Date,
  end: Date,
): Promise<PhoneEvent[]> {
  recordCall('phoneCalendars', 'listEvents', { calendarIds, start, end });
  await read();
  const events = answer().events ?? inventEvents(start, end);
  return events.filter(({ calendarId, startDate, endDate }) => {
    const isWithin = new Date(startDate) < end && new Date(endDate ?? startDate) >= start;
    return isWithin && calendarId !== undefined && calendarIds.includes(calendarId);
  });
}

async function read() {
  const { delayMs = 0, isBroken } = answer();
  if (delayMs) await new Promise((resolve) => setTimeout(resolve, delayMs));
  if (isBroken || (await getCalendarPermission()) !== CalendarPermission.Granted) {
    throw new Error('The calendars can’t be read');
  }
}

const INVENTED_CALENDARS: PhoneCalendar[] = [
  { id: 'family', title: 'Family', source: 'Home' },
  { id: 'sports', title: 'Sports', source: 'Home' },
  { id: 'school', title: 'School', source: 'parents@example.org' },
];

/** By weekday, from Sunday: each week is like the others. */
const WEEKLY: Record<number, { title: string; calendarId: string; hours?: [number, number] }[]> = {
  0: [{ title: 'Lunch with Grandma', calendarId: 'family', hours: [12, 15] }],
  2: [{ title: 'Yoga', calendarId: 'sports', hours: [18, 19] }],
  4: [{ title: 'Parents’ evening', calendarId: 'school', hours: [19, 21] }],
  5: [{ title: 'No School', calendarId: 'school' }],
};

function inventEvents(start: Date, end: Date): PhoneEvent[] {
  const events: PhoneEvent[] = [];
  // biome-ignore-start lint/plugin: it is the phone's own calendar, and a browser's clock is right.
  for (const day = new Date(start); day < end; day.setDate(day.getDate() + 1)) {
    const at = (hour: number) => new Date(new Date(day).setHours(hour, 0, 0, 0)).toISOString();
    for (const { title, calendarId, hours } of WEEKLY[day.getDay()] ?? []) {
      const [startDate, endDate] = (hours ?? [0, 24]).map(at) as [string, string];
      events.push({ id: title, title, calendarId, startDate, endDate, allDay: !hours });
    }
  }
  // biome-ignore-end lint/plugin: it is the phone's own calendar, and a browser's clock is right.
  return events;
}
