import type { DozaraDate, LoadedDays } from 'app/foundation/dates';
import type { ScheduleModeType, StaffDisplayFormat } from 'app/foundation/sharedTypes';
import type { ScheduleViewType } from '../state/scheduleViews';
import type { ScheduleListItem } from './listItem';

export interface QuickLinkParams {
  linkKey: string;
  timeZoneId?: string;
  isOrganizationQuickLink?: boolean;
}

export interface ScheduleDataOptions {
  viewType: ScheduleViewType;
  /** Names the screen that the schedule belongs to. One that begins with "home" is the Home tab's. */
  scheduleFetchKey?: string;
  quickLinkParams?: QuickLinkParams;
  /** A schedule view of the server, which `scheduleViewKey` names. */
  isScheduleView?: boolean;
  scheduleViewKey?: string;
}

/** Each day's entries in the order in which they are to appear. */
export type ScheduleDays = LoadedDays<ScheduleListItem>;

export interface LoadFailure {
  error: unknown;
  retry: () => void;
}

export type ScheduleContent =
  /** None of the days to show is there yet. */
  | { status: 'loading' }
  | { status: 'failed'; failure: LoadFailure }
  | {
      status: 'filled';
      /**
       * Not touched by the search text. Holds every day from `startDay` to `endDay` in list mode; in
       * month mode some may be missing.
       */
      days: ScheduleDays;
      /** By "YYYY-MM-DD": days on which there may be more than could be read. They never look free. */
      incompleteDays: ReadonlySet<string>;
      /** The days shown are being loaded again; what is there stays valid until the answer comes. */
      isRefreshing: boolean;
      /** Further days, after `endDay`, are on their way. */
      isLoadingMore: boolean;
      /** Asks for the days after `endDay`, which otherwise come as the selected date nears them. */
      loadLater: () => void;
      /** The latest load failed: what is shown may be old, and says so. */
      failure?: LoadFailure;
      /** When the service last answered, on the clock by which the shifts are shown. */
      loadedAt: DozaraDate;
    };

export interface ScheduleData {
  content: ScheduleContent;
  /** The mode that the days below are for. */
  scheduleMode: ScheduleModeType;
  /** The first and the last day to show, both included. */
  startDay: DozaraDate;
  endDay: DozaraDate;
  /** The entries of all loaded days that pass the search text, in order. */
  scheduleEntries: readonly ScheduleListItem[];
  /** Of the month after the one shown, before anybody turns to it. Missing where there is nothing to load. */
  loadMonthAhead?: () => void;
  /** A load of the days shown is under way, with or without something to show meanwhile. */
  isRefreshing: boolean;
  isQuickLink: boolean;
  isOrganizationQuickLink: boolean;
  /** Of an organisation's quick link. */
  staffDisplayFormat?: StaffDisplayFormat;
  isHideNoCreditEnabled: boolean;
  /** HTML of the quick link's owner. */
  quicklinkHeaderContent?: string;
  /** For a swipe to another month: selects that month's first day. */
  shiftDateContextFromCalendarView: (date: DozaraDate) => void;
}
