import { encryptedStorage } from 'app/foundation/encryptedStorage';
import { LocalStorageSections } from 'app/foundation/localStorage';
import { Mutex } from 'async-mutex';
import type { PersonalCalendarSection } from '../state';
import { readSections } from './calendarSections';

/** What the phone keeps of its calendars, for each staff member who uses it. Their names tell of a life. */
const { CalendarAccessEnabled, PersonalCalendar } = LocalStorageSections;
type Kept = typeof CalendarAccessEnabled | typeof PersonalCalendar;

export const isAccessEnabled = async (staffMemberKey: string): Promise<boolean> =>
  (await readEntries(CalendarAccessEnabled))[staffMemberKey] === true;

export const readKeptCalendars = async (staffMemberKey: string) =>
  readSections((await readEntries(PersonalCalendar))[staffMemberKey]);

export const keepCalendars = (staffMemberKey: string, sections?: PersonalCalendarSection[]) =>
  writeEntry(PersonalCalendar, staffMemberKey, sections);

export const keepAccess = (staffMemberKey: string, isEnabled: boolean) =>
  writeEntry(CalendarAccessEnabled, staffMemberKey, isEnabled);

const writing = new Mutex();

/** Without a value the entry is removed. One after the other: each writes what the others have. */
const writeEntry = (name: Kept, staffMemberKey: string, value: unknown): Promise<void> =>
  writing.runExclusive(async () => {
    const entries = { ...(await readEntries(name)), [staffMemberKey]: value };
    await encryptedStorage.setItem(name, JSON.stringify(entries));
  });

/** Damaged texts, and the bare "true" of older versions, hold nobody's choice. */
async function readEntries(name: Kept): Promise<Record<string, unknown>> {
  const text = await encryptedStorage.getItem(name);
  try {
    const entries: unknown = JSON.parse(text ?? '{}');
    const isRecord = typeof entries === 'object' && entries !== null && !Array.isArray(entries);
    return isRecord ? (entries as Record<string, unknown>) : {};
  } catch {
    return {};
  }
}
