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
  return item.itemType === ScheduleListItemType.ScheduleEntry
    ? projectShift(item, company, staff, task)
    : projectOther(item, company, staff, task);
}

/** Written out whole: large schedules are nearly all shifts, and a record that grows takes longer. */
function projectShift(
  item: ScheduleListItemDto,
  company: CompanyTimes | undefined,
  staff: StaffByKey,
  task: TaskDto,
): ScheduleListItem {
  const { availableShiftPriority } = item;
  return {
    CompanyKey: item.companyKey,
    ScheduleKey: item.key,
    Date: item.date,
    StartDateTimeLocal: item.startTime ?? undefined,
    EndDateTimeLocal: item.endTime ?? undefined,
    Task: sharedTask(task, item),
    StaffMember: staffMemberOf(item, item.staffKey, staff),
    IsCredit: item.isCredit,
    TimeDisplayFormat: timeDisplayFormatOf(item.timeDisplayFormat, company),
    DisplayName: item.displayName ?? undefined,
    IsTagged: item.isTagged,
    IsStruck: item.isStruck,
    HasNote: item.hasNote,
    IsSwapMarketItem: item.isSwapMarket,
    ScheduleViews: item.scheduleViews,
    SwapMarketTypeKey: item.swapMarketTypeKey,
    TwoWaySwapMarketTypeKey: item.twoWaySwapMarketTypeKey,
    Credit: item.credit,
    AvailableShiftPriority: availableShiftPriority
      ? projectAvailableShiftPriority(availableShiftPriority)
      : undefined,
    IsBlockedSwapMarketItemHideIcon: item.isBlockedSwapMarketItemHideIcon,
  };
}

function projectOther(
  item: ScheduleListItemDto,
  company: CompanyTimes | undefined,
  staff: StaffByKey,
  task: TaskDto,
): ScheduleListItem {
  const isUnassigned = item.itemType === ScheduleListItemType.UnassignedTask;
  const common: ScheduleListItem = {
    CompanyKey: item.companyKey,
    ScheduleKey: item.key,
    Date: item.date,
    StartDateTimeLocal: item.startTime ?? undefined,
    EndDateTimeLocal: item.endTime ?? undefined,
    Task: sharedTask(task, item),
    StaffMember: isUnassigned ? undefined : staffMemberOf(item, item.staffKey, staff),
    IsCredit: item.isCredit,
    TimeDisplayFormat: timeDisplayFormatOf(item.timeDisplayFormat, company),
    DisplayName: item.displayName ?? undefined,
  };

  switch (item.itemType) {
    case ScheduleListItemType.DailyCase:
      return {
        ...common,
        ScheduleKey: undefined,
        DailyCaseKey: item.key,
        ScheduleEntryType: EntryType.DailyCase,
        Surgeon: item.roleAssignmentLabel,
        QuickLinkKey: item.linkKey ?? undefined,
      };
    case ScheduleListItemType.Capacity:
      return { ...common, ...ofCapacity(item), EncounterKey: item.key };
    case ScheduleListItemType.DefaultRoomAssignment:
      return {
        ...common,
        ...ofCapacity(item),
        PluralTerm: item.pluralTerm,
        RoomAssignmentKey: item.key,
        IsPublished: item.isPublished,
      };
    case ScheduleListItemType.Swap:
      return {
        ...common,
        newStaffMember: staffMemberOf(item, item.newStaffKey, staff),
        credit: item.credit,
        swapMarketItemRequestKey: item.swapMarketItemRequestKey,
        ScheduleViews: item.scheduleViews,
      };
    case ScheduleListItemType.QuickLink:
      return {
        ...common,
        LinkKey: item.linkKey ?? '',
        IsTagged: item.isTagged,
        IsStruck: item.isStruck,
        HasNote: item.hasNote,
        IsSwapMarketItem: item.isSwapMarket,
        ParentTaskKey: item.parentTaskKey ?? undefined,
        IsOnNow: item.isOnNow,
        IsBlockedSwapMarketItemHideIcon: item.isBlockedSwapMarketItemHideIcon,
      };
    case ScheduleListItemType.Request:
      return {
        ...common,
        RequestKey: item.key,
        ScheduleEntryType: EntryType.Request,
        IsPendingRejection: item.isPendingRejection,
      };
    case ScheduleListItemType.UnassignedTask:
      return { ...common, ScheduleEntryType: EntryType.UnassignedTask };
    default:
      throw new Error('Schedule list item type not supported');
  }
}

/** Encounters and room assignments, which always count as work. */
function ofCapacity(item: ScheduleListItemDto): Partial<ScheduleListItem> {
  return {
    ScheduleKey: undefined,
    ScheduleEntryType: EntryType.Capacity,
    DailyConfigurationKey: item.dailyConfigurationKey,
    IsCredit: true,
    Surgeon: item.roleAssignmentLabel,
    QuickLinkKey: item.linkKey ?? undefined,
  };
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
  return shared(sharedStaff, member, projectListStaffFromDto);
}

/** Thousands of entries name the same few people and tasks: one record of each serves them all. */
const sharedStaff = new WeakMap<StaffDto, StaffMember>();
const sharedTasks = new WeakMap<TaskDto, Task[]>();

function sharedTask(task: TaskDto, { startTime, endTime, displayName }: ScheduleListItemDto): Task {
  const variants = shared(sharedTasks, task, () => []);
  const name = displayName ?? task.abbreviation;
  for (const variant of variants) {
    if (
      variant.Abbreviation === name &&
      variant.ShowStartTime === !!startTime &&
      variant.ShowEndTime === !!endTime
    ) {
      return variant;
    }
  }
  const variant = projectListTaskFromDto(task, startTime, endTime, displayName);
  variants.push(variant);
  return variant;
}

function shared<Key extends object, Value>(
  records: WeakMap<Key, Value>,
  key: Key,
  create: (key: Key) => Value,
): Value {
  const known = records.get(key);
  if (known) return known;
  const record = create(key);
  records.set(key, record);
  return record;
}
