export type { SelfSchedulingPeriod } from 'app/schedule/state';

export interface SelfSchedulingTask {
  taskKey: string;
  name: string;
  abbreviation: string;
  style?: { colorForegroundHex?: string; colorBackgroundHex?: string } | null;
}

/** By task key; rows name their task by it. */
export type SelfSchedulingTasks = Record<string, SelfSchedulingTask>;

/** By day, with or without a time. Only false says that nothing is left. */
export interface PeriodAvailability {
  items: Record<string, boolean>;
}

/** What a person has in a period. In its list, as in those below, null stands for what the service couldn't make. */
export interface SelfSchedulingAssignments {
  tasks: SelfSchedulingTasks;
  assignments: (OwnAssignment | null)[];
}

export interface OwnAssignment {
  taskKey: string;
  date: string;
  startTime?: string | null;
  endTime?: string | null;
  status?: unknown;
  /** Somebody has yet to agree. */
  isPending?: boolean;
}

export interface PlannedAssignment {
  taskKey: string;
  startDateTime?: string | null;
  endDateTime?: string | null;
  /** How many have it already. */
  numerator: number;
  /** How many are needed. Without it, nobody can claim it or give it back. */
  denominator?: number | null;
  isDisabledFromDailySumValidation?: boolean;
  /** Only of what the person holds: it's given back by this key. */
  scheduleEntryKey?: string | null;
  isPending?: boolean;
}

/** One day of a period. */
export interface PlannedAssignmentsDay {
  items?: (PlannedAssignment | null)[];
  assignmentOptions?: (PlannedAssignment | null)[];
  tasks: SelfSchedulingTasks;
  isHideStaffCount?: boolean;
}

export interface QuickSelectOptionList {
  items: ({
    quickSelectOptionKey: string;
    taskKey: string;
    startTime?: string | null;
    endTime?: string | null;
  } | null)[];
  tasks: SelfSchedulingTasks;
}

/** What one tap on a day claims. Times of day stay the service's texts: no date can bend them. */
export interface QuickSelectOption {
  quickSelectOptionKey: string;
  task: SelfSchedulingTask;
  startTime?: string;
  endTime?: string;
}

export enum StaffTargetType {
  Credits = 0,
  Hours = 1,
  Shifts = 2,
  Weeks = 3,
}

export enum MobileDisplayValueType {
  Min = 0,
  Ideal = 1,
  Max = 2,
  None = 3,
}

export enum ConditionalFormatStyleType {
  Default = 0,
  Green = 1,
  Red = 2,
}

export interface SelfSchedulingStaffTarget {
  /** Comes once for each range that the target covers. */
  key: string;
  name: string;
  interval: string;
  type: StaffTargetType;
  startDate: string;
  endDate: string;
  staffTarget: {
    /** A decimal number; none before there is anything to count. */
    actualValue?: string | null;
    mobileTarget: number;
    maxTarget: number;
    /** Which of the targets `mobileTarget` is. */
    displayMobileDisplayValueType: MobileDisplayValueType;
  };
  aboveTargetConditionalFormatValueType: MobileDisplayValueType;
  belowTargetConditionalFormatValueType: MobileDisplayValueType;
  aboveTargetConditionalFormatStyleType: ConditionalFormatStyleType;
  belowTargetConditionalFormatStyleType: ConditionalFormatStyleType;
}

/** Of a claim, and of what is given back. With an `error` nothing was changed. */
export interface SelfSchedulingActionResult {
  error?: string | null;
}

export enum SelfSchedulingAssignmentActionType {
  Claim = 0,
  Remove = 1,
}
