import type {
  NotificationCenterItemConfirmationStatusType,
  NotificationCenterItemType,
} from 'app/foundation/sharedTypes';

/** One notice. Which keys it has depends on what it's about. */
export interface NotificationCenterItem {
  NotificationCenterItemKey: number;
  NotificationCenterItemType: NotificationCenterItemType;
  Title: string;
  Subtitle?: string | null;
  Body?: string | null;
  IsRead: boolean;
  IsArchived: boolean;
  DateCreatedUtc: string;
  DateCreatedLocal?: string;
  ConfirmationStatus?: NotificationCenterItemConfirmationStatusType;
  /** Of a request or a swap. */
  RequestKey?: string | null;
  RequestBundleKey?: string | null;
  ReturnedRequestNote?: string | null;
  SwapMarketItemKey?: string | null;
  ScheduleNotificationMessageKey?: string | null;
}

/** Of an open or closing time for signing off one's hours; texts as they are to be shown. */
export interface SignOffNotice extends NotificationCenterItem {
  PayPeriodName?: string | null;
  DateStart: string;
  TimeStart: string;
  DateEnd: string;
  TimeEnd: string;
}

/** Likewise, of a period in which people choose their own shifts. */
export interface SelfSchedulingNotice extends NotificationCenterItem {
  SchedulePeriodKey: string;
  ScheduleViewAbbreviation?: string | null;
  SchedulePeriodDateRangeString?: string | null;
  SchedulePeriodCloseDateString?: string | null;
  SchedulePeriodCloseTimeString?: string | null;
}

/** Of a punch that was ended because nobody did. */
export interface AutoClockOutNotice extends NotificationCenterItem {
  CompanyName?: string | null;
  ScheduleEntryKey: string;
  StaffMemberKey: string;
  TaskKey: string;
  ScheduleEntryStartDate: string;
  ScheduleEntryEndTime: string;
  /** In minutes. */
  AutoClockOutThreshold?: number | null;
}

export interface ScheduleChangeNotice extends NotificationCenterItem {
  StaffMemberScheduleChangesSnapshotKey: string;
}

export enum ArchivedFilter {
  Archived = 1,
  NotArchived = 2,
}

export interface NotificationListArgs {
  companyKey: string;
  archivedFilter: ArchivedFilter;
  /** The answer holds the pages before it as well. */
  pageNumber: number;
}

export interface NotificationListResult {
  items: NotificationCenterItem[];
  /** So many more can't be shown. */
  missing: number;
  /** Of all that there are. */
  count: number;
}
