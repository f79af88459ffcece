import {
  DozaraDate,
  getLocalDateOnly,
  listDays,
  parseDateTimeString,
  parseTimeString,
} from 'app/foundation/dates';
import { countGaps } from 'app/foundation/records';
import { RequestStatusType, RequestType } from 'app/foundation/sharedTypes';
import { isPending, type MakeRequestState, type RequestListItem } from '../state';

/** What a submission asks for: days that were picked one by one, or a range. */
export interface Wish {
  SelectedDates?: readonly string[];
  StartDate?: string;
  EndDate?: string;
  StartTime?: unknown;
}

/**
 * Whether the person's history has all days that they ask for, so that nothing is left to ask for. Some of
 * them may have been there before. Undefined: what the history can't show may be what it lacks.
 */
export function wasRequested(
  { requestStaff, requestTask }: Pick<MakeRequestState, 'requestStaff' | 'requestTask'>,
  wishes: readonly Wish[],
  history: readonly (RequestListItem | null)[],
): boolean | undefined {
  const isOpen = ({
    StaffMember,
    Task,
    RequestType: type,
    RequestStatus: status,
  }: RequestListItem) =>
    StaffMember?.StaffMemberKey === requestStaff?.StaffMemberKey &&
    Task?.TaskKey === requestTask?.Task.TaskKey &&
    type !== RequestType.Delete &&
    (isPending(status) || status === RequestStatusType.Approved);
  const { items, missing } = countGaps(history, (row) => row.StaffMember && row.Task && row.Date);
  const open = items.filter(isOpen);
  const days = wishes.flatMap((wish) => daysOf(wish).map((day) => ({ day, wish })));
  if (!days.length) return false;
  const areThere = days.every(({ day, wish }) =>
    open.some((row) => getLocalDateOnly(row.Date) === day && beginsAsIn(wish, row)),
  );
  return areThere || (missing ? undefined : false);
}

function daysOf({ SelectedDates = [], StartDate, EndDate = StartDate }: Wish): string[] {
  if (SelectedDates.length) return SelectedDates.map(getLocalDateOnly);
  return StartDate && EndDate ? listDays(new DozaraDate(StartDate), new DozaraDate(EndDate)) : [];
}

/** The same task may be asked for twice on one day, at other times. */
function beginsAsIn({ StartTime }: Wish, { StartDateTimeLocal }: RequestListItem): boolean {
  const wanted = typeof StartTime === 'string' ? parseTimeString(StartTime) : undefined;
  if (!wanted) return true;
  const { hrs, min } = parseDateTimeString(StartDateTimeLocal ?? '');
  return hrs === wanted.hrs && min === wanted.min;
}
