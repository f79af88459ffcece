import type { ConflictReason } from 'app/conflicts/state';
import type { SwapDisplayStatusType, SwapMarketType, SwapType } from 'app/foundation/sharedTypes';
import type {
  EntryScheduleView,
  LocationDto,
  ScheduleListItem,
  StaffMember,
  Task,
} from 'app/schedule/state';

/** Which ways of giving a shift away are offered for one entry. */
export interface SwapOptions {
  /** To a colleague of one's choice. */
  ShowChooseStaff?: boolean;
  /** For a shift of a colleague's. */
  ShowTwoWaySwap?: boolean;
  /** To whoever wants it. */
  ShowSendToAvailableShifts?: boolean;
  /** Whether the shifts of colleagues come with what speaks against them. */
  IsValidationEnabledForSwapSelection?: boolean;
}

/** An assignment's own screen may not know whether its times are shown. */
type SwappedTask = Omit<Task, 'ShowStartTime' | 'ShowEndTime'> & {
  ShowStartTime?: boolean;
  ShowEndTime?: boolean;
};

/** The assignment that a person gives away, from a list or from its own screen. */
export type SwappedEntry = Pick<
  ScheduleListItem,
  | 'ScheduleKey'
  | 'Date'
  | 'StartDateTimeLocal'
  | 'EndDateTimeLocal'
  | 'TimeDisplayFormat'
  | 'DisplayName'
  | 'IsStruck'
  | 'IsCredit'
  | 'Credit'
  | 'HasNote'
  | 'ScheduleViews'
  | 'SwapMarketItemKey'
  | 'SwapMarketTypeKey'
  | 'TwoWaySwapMarketTypeKey'
  | 'AvailableShiftPriority'
> & {
  Task: SwappedTask;
  StaffMember?: StaffMember;
  SwapType?: SwapType;
  /** Of a shift on offer: how its taker is found. */
  SwapMarketType?: SwapMarketType;
  /** Of a shift on offer: whoever takes it needs an administrator's consent. */
  IsApplyForShiftRequireAdminApproval?: boolean;
};

/** Who may take an assignment; a row for each that they already work on that day. */
export interface AllowedSwapStaff extends StaffMember {
  ScheduleEntry?: Pick<
    ScheduleListItem,
    'ScheduleKey' | 'Task' | 'IsStruck' | 'TimeDisplayFormat'
  > & { StartDateTimeLocal?: string; EndDateTimeLocal?: string };
  AssignmentConflictReason?: readonly ConflictReason[] | null;
}

/** How much stands against a swap, as the colour of its row. */
export enum AssignmentConflictDisplay {
  Green = 0,
  Yellow = 1,
  Red = 2,
}

/** An assignment that can be had in return. */
export interface ScheduleEntryConflictDto extends ScheduleListItem {
  ScheduleKey: string;
  StaffMember: StaffMember;
  AssignmentConflictDisplay?: AssignmentConflictDisplay;
  AssignmentConflictReasons: readonly ConflictReason[];
}

/** One assignment that changes hands, or is to. */
export interface SwapItem {
  RequestKey: string;
  BundleKey: string;
  ScheduleEntryKey: string;
  Task: SwappedTask;
  OldStaffMember: StaffMember;
  NewStaffMember: StaffMember;
  SwapDisplayStatus: SwapDisplayStatusType;
  /** In the service's own words. */
  Status: string;
  Date: string;
  StartDateTimeLocal?: string | null;
  EndDateTimeLocal?: string | null;
  DisplayName?: string | null;
  HasNote?: boolean;
  /** Lines are parted by line-break tags: `formatNote` of `app/notes`. */
  Note?: string | null;
  IsCredit?: boolean;
  Credit?: number;
  SwapType?: SwapType;
  ScheduleViews?: EntryScheduleView[] | null;
  Locations?: LocationDto[] | null;
}

/** With what this person may do about it. */
export interface SwapDetails extends SwapItem {
  IsApproveButtonDisplayed?: boolean;
  IsApproveAndNotifyButtonDisplayed?: boolean;
  IsRejectButtonDisplayed?: boolean;
  IsCancelButtonDisplayed?: boolean;
}

/** Decided together: one assignment given away, or two traded. */
export interface SwapBundle {
  BundleKey: string;
  Swaps: SwapItem[];
}
