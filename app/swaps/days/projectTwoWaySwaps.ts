import type { ConflictReason } from 'app/conflicts/state';
import { formatDateOnly } from 'app/foundation/dates';
import { Log } from 'app/foundation/log';
import { convertCamelCaseObjectToPascalCase } from 'app/foundation/records';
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
import { compact, mapValues } from 'es-toolkit';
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
  items?: ValidatedEntryDto[] | null;
  tasks?: Record<string, TaskDto> | null;
  staffMembers?: Record<string, Omit<StaffDto, 'staffKey'>> | null;
}

export function projectAvailableScheduleListResponse(
  { items, tasks, staffMembers }: ValidateSwapAnswer,
  company: Company,
): TwoWaySwapAnswer {
  const tasksByKey = tasks ?? {};
  const staffByKey = mapValues(staffMembers ?? {}, (staff, staffKey) => ({ ...staff, staffKey }));

  function toRow(item: ValidatedEntryDto): ScheduleEntryConflictDto | undefined {
    const { scheduleEntryKey: key, staffMemberKey: staffKey } = item;
    const staff = { [staffKey]: staffByKey[staffKey] ?? nameless(staffKey) };
    if (!tasksByKey[item.taskKey]) return undefined;
    const { CompanyKey: companyKey } = company;
    const dto = {
      ...item,
      itemType: ScheduleListItemType.ScheduleEntry,
      key,
      companyKey,
      staffKey,
    };
    return {
      ...projectListItem(dto, company, staff, tasksByKey),
      ScheduleKey: key,
      StaffMember: projectListStaffFromDto(staff[staffKey] as StaffDto),
      AssignmentConflictDisplay: item.assignmentConflictDisplay ?? undefined,
      AssignmentConflictReasons: (item.assignmentConflictData ?? []).map((reason) =>
        projectReason(reason, company),
      ),
    };
  }

  const rows = compact((items ?? []).map(toRow));
  const missing = (items?.length ?? 0) - rows.length;
  if (missing) Log.warn(`${missing} assignments to swap lack their task`, { logTag: 'Swaps' });
  return {
    rows,
    conflictStaffMembers: mapValues(staffByKey, projectListStaffFromDto),
    conflictTasks: mapValues(tasksByKey, (task) => projectListTaskFromDto(task)),
  };
}

/** They can take part in a swap, though nobody can say who they are. */
const nameless = (staffKey: string): StaffDto => ({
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
