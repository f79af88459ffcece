import { RequestStatusType } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { wasNoteWritten } from 'app/notes';
import { askAfresh, changeRecord, type Outcome } from 'app/session/server';
import { refreshRequests, requestApi, showDecided } from './api';
import type { ListedRequest } from './lists/listedRequest';
import { refreshAfterRequest } from './refreshAfterRequest';
import type { RequestDetailsData } from './state';

type Decision<Answer = unknown> = AppThunk<Promise<Outcome<Answer | null>>>;

/** How the request looks once the change is made; null for one that is gone. */
type IsDone = (request: RequestDetailsData | null) => boolean;

const { Approved, DeniedByAdmin, DeniedByStaff, Canceled } = RequestStatusType;
const isRejected: IsDone = (request) =>
  request?.RequestStatus === DeniedByAdmin || request?.RequestStatus === DeniedByStaff;
const isWithdrawn: IsDone = (request) => !request || request.RequestStatus === Canceled;

/** With `shouldNotify`, those who follow the schedule are told as well. */
export const approveRequest = (RequestKey: string, shouldNotify = false): Decision =>
  change('request/approve', { RequestKey, ShouldNotifyNotificationList: shouldNotify }, Approved);

/** `seen` is the status that the person knows: nobody takes back an approval without a word. */
export const rejectRequest = (RequestKey: string, seen: RequestStatusType): Decision =>
  change('request/reject', { RequestKey }, DeniedByAdmin, isRejected, seen);

/** Takes back a request of one's own that nobody has decided on. */
export const undoRequest = (RequestKey: string): Decision =>
  change('request/undo', { RequestKey }, Canceled, isWithdrawn);

/** This call knows the company by its header alone. */
export const removeFromWaitlist = (RequestKey: string): Decision =>
  change(
    'request/removeFromWaitlist',
    { RequestKey, CompanyKey: undefined },
    Canceled,
    isWithdrawn,
  );

/** Answers all notes of the request, the new one among them. `before` are those that it had. */
export function addRequestNote(
  requestKey: string,
  Note: string,
  before?: string | null,
): Decision<string> {
  const path = 'request/addRequestNote';
  return changeRecord({
    path,
    body: { RequestKey: requestKey, Note },
    read: readRequest(requestKey),
    isDone: (request) => wasNoteWritten(Note, before, request?.Note),
    once: `${path} ${requestKey} ${Note}`,
    refresh: refreshRequests,
  });
}

/** All lists of requests on screen are asked for again, however it ended. */
function change(
  path: string,
  body: { RequestKey: string; [field: string]: unknown },
  status: RequestStatusType,
  isDone: IsDone = (request) => request?.RequestStatus === status,
  seen?: RequestStatusType,
): Decision {
  const { RequestKey: requestKey } = body;
  // A row for several requests goes on to stand for the others.
  const isIt = (row: ListedRequest) => row.RequestKey === requestKey && !('DateRangeStart' in row);
  return changeRecord({
    path,
    body,
    read: readRequest(requestKey),
    isDone,
    isOvertaken:
      seen === undefined
        ? undefined
        : (request) => request !== null && request.RequestStatus !== seen,
    // With or without a notice, it's decided once.
    ends: `${path} ${requestKey}`,
    whenDone: (dispatch, companyKey) => dispatch(showDecided(companyKey, isIt, status)),
    refresh: refreshAfterRequest,
  });
}

const readRequest = (requestKey: string) => (companyKey: string) =>
  askAfresh(requestApi.endpoints.requestGetRequestDetails, { companyKey, requestKey });
