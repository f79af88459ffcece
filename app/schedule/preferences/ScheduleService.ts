import {
  LocalStorageSections,
  retrieveDataInLocalStorage,
  UserMap,
} from 'app/foundation/localStorage';
import { ScheduleModeType } from 'app/foundation/sharedTypes';
import { readStoredEmail } from 'app/session/identity';
import type { QuickLinkTimeZone } from '../state/appState';
import type { ScheduleViewType } from '../state/scheduleViews';
import { readUserEntry, updateUserEntry } from './userMaps';

const RECENT_SCHEDULES = 2;

/** How the person signed in last looked at schedules, kept on this device. */
export const ScheduleService = {
  async storeDefaultScheduleMode(mode: ScheduleModeType): Promise<void> {
    await storeForUser(UserMap.DefaultScheduleMode, mode);
  },

  async storeDefaultHomeScheduleMode(mode: ScheduleModeType): Promise<void> {
    await storeForUser(UserMap.DefaultHomeScheduleMode, mode);
  },

  async getDefaultScheduleMode(isHome = false): Promise<ScheduleModeType> {
    const hasOwnMode = isHome && (await readLayoutPreference()) !== 'Default';
    const map = hasOwnMode ? UserMap.DefaultHomeScheduleMode : UserMap.DefaultScheduleMode;
    const mode = await readUserEntry<ScheduleModeType>(map, await readStoredEmail());
    return mode === ScheduleModeType.Month ? mode : ScheduleModeType.List;
  },

  async storeDefaultTimeZone(timeZone: QuickLinkTimeZone): Promise<void> {
    await storeForUser(UserMap.DefaultTimeZone, timeZone);
  },

  async getDefaultTimeZone(): Promise<QuickLinkTimeZone | undefined> {
    return readUserEntry(UserMap.DefaultTimeZone, await readStoredEmail());
  },

  async storeUsersLastUsedScheduleViewBy(
    email: string,
    companyKey: string,
    viewKey: string,
    viewType: ScheduleViewType,
  ): Promise<void> {
    const key = email + companyKey + viewKey;
    await updateUserEntry(UserMap.ScheduleViewByPreference, key, () => viewType);
  },

  getUsersLastUsedScheduleViewBy(
    email: string,
    companyKey: string,
    viewKey: string,
  ): Promise<ScheduleViewType | undefined> {
    return readUserEntry(UserMap.ScheduleViewByPreference, email + companyKey + viewKey);
  },

  /** Gives the schedules opened last, the newest first. */
  async storeRecentlyViewedSchedule(scheduleKey: string, companyKey: string): Promise<string[]> {
    const key = readStoredEmail().then((email) => email + companyKey);
    return updateUserEntry<string[]>(UserMap.Schedules, key, (recent = []) =>
      (recent[0] === scheduleKey ? recent : [scheduleKey, ...recent]).slice(0, RECENT_SCHEDULES),
    );
  },

  async getRecentlyViewedSchedules(companyKey: string): Promise<string[] | undefined> {
    return readUserEntry(UserMap.Schedules, (await readStoredEmail()) + companyKey);
  },
};

async function storeForUser<Value>(map: UserMap, value: Value): Promise<void> {
  await updateUserEntry(map, readStoredEmail(), () => value);
}

function readLayoutPreference(): Promise<string | null> {
  return retrieveDataInLocalStorage(LocalStorageSections.ScheduleLayoutPreference);
}
