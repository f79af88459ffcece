import type {
  EntryType,
  SwapMarketSwapType,
  SwapMarketType,
  TimeDisplayFormatType,
} from 'app/foundation/sharedTypes';

export interface Style {
  ColorForegroundHex?: string;
  ColorBackgroundHex?: string;
}

export interface StaffMember {
  StaffMemberKey: string;
  FirstName: string;
  LastName: string;
  Abbreviation: string;
  /** Stands for whoever will take a shift that nobody has yet. */
  IsOpenShift?: boolean;
  Style?: Style;
  Order?: number;
}

export interface Task {
  TaskKey: string;
  Name: string;
  /** The item's own name where it has one. */
  Abbreviation: string;
  ShowStartTime: boolean;
  ShowEndTime: boolean;
  Style?: Style;
}

/** A server-defined schedule view that an entry belongs to. */
export interface EntryScheduleView {
  scheduleViewKey: string;
  abbreviation: string;
}

export interface AvailableShiftPriority {
  IsPriorityAvailableShiftOptionsEnabled: boolean;
  IsAllowBypassShiftRemovalThresholdEnabled: boolean;
  IsShiftRemovalThresholdOverrideEnabled: boolean;
  PriorityAvailableShiftsLabel: string;
}

/**
 * One entry of a schedule, whatever its kind. Entries share their task and staff records, so these are
 * never changed.
 */
export interface ScheduleListItem {
  CompanyKey: string;
  /** Absent for daily cases, encounters and room assignments. */
  ScheduleKey?: string;
  /** The day it belongs to, begins with "YYYY-MM-DD"; a night shift may end on the next. */
  Date: string;
  /** Where the swap market lists it on another day than that by which the service knows it. */
  OriginalDate?: string;
  /** Wall-clock texts without a zone. */
  StartDateTimeLocal?: string;
  EndDateTimeLocal?: string;
  Task: Task;
  /** Absent for a task that nobody has yet. */
  StaffMember?: StaffMember;
  IsCredit?: boolean;
  TimeDisplayFormat?: TimeDisplayFormatType;
  DisplayName?: string;

  /** Absent for an ordinary shift. */
  ScheduleEntryType?: EntryType;

  IsTagged?: boolean;
  IsStruck?: boolean;
  HasNote?: boolean;
  IsSwapMarketItem?: boolean;
  IsBlockedSwapMarketItemHideIcon?: boolean;
  ScheduleViews?: EntryScheduleView[];
  SwapMarketTypeKey?: SwapMarketType;
  TwoWaySwapMarketTypeKey?: SwapMarketType;
  SwapMarketSwapType?: SwapMarketSwapType;
  SwapMarketItemKey?: string;
  Credit?: number;
  AvailableShiftPriority?: AvailableShiftPriority;

  DailyCaseKey?: string;
  EncounterKey?: string;
  RoomAssignmentKey?: string;
  DailyConfigurationKey?: string;
  /** Of a default room assignment, which has this in place of times. */
  PluralTerm?: string;
  IsPublished?: boolean;
  Surgeon?: string;
  QuickLinkKey?: string;
  IsOrganizationQuickLink?: boolean;

  /** Empty where the entry has no link of its own. */
  LinkKey?: string;
  ParentTaskKey?: string;
  IsOnNow?: boolean;

  RequestKey?: string;
  IsPendingRejection?: boolean;

  newStaffMember?: StaffMember;
  credit?: number;
  swapMarketItemRequestKey?: string;
}
