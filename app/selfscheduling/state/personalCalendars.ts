/** Tells the entries of the month apart. */
export enum SelfSchedulingType {
  DozaraEvent = 'DozaraEvent',
  PersonalCalendarEvent = 'PersonalCalendarEvent',
}

/** A calendar of the phone. */
export interface PersonalCalendarItem {
  id: string;
  title: string;
  /** The account that it belongs to. */
  source: string;
  /** Its place among all of them. */
  index: number;
  /** A shade of the theme, such as "green.800:alpha". */
  color: string;
  /** Its events are shown. */
  isChecked?: boolean;
}

/** The calendars of one account. */
export interface PersonalCalendarSection {
  title: string;
  data: PersonalCalendarItem[];
}

export interface PersonalCalendarEvent {
  Type: SelfSchedulingType.PersonalCalendarEvent;
  Date: string;
  /** Times of day on the phone's clock; null for whole days. */
  StartDateTime: string | null;
  EndDateTime: string | null;
  CalendarId?: string;
  Id: string;
  Title: string;
}
