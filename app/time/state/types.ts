import type { WithGaps } from 'app/foundation/records';
import type { ServiceMoment } from './times';

interface Style {
  ColorForegroundHex?: string;
  ColorBackgroundHex?: string;
}

export interface ClockTask {
  TaskKey: string;
  Abbreviation: string;
  Style?: Style;
}

/** The punch that is open: when and for what the person clocked in. */
export interface CurrentTimePunch {
  TimePunchEventKey?: number | string;
  StartDateTime: string;
  Task?: ClockTask;
  /** The planned assignment that it belongs to. */
  ScheduleEntry?: { Task?: ClockTask } | null;
  /** The service holds something against it: the person isn't clocked in. */
  HasError?: boolean;
  Errors?: { GeoVerification?: string[] | null } | null;
  /** Whoever clocks out is asked to confirm the hours. */
  IsTimePunchAttestationEnabled?: boolean;
  TimePunchAttestationMessageKey?: number | string | null;
  TimePunchAttestationMessage?: string | null;
  /** It belongs to no planned assignment. */
  IsUnplanned?: boolean;
}

export type TimePunchKey = NonNullable<CurrentTimePunch['TimePunchEventKey']>;
export type AttestationMessageKey = NonNullable<CurrentTimePunch['TimePunchAttestationMessageKey']>;

/** An assignment that a punch for the task may belong to. */
export interface ClockScheduleEntry {
  ScheduleKey: string;
  Date: string;
  StartDateTimeLocal?: string;
  EndDateTimeLocal?: string;
  Task: ClockTask & { ShowStartTime?: boolean; ShowEndTime?: boolean };
}

/** Whether the company wants to know why somebody came or left early or late. */
export interface TimeClockNotePromptInfo {
  isEarly: boolean;
  isLate: boolean;
  isClockIn: boolean;
  timePunchEventKey?: TimePunchKey;
}

interface Colors {
  abbreviation: string;
  textColor?: string;
  backgroundColor?: string;
}

export interface TimeTask extends Colors {
  taskKey: string;
  /** No assignment may be chosen for it. */
  isIneligibleForAssociation?: boolean;
}

export interface ClockAssignment extends Colors {
  scheduleEntryKey: string;
}

export interface TimeClockLocation {
  locationKey: string;
  locationName: string;
}

/** What can be clocked in to, from where the person stands. */
export interface TimePunchClockInData {
  timeTasks: WithGaps<TimeTask>;
  assignments: WithGaps<ClockAssignment>;
  allLocations: WithGaps<TimeClockLocation>;
  /** Those of them that are near, the nearest first. */
  recommendedLocations: TimeClockLocation[];
}

interface NamedTask {
  taskKey: string;
  name: string;
  style?: { colorForegroundHex?: string; colorBackgroundHex?: string };
}

/** The open punch, with its place. */
export interface CurrentTimePunchWithLocation {
  startDateTime: string;
  location?: { locationKey: string; name: string } | null;
  task: NamedTask;
  scheduleEntry?: { scheduleKey: string; task?: Omit<NamedTask, 'taskKey'> } | null;
}

export interface TimePunchSummary {
  timeTaskAbbreviation?: string;
  timeTaskTextColor?: string;
  timeTaskBackgroundColor?: string;
  locationAbbreviation?: string | null;
  assignmentAbbreviation?: string | null;
  assignmentTextColor?: string | null;
  assignmentBackgroundColor?: string | null;
  startDate?: string | null;
  /** None while it is open. */
  endDate?: string | null;
}

export interface RecentAndAssociatedTimePunches {
  mostRecentPunch?: TimePunchSummary | null;
  associatedTimePunchResults?: (TimePunchSummary | null)[] | null;
}

export interface MealBreakOverride {
  key: number | string;
  label: string;
}

export interface NewPunch {
  taskKey: string;
  /** Of the assignment that it belongs to. */
  scheduleKey?: string;
  locationKey?: string;
  /** The answer of `fetchDateTimeNow` to whoever sends this punch: never one that was kept. */
  startDateTime: ServiceMoment;
}
