import type { NotificationCenterItemConfirmationStatusType } from 'app/foundation/sharedTypes';

/** A person was told of their assignments. */
export interface NotificationTrackerItem {
  notificationTrackerItemKey: string | number;
  /** On the company's wall clock. */
  dateSent?: string | null;
  confirmationStatus: NotificationCenterItemConfirmationStatusType;
  staffMember: {
    FirstName: string;
    LastName: string;
    Abbreviation?: string | null;
    /** Their place among the company's staff. */
    Order?: number | null;
    Style?: { ColorForegroundHex?: string | null; ColorBackgroundHex?: string | null } | null;
  };
}

export type ItemKey = NotificationTrackerItem['notificationTrackerItemKey'];
export type Status = NotificationTrackerItem['confirmationStatus'];
