import { plainStorage } from 'app/platform/device/plainStorage';

export const PREFERRED_AUTH_TYPE_STORAGE_KEY = 'PreferredAuthTypeKey';
export const APP_UPDATE_SKIP_COUNT_STORAGE_KEY = 'AppUpdateSkipCountKey';
export const DISABLE_APP_UPDATE_PROMPTS_KEY = 'DisableAppUpdatePromptsKey';

export enum LocalStorageSections {
  LastCrash = 'LAST_CRASH',
  LastReviewPromptAttempt = 'LAST_REVIEW_PROMPT_ATTEMPT',
  SeededAppReviewElgibilityDate = 'SEEDED_APP_REVIEW_ELGIBILITY_DATE',
  SeedGroupCount = 'SEED_GROUP_COUNT',
  SeedAppReviewEffectiveDate = 'SEED_APP_REVIEW_EFFECTIVE_DATE',
  SelectedStaffTargetKey = 'SELECTED_STAFF_TARGET_KEY',
  RememberAuthPreference = 'REMEMBER_AUTH_PREFERENCE',
  AuthPreference = 'AUTH_PREFERENCE',
  ScheduleLayoutPreference = 'SCHEDULE_LAYOUT_PREFERENCE',
  DisplayByPreference = 'DISPLAY_BY_PREFERENCE',
  SelectedScheduleView = 'SELECTED_SCHEDULE_VIEW',
  LastScheduleViewType = 'LAST_SCHEDULE_VIEW_TYPE',
  ScheduleViewSet = 'SCHEDULE_VIEW_SET',
  SelfSchedulingUser = 'SELF_SCHEDULING_USER',
  PersonalCalendar = 'PERSONAL_CALENDAR',
  CalendarAccessEnabled = 'CALENDAR_ACCESS_ENABLED',
  IsUserInResetPinFlow = 'IS_USER_IN_RESET_PIN_FLOW',
  WrongPinTries = 'WRONG_PIN_TRIES',
  PressedNotifications = 'PRESSED_NOTIFICATIONS',
}

/**
 * Each holds one record whose entries belong to the people who use this device. Their e-mail addresses
 * are its keys, so it is encrypted.
 */
export enum UserMap {
  DefaultScheduleMode = '@Dozara:DefaultScheduleMode',
  DefaultHomeScheduleMode = '@Dozara:DefaultHomeScheduleMode',
  DefaultTimeZone = '@Dozara:DefaultTimeZone',
  ScheduleViewByPreference = '@Dozara:ScheduleViewByPreference',
  Schedules = '@Dozara:Schedules',
}

/** They name people, or their calendars, and are encrypted. Earlier versions of the app kept them in clear text. */
export const ONCE_CLEAR_TEXT = [
  ...Object.values(UserMap),
  LocalStorageSections.PersonalCalendar,
  LocalStorageSections.CalendarAccessEnabled,
];

export function storeDataInLocalStorage(key: string, text: string): Promise<void> {
  return plainStorage.setItem(key, text);
}

export function retrieveDataInLocalStorage(key: string): Promise<string | null> {
  return plainStorage.getItem(key);
}

export function clearDataInLocalStorage(key: string): Promise<void> {
  return plainStorage.removeItem(key);
}
