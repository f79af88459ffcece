import {
  EntityTypes,
  getCalendarPermissions,
  getCalendars,
  listEvents,
  requestCalendarPermissions,
} from 'expo-calendar';
import { PermissionsAndroid, Platform } from 'react-native';
import { whilePhoneAsks } from '../screen/phoneWindows';
import { CalendarPermission, type PhoneCalendar, type PhoneEvent } from './phoneCalendar';

export { CalendarPermission, type PhoneCalendar, type PhoneEvent } from './phoneCalendar';

/** The library would also ask to write into the calendars. */
const { READ_CALENDAR } = PermissionsAndroid.PERMISSIONS;

/** Whether the app may read the phone's calendars. Shows nothing to the person. */
export async function getCalendarPermission(): Promise<CalendarPermission> {
  if (Platform.OS !== 'android') return toPermission(await getCalendarPermissions());
  const isGranted = await PermissionsAndroid.check(READ_CALENDAR);
  return isGranted ? CalendarPermission.Granted : CalendarPermission.Denied;
}

/** The same, after the phone has asked the person where it still may. */
export async function requestCalendarPermission(): Promise<CalendarPermission> {
  if (Platform.OS !== 'android') return toPermission(await requestCalendarPermissions());
  const answer = await whilePhoneAsks(() => PermissionsAndroid.request(READ_CALENDAR));
  if (answer === 'granted') return CalendarPermission.Granted;
  return answer === 'denied' ? CalendarPermission.Denied : CalendarPermission.Blocked;
}

function toPermission({ granted, canAskAgain }: { granted: boolean; canAskAgain: boolean }) {
  if (granted) return CalendarPermission.Granted;
  return canAskAgain ? CalendarPermission.Denied : CalendarPermission.Blocked;
}

export async function listPhoneCalendars(): Promise<PhoneCalendar[]> {
  const calendars = await getCalendars(EntityTypes.EVENT);
  return calendars.map(({ id, title, source }) => ({ id, title, source: source?.name ?? '' }));
}

/** What lies between two instants, also what only reaches into them. Repeated events come once for each time. */
export async function listPhoneEvents(
  calendarIds: string[],
  start: Date,
  end: Date,
): Promise<PhoneEvent[]> {
  const events = await listEvents(calendarIds, start, end);
  return events.map(({ id, title, calendarId, startDate, endDate, allDay }) => ({
    id,
    title,
    calendarId,
    startDate: toText(startDate),
    endDate: endDate && toText(endDate),
    allDay,
  }));
}

const toText = (date: string | Date) => (typeof date === 'string' ? date : date.toISOString());
