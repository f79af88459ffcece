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
  /** Of all that there are. */
  count: number;
}
