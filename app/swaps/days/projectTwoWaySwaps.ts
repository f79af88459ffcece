import type { ConflictReason } from 'app/conflicts/state';
import { formatDateOnly } from 'app/foundation/dates';
import { Log } from 'app/foundation/log';
import { convertCamelCaseObjectToPascalCase, countGaps } from 'app/foundation/records';
import {
  projectListItem,
  projectListStaffFromDto,
  projectListTaskFromDto,
  type ScheduleListItemDto,
  ScheduleListItemType,
  type StaffDto,
  type TaskDto,
} from 'app/schedule/state';
import type { Company } from 'app/session/companies';
import { mapValues } from 'es-toolkit/object';
import type { AssignmentConflictDisplay, ScheduleEntryConflictDto } from '../state';
import type { TwoWaySwapAnswer } from '../state/twoWaySwaps';

interface ConflictReasonDto {
  message?: string | null;
  conflictType: number;
  conflictAction?: number | null;
  conflictData?: Record<string, unknown> | null;
}

interface ValidatedEntryDto
  extends Omit<ScheduleListItemDto, 'itemType' | 'key' | 'companyKey' | 'staffKey'> {
  scheduleEntryKey: string;
  staffMemberKey: string;
  assignmentConflictDisplay?: AssignmentConflictDisplay | null;
  assignmentConflictData?: ConflictReasonDto[] | null;
}

/** Staff and tasks come once, beside the entries that name them. */
export interface ValidateSwapAnswer {
  /** Null stands for what the service couldn't make. */
  items?: (ValidatedEntryDto | null)[] | null;
  tasks?: Record<string, TaskDto> | null;
  staffMembers?: Record<string, Omit<StaffDto, 'staffKey'>> | null;
}

export function projectAvailableScheduleListResponse(
  { items, tasks, staffMembers }: ValidateSwapAnswer,
  company: Company,
): Omit<TwoWaySwapAnswer, 'answeredAt'> {
  const tasksByKey = tasks ?? {};
  const staffByKey: Record<string, StaffDto> = mapValues(staffMembers ?? {}, (staff, staffKey) => ({
    ...staff,
    staffKey,
  }));
  const known = countGaps(items);
  const drawable = known.items.filter(({ taskKey }) => tasksByKey[taskKey]);
  const taskless = known.items.length - drawable.length;
  if (taskless)
    Log.warnOnce(`${taskless} assignments to swap lack their task`, { logTag: 'Swaps' });

  return {
    rows: drawable.map((item): ScheduleEntryConflictDto => {
      const { scheduleEntryKey: key, staffMemberKey: staffKey } = item;
      staffByKey[staffKey] ??= nameless(staffKey);
      const { CompanyKey: companyKey } = company;
      const itemType = ScheduleListItemType.ScheduleEntry;
      const entry = { ...item, itemType, key, companyKey, staffKey };
      return {
        ...(projectListItem(entry, company, staffByKey, tasksByKey) as ScheduleEntryConflictDto),
        AssignmentConflictDisplay: item.assignmentConflictDisplay ?? undefined,
        AssignmentConflictReasons: (item.assignmentConflictData ?? []).map((reason) =>
          projectReason(reason, company),
        ),
      };
    }),
    missing: known.missing + taskless,
    conflictStaffMembers: mapValues(staffByKey, projectListStaffFromDto),
    conflictTasks: mapValues(tasksByKey, (task) => projectListTaskFromDto(task)),
  };
}

/** They can take part in a swap, though nobody can say who they are. */
export const nameless = (staffKey: string): StaffDto => ({
  staffKey,
  firstName: '',
  lastName: '',
  abbreviation: '',
});

function projectReason(
  { message, conflictType, conflictAction, conflictData }: ConflictReasonDto,
  { DateFormat }: Company,
): ConflictReason {
  const data = convertCamelCaseObjectToPascalCase<ConflictReason['MessageData'] & object>(
    conflictData ?? {},
  );
  return {
    Message: message,
    ConflictType: conflictType,
    ConflictAction: conflictAction,
    MessageData: data.Date
      ? { ...data, Date: formatDateOnly(String(data.Date), DateFormat) }
      : data,
  };
}
