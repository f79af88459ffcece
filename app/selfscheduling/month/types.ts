import type { DozaraDate } from 'app/foundation/dates';
import type { TaskVisibilityType } from 'app/foundation/sharedTypes';
import type { CalendarDay } from 'app/kit';
import type { PersonalCalendarEvent, SelfSchedulingType } from '../state';

export interface SelfSchedulingCalendarDay extends CalendarDay {
  date: DozaraDate;
  /** It lies in the period, and in the month that the week is drawn for. */
  shouldDisplay: boolean;
  /** Every shift is taken. */
  isAtCapacity?: boolean;
}

interface SelfSchedulingCalendarWeek {
  /** Its first day. */
  key: DozaraDate;
  week: readonly SelfSchedulingCalendarDay[];
}

export interface SelfSchedulingCalendarSection {
  /** The first of the month. */
  title: DozaraDate;
  data: readonly SelfSchedulingCalendarWeek[];
}

/** What labels draw of a task. */
export interface LabelledTask {
  TaskKey: string;
  Name: string;
  Abbreviation: string;
  ShowStartTime: boolean;
  ShowEndTime: boolean;
  Style: { ColorForegroundHex?: string; ColorBackgroundHex?: string };
  VisibilityType: TaskVisibilityType;
}

/** An assignment of the person. */
export interface SelfSchedulingCalendarEntry {
  Type: SelfSchedulingType.DozaraEvent;
  TaskKey: string;
  Date: string;
  /** Times of day. */
  StartDateTime: string | null;
  EndDateTime: string | null;
  Status?: unknown;
  /** Somebody has yet to agree. */
  IsPending?: boolean;
  Task: LabelledTask;
}

export type DayEntry = SelfSchedulingCalendarEntry | PersonalCalendarEvent;

/** Has every day of the period by its "YYYY-MM-DD"; those without entries hold nothing. */
export type SelfSchedulingDailyData = Record<string, DayEntry[] | undefined>;
