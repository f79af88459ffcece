import { Log } from 'app/foundation/log';
import { countGaps, isDefined } from 'app/foundation/records';
import {
  projectListStaffFromDto,
  projectListTaskFromDto,
  type StaffByKey,
  type TasksByKey,
} from 'app/schedule/state';
import type {
  ChangeLogRequest,
  ChangeLogScheduleItem,
  RequestBundleListItem,
  RequestListItem,
} from '../state';
import type { ActionNeededAnswer, ChangeLogDto, ChangeLogScheduleDto, RequestDto } from './answers';
import { combineBundledRequests } from './requestBundleHelpers';

/** What waits for the person's decision, the earliest days first. */
export interface ActionNeeded {
  Data: (RequestListItem | RequestBundleListItem)[];
  ChangeLogData: ChangeLogRequest[];
  missing: number;
}

/** What this person has asked for, in the order of the service. */
export interface RequestsSent {
  Data: ActionNeeded['Data'];
  /** So many can't be shown: they aren't in the list, but they are there. */
  missing: number;
}

export function projectRequestWithChangeLogList(answer: ActionNeededAnswer | null): ActionNeeded {
  const { items, changeLogs } = answer ?? {};
  const staff = answer?.staff ?? {};
  const tasks = answer?.tasks ?? {};
  const requests = projectEach(items, (item) => projectRequest(item, staff, tasks));
  const tickets = projectEach(changeLogs, (ticket) => projectChangeLog(ticket, staff, tasks));
  return {
    Data: combineBundledRequests(
      [...requests.rows].sort(inOrderOf('Date', 'SubmittedTimestampLocal')),
    ),
    ChangeLogData: [...tickets.rows].sort(inOrderOf('ScheduleDate', 'SubmittedTimestampLocal')),
    missing: requests.missing + tickets.missing,
  };
}

export function projectRequestHistory(
  requests?: readonly (RequestListItem | null)[] | null,
): RequestsSent {
  const { rows, missing } = projectEach(requests, complete);
  return { Data: combineBundledRequests(rows), missing };
}

/** Without its day a request would seem to be for today. */
function complete(request: RequestListItem): RequestListItem {
  if (!request.Date || !request.Task || !request.StaffMember) throw new Error('Missing');
  return request;
}

/** A row that can't be shown leaves the others in place. */
function projectEach<Dto, Row>(
  items: readonly (Dto | null)[] | null | undefined,
  project: (item: Dto) => Row,
): { rows: Row[]; missing: number } {
  const all = (items ?? []).map((item) => {
    try {
      return item ? project(item) : undefined;
    } catch {
      return undefined;
    }
  });
  const rows = all.filter(isDefined);
  const missing = all.length - rows.length;
  if (missing)
    Log.warnOnce(`${missing} requests lack their task, staff or day`, { logTag: 'Requests' });
  return { rows, missing };
}

function projectRequest(item: RequestDto, staff: StaffByKey, tasks: TasksByKey): RequestListItem {
  const { startDateTimeLocalDisplay: start, endDateTimeLocalDisplay: end } = item;
  return complete({
    RequestKey: item.requestKey,
    RequestBundleKey: item.requestBundleKey,
    SubmittedTimestampLocal: item.submittedTimestampLocal,
    StaffMember: projectListStaffFromDto(entryOf(staff, item.staffKey)),
    Task: projectListTaskFromDto(entryOf(tasks, item.taskKey), start, end, item.displayName),
    Date: item.date,
    StartDateTimeLocal: start,
    EndDateTimeLocal: end,
    RequestType: item.requestType,
    RequestStatus: item.requestStatus,
    IsPendingRejection: item.isPendingRejection,
    HasNote: item.hasNote,
    IsCredit: item.isCredit,
    IsWaitlist: item.isWaitlist,
    IsConflict: item.isConflict,
    IsReturnedToSubmitter: item.isReturnedToSubmitter,
  });
}

function projectChangeLog(
  ticket: ChangeLogDto,
  staff: StaffByKey,
  tasks: TasksByKey,
): ChangeLogRequest {
  if (!ticket.scheduleDate) throw new Error('Missing');
  const toItem = (entry: ChangeLogScheduleDto) => projectChangeLogEntry(entry, tasks);
  const notes = countGaps(ticket.notes);
  return {
    ChangeLogTicketKey: ticket.changeLogTicketKey,
    ScheduleDate: ticket.scheduleDate,
    SubmittedTimestampLocal: ticket.submittedTimestampLocal,
    StaffMember: projectListStaffFromDto(entryOf(staff, ticket.staffKey)),
    IsEditable: ticket.isEditable,
    ExistingSchedule: (ticket.existingSchedule ?? []).map(toItem),
    NewSchedule: (ticket.newSchedule ?? []).map(toItem),
    missingNotes: notes.missing,
    Notes: notes.items.map((note) => ({
      ChangeLogTicketKey: note.changeLogTicketKey,
      Note: note.note,
      CreatedByUserName: note.createdByUserName,
    })),
  };
}

function projectChangeLogEntry(
  entry: ChangeLogScheduleDto,
  tasks: TasksByKey,
): ChangeLogScheduleItem {
  const { scheduleStartTimeDisplay: start, scheduleEndTimeDisplay: end } = entry;
  return {
    ScheduleDate: entry.scheduleDate,
    StartDateTimeLocal: start,
    EndDateTimeLocal: end,
    Task: projectListTaskFromDto(entryOf(tasks, entry.taskKey), start, end, entry.displayName),
    HasNote: entry.hasNote,
    TaskShiftKey: entry.taskShiftKey,
    Notes: entry.notes,
  };
}

function entryOf<Entry>(entries: Record<string, Entry | undefined>, key: string): Entry {
  const entry = entries[key];
  if (!entry) throw new Error('Missing');
  return entry;
}

/** Dates are written year first, so their texts are in order too. */
function inOrderOf<Field extends string>(...fields: Field[]) {
  return (one: Record<Field, string>, other: Record<Field, string>): number => {
    const field = fields.find((name) => one[name] !== other[name]);
    if (!field) return 0;
    return one[field] < other[field] ? -1 : 1;
  };
}
