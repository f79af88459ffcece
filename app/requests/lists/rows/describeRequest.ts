import { type CompanyDateConventions, DozaraDate } from 'app/foundation/dates';
import { fullNameOf, RequestStatusType, RequestType } from 'app/foundation/sharedTypes';
import { isSmallWidthScreen } from 'app/kit';
import { type ChangeLogRequest, type ChangeLogScheduleItem, isWaitlisted } from '../../state';
import { isCombined, type ListedRequest } from '../listedRequest';

const TYPES: { [Type in RequestType]?: { text: string; short: string } } = {
  [RequestType.Add]: { text: 'ADD', short: 'ADD' },
  [RequestType.Delete]: { text: 'REMOVE', short: 'REM' },
  [RequestType.Waitlist]: { text: 'WAITLIST', short: 'WTL' },
};

/** What the request asks for; nothing for any other kind. */
export function getRequestTypeText(type: RequestType, isShort = isSmallWidthScreen()): string {
  return TYPES[type]?.[isShort ? 'short' : 'text'] ?? '';
}

const STATUS_WORDS: { [Status in RequestStatusType]?: string } = {
  [RequestStatusType.PendingStaffApproval]: 'pending',
  [RequestStatusType.PendingAdminApproval]: 'pending',
  [RequestStatusType.Approved]: 'approved',
  [RequestStatusType.DeniedByStaff]: 'denied',
  [RequestStatusType.DeniedByAdmin]: 'denied',
  [RequestStatusType.Canceled]: 'canceled',
  [RequestStatusType.PendingRejected]: 'pending rejection',
  [RequestStatusType.Returned]: 'returned',
};

export function getListedStatus(request: ListedRequest): RequestStatusType {
  const { RequestStatus: status, RequestType: type } = request;
  if (request.IsPendingRejection) return RequestStatusType.PendingRejected;
  return isWaitlisted(type, status) ? RequestStatusType.PendingAdminApproval : status;
}

const writeDay = (date: string, company: CompanyDateConventions) =>
  new DozaraDate(date).formatAsLongMonthDayAndYearForCompany(company);

/** Everything that a row shows, in words. */
export function describeRequest(request: ListedRequest, company: CompanyDateConventions): string {
  const { StaffMember: staff, Task: task } = request;
  const write = (date: string) => writeDay(date, company);
  return [
    isCombined(request)
      ? `${write(request.DateRangeStart)} to ${write(request.DateRangeEnd)}`
      : write(request.Date),
    TYPES[request.RequestType]?.text.toLowerCase(),
    task.Name || task.Abbreviation,
    fullNameOf(staff),
    STATUS_WORDS[getListedStatus(request)],
    request.IsReturnedToSubmitter && 'returned',
    request.HasNote && 'has a note',
    !request.IsCredit && 'no credit',
  ]
    .filter(Boolean)
    .join(', ');
}

const nameTasks = (schedule: readonly ChangeLogScheduleItem[]) =>
  schedule.map(({ Task: task }) => task.Name || task.Abbreviation).join(' and ') || 'no task';

export function describeTicket(ticket: ChangeLogRequest, company: CompanyDateConventions): string {
  return [
    writeDay(ticket.ScheduleDate, company),
    fullNameOf(ticket.StaffMember),
    `now ${nameTasks(ticket.ExistingSchedule)}`,
    `then ${nameTasks(ticket.NewSchedule)}`,
    'pending',
    ticket.Notes.length > 0 && 'has a note',
  ]
    .filter(Boolean)
    .join(', ');
}
