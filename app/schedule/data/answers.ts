import type { StaffDisplayFormat, SwapMarketType } from 'app/foundation/sharedTypes';
import type { EntryScheduleView, ScheduleListItem } from './listItem';

/** The kind of an item in a list that the service answers. */
export enum ScheduleListItemType {
  ScheduleEntry = 0,
  DailyCase = 1,
  Capacity = 2,
  DefaultRoomAssignment = 3,
  Swap = 4,
  QuickLink = 5,
  Request = 6,
  UnassignedTask = 7,
}

export interface StyleDto {
  colorForegroundHex?: string;
  colorBackgroundHex?: string;
}

export interface StaffDto {
  staffKey: string;
  firstName: string;
  lastName: string;
  abbreviation: string;
  isOpenShift?: boolean;
  style?: StyleDto;
  order?: number;
}

export interface TaskDto {
  taskKey: string;
  name: string;
  abbreviation: string;
  style?: StyleDto;
}

export interface AvailableShiftPriorityDto {
  isPriorityAvailableShiftOptionsEnabled?: boolean;
  isAllowBypassShiftRemovalThresholdEnabled?: boolean;
  isShiftRemovalThresholdOverrideEnabled?: boolean;
  priorityAvailableShiftsLabel?: string;
}

/** Which of the optional fields come depends on the type. */
export interface ScheduleListItemDto {
  itemType: ScheduleListItemType;
  key: string;
  companyKey: string;
  date: string;
  startTime?: string | null;
  endTime?: string | null;
  taskKey: string;
  staffKey: string;
  displayName?: string | null;
  isCredit?: boolean;
  timeDisplayFormat?: number | null;

  isTagged?: boolean;
  isStruck?: boolean;
  hasNote?: boolean;
  isSwapMarket?: boolean;
  isBlockedSwapMarketItemHideIcon?: boolean;
  scheduleViews?: EntryScheduleView[];
  swapMarketTypeKey?: SwapMarketType;
  twoWaySwapMarketTypeKey?: SwapMarketType;
  credit?: number;
  availableShiftPriority?: AvailableShiftPriorityDto | null;

  roleAssignmentLabel?: string;
  dailyConfigurationKey?: string;
  pluralTerm?: string;
  isPublished?: boolean;
  linkKey?: string | null;
  parentTaskKey?: string | null;
  isOnNow?: boolean;
  isPendingRejection?: boolean;
  newStaffKey?: string;
  swapMarketItemRequestKey?: string;
}

export type StaffByKey = Record<string, StaffDto | undefined>;
export type TasksByKey = Record<string, TaskDto | undefined>;

export interface ScheduleListAnswer {
  /** Null stands for an item that the service couldn't make. */
  items?: (ScheduleListItemDto | null)[] | null;
  staff?: StaffByKey | null;
  tasks?: TasksByKey | null;
  headerContent?: string | null;
  organizationQuickLinkStaffDisplayFormat?: StaffDisplayFormat | null;
  isHideNoCreditEnabled?: boolean | null;
}

/** The swap market's schedule still comes as the app knows its entries. */
export interface MarketScheduleAnswer {
  Data: readonly (ScheduleListItem | null)[];
}
