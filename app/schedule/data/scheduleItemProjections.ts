import { EntryType, TimeDisplayFormatType } from 'app/foundation/sharedTypes';
import type { Company } from 'app/session/companies';
import {
  type AvailableShiftPriorityDto,
  type ScheduleListItemDto,
  ScheduleListItemType,
  type StaffByKey,
  type StaffDto,
  type StyleDto,
  type TaskDto,
  type TasksByKey,
} from './answers';
import type {
  AvailableShiftPriority,
  ScheduleListItem,
  StaffMember,
  Style,
  Task,
} from './listItem';

export type CompanyTimes = Pick<Company, 'TimeFormat' | 'TimeFormatType'>;

/** Throws for an item whose task or staff member the answer doesn't hold, and for an unknown type. */
export function projectListItem(
  item: ScheduleListItemDto,
  company: CompanyTimes | undefined,
  staff: StaffByKey,
  tasks: TasksByKey,
): ScheduleListItem {
  const task = tasks[item.taskKey];
  if (!task) throw new Error(`Task is empty for entry ${item.key}`);
  const isUnassigned = item.itemType === ScheduleListItemType.UnassignedTask;

  const entry: ScheduleListItem = {
    CompanyKey: item.companyKey,
    ScheduleKey: item.key,
    Date: item.date,
    StartDateTimeLocal: item.startTime ?? undefined,
    EndDateTimeLocal: item.endTime ?? undefined,
    Task: projectListTaskFromDto(task, item.startTime, item.endTime, item.displayName),
    StaffMember: isUnassigned ? undefined : staffMemberOf(item, item.staffKey, staff),
    IsCredit: item.isCredit,
    TimeDisplayFormat: timeDisplayFormatOf(item.timeDisplayFormat, company),
    DisplayName: item.displayName ?? undefined,
  };

  switch (item.itemType) {
    case ScheduleListItemType.ScheduleEntry:
      setMarks(entry, item);
      entry.ScheduleViews = item.scheduleViews;
      entry.SwapMarketTypeKey = item.swapMarketTypeKey;
      entry.TwoWaySwapMarketTypeKey = item.twoWaySwapMarketTypeKey;
      entry.Credit = item.credit;
      if (item.availableShiftPriority) {
        entry.AvailableShiftPriority = projectAvailableShiftPriority(item.availableShiftPriority);
      }
      return entry;
    case ScheduleListItemType.DailyCase:
      entry.ScheduleKey = undefined;
      entry.DailyCaseKey = item.key;
      entry.ScheduleEntryType = EntryType.DailyCase;
      entry.Surgeon = item.roleAssignmentLabel;
      return entry;
    case ScheduleListItemType.Capacity:
      setCapacity(entry, item);
      entry.EncounterKey = item.key;
      return entry;
    case ScheduleListItemType.DefaultRoomAssignment:
      setCapacity(entry, item);
      entry.RoomAssignmentKey = item.key;
      entry.PluralTerm = item.pluralTerm;
      entry.IsPublished = item.isPublished;
      return entry;
    case ScheduleListItemType.Swap:
      entry.newStaffMember = staffMemberOf(item, item.newStaffKey, staff);
      entry.credit = item.credit;
      entry.swapMarketItemRequestKey = item.swapMarketItemRequestKey;
      entry.ScheduleViews = item.scheduleViews;
      return entry;
    case ScheduleListItemType.QuickLink:
      setMarks(entry, item);
      entry.LinkKey = item.linkKey ?? '';
      entry.ParentTaskKey = item.parentTaskKey ?? undefined;
      entry.IsOnNow = item.isOnNow;
      return entry;
    case ScheduleListItemType.Request:
      entry.RequestKey = item.key;
      entry.ScheduleEntryType = EntryType.Request;
      entry.IsPendingRejection = item.isPendingRejection;
      return entry;
    case ScheduleListItemType.UnassignedTask:
      entry.ScheduleEntryType = EntryType.UnassignedTask;
      return entry;
    default:
      throw new Error('Schedule list item type not supported');
  }
}

export function projectListStaffFromDto(staff: StaffDto): StaffMember {
  return {
    StaffMemberKey: staff.staffKey,
    FirstName: staff.firstName,
    LastName: staff.lastName,
    Abbreviation: staff.abbreviation,
    IsOpenShift: staff.isOpenShift,
    Style: projectStyle(staff.style),
    Order: staff.order,
  };
}

export function projectListTaskFromDto(
  task: TaskDto,
  startTime?: string | null,
  endTime?: string | null,
  displayName?: string | null,
): Task {
  return {
    TaskKey: task.taskKey,
    Name: task.name,
    Abbreviation: displayName ?? task.abbreviation,
    ShowStartTime: !!startTime,
    ShowEndTime: !!endTime,
    Style: projectStyle(task.style),
  };
}

export function projectStyle(style: StyleDto | null | undefined): Style {
  return {
    ColorForegroundHex: style?.colorForegroundHex,
    ColorBackgroundHex: style?.colorBackgroundHex,
  };
}

export function projectAvailableShiftPriority(
  priority: AvailableShiftPriorityDto,
): AvailableShiftPriority {
  return {
    IsPriorityAvailableShiftOptionsEnabled:
      priority.isPriorityAvailableShiftOptionsEnabled ?? false,
    IsAllowBypassShiftRemovalThresholdEnabled:
      priority.isAllowBypassShiftRemovalThresholdEnabled ?? false,
    IsShiftRemovalThresholdOverrideEnabled:
      priority.isShiftRemovalThresholdOverrideEnabled ?? false,
    PriorityAvailableShiftsLabel: priority.priorityAvailableShiftsLabel ?? '',
  };
}

export function timeDisplayFormatOf(
  format: number | null | undefined,
  company: CompanyTimes | undefined,
): TimeDisplayFormatType {
  if (format === 0) return TimeDisplayFormatType.Hour12;
  if (format === 1) return TimeDisplayFormatType.Hour24;
  if (company?.TimeFormatType) return company.TimeFormatType;
  return company?.TimeFormat === 'h:mm a' || company?.TimeFormat === 'h:mm A'
    ? TimeDisplayFormatType.Hour12
    : TimeDisplayFormatType.Hour24;
}

function staffMemberOf(
  item: ScheduleListItemDto,
  staffKey: string | undefined,
  staff: StaffByKey,
): StaffMember {
  const member = staff[staffKey ?? ''];
  if (!member) throw new Error(`Staff is empty for entry ${item.key}`);
  return projectListStaffFromDto(member);
}

function setMarks(entry: ScheduleListItem, item: ScheduleListItemDto): void {
  entry.IsTagged = item.isTagged;
  entry.IsStruck = item.isStruck;
  entry.HasNote = item.hasNote;
  entry.IsSwapMarketItem = item.isSwapMarket;
  entry.IsBlockedSwapMarketItemHideIcon = item.isBlockedSwapMarketItemHideIcon;
}

function setCapacity(entry: ScheduleListItem, item: ScheduleListItemDto): void {
  entry.ScheduleKey = undefined;
  entry.ScheduleEntryType = EntryType.Capacity;
  entry.DailyConfigurationKey = item.dailyConfigurationKey;
  entry.IsCredit = true;
  entry.Surgeon = item.roleAssignmentLabel;
  entry.QuickLinkKey = item.linkKey ?? undefined;
}
