import { getLocalDateOnly } from 'app/foundation/dates';
import type { ChangeLogRequest, RequestBundleListItem, RequestListItem } from '../state';

/** A request, or all of a bundle in one row. */
export type ListedRequest = RequestListItem | RequestBundleListItem;

export const itemIsChangeLog = (item: ListedRequest | ChangeLogRequest): item is ChangeLogRequest =>
  'ChangeLogTicketKey' in item;

export const isCombined = (request: ListedRequest): request is RequestBundleListItem =>
  'DateRangeStart' in request;

/** The earliest day first, and of one day what was sent first. */
export function sortCombinedRequestsAndChangeLogs(
  one: ListedRequest | ChangeLogRequest,
  other: ListedRequest | ChangeLogRequest,
): number {
  return compare(dayOf(one), dayOf(other)) || compare(sentAt(one), sentAt(other));
}

function dayOf(item: ListedRequest | ChangeLogRequest): string {
  if (itemIsChangeLog(item)) return getLocalDateOnly(item.ScheduleDate);
  return getLocalDateOnly(isCombined(item) ? item.DateRangeStart : item.Date);
}

/** Several requests in one row were sent at no one time: that row keeps its place within the day. */
function sentAt(item: ListedRequest | ChangeLogRequest): string | undefined {
  return 'SubmittedTimestampLocal' in item ? item.SubmittedTimestampLocal : undefined;
}

/** Texts that are written year first. */
function compare(one: string | undefined, other: string | undefined): number {
  if (!one || !other || one === other) return 0;
  return one < other ? -1 : 1;
}
