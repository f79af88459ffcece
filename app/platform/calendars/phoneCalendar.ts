export enum CalendarPermission {
  Granted = 'granted',
  /** The person may still be asked. */
  Denied = 'denied',
  /** Only the phone's settings can change it now. */
  Blocked = 'blocked',
}

export interface PhoneCalendar {
  id: string;
  title?: string | null;
  /** The account that it belongs to, often an e-mail address. */
  source: string;
}

export interface PhoneEvent {
  id: string;
  /** Android gives none for an event that was saved without one. */
  title?: string | null;
  calendarId?: string;
  /** Date-times in UTC. Android writes whole days from midnight in UTC, iOS from that of the phone. */
  startDate: string;
  endDate?: string | null;
  allDay?: boolean;
}
