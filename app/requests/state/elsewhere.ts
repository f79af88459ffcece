import { PromiseStateType } from 'app/foundation/sharedTypes';
import { askBeforeSigningOutIf } from 'app/session/entrance/state';
import { mapValues, omit } from 'es-toolkit/object';
import { type MakeRequestState, makeRequestReducer } from './makeRequest';
import type { RequestFormAction } from './requestForms';
import type { SubmissionState } from './submission';

/** Requests that are still put together, by the company in which they wait for the person. */
type Elsewhere = Readonly<Record<string, MakeRequestState>>;

export function elsewhereReducer(state: Elsewhere = {}, action: RequestFormAction): Elsewhere {
  const isUploadOver =
    action.type === 'EDIT_REQUEST_FORM' &&
    'file' in action.payload &&
    !action.payload.file.isUploading;
  // Only the form in which it began knows the file.
  return isUploadOver ? mapValues(state, (draft) => makeRequestReducer(draft, action)) : state;
}

interface Requests {
  makeRequest: MakeRequestState;
  elsewhere: Elsewhere;
  submission: SubmissionState;
}

/**
 * A notification may lead into another company in the middle of a request: it is there again once the person comes
 * back. One that was sent is left to its answer, which leads back by itself where something is still to do.
 */
export function changeCompanyOfRequest(
  { makeRequest, elsewhere, submission }: Requests,
  companyKey: string | undefined,
  nextCompanyKey: string,
) {
  const { submitRequestId, submitRequestState } = submission;
  const isSent = submitRequestId !== undefined && submitRequestState !== PromiseStateType.Rejected;
  const isWaiting = companyKey !== undefined && makeRequest.requestTask !== undefined && !isSent;
  const waiting = isWaiting ? { ...elsewhere, [companyKey]: makeRequest } : elsewhere;
  return { makeRequest: waiting[nextCompanyKey], elsewhere: omit(waiting, [nextCompanyKey]) };
}

const isWritten = ({ notes, approvalNotes, requestForm }: MakeRequestState) =>
  [notes, approvalNotes, ...(requestForm?.fields ?? []).map(({ value }) => value)].some(
    (text) => text && text !== 'false',
  );

askBeforeSigningOutIf(
  ({ requests: { makeRequest, elsewhere, drafts } }) =>
    [makeRequest, ...Object.values(elsewhere)].some(isWritten) ||
    Object.values(drafts).some(({ notes }) => notes),
);
