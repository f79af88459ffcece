import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { Api, type Outcome, outcomeOf } from 'app/session/server';
import { refreshRequests } from './api';

type Decision<Answer = unknown> = AppThunk<Promise<Outcome<Answer | null>>>;

/** With `shouldNotify`, those who follow the schedule are told as well. */
export const approveRequest = (RequestKey: string, shouldNotify = false): Decision =>
  change('request/approve', { RequestKey, ShouldNotifyNotificationList: shouldNotify });

export const rejectRequest = (RequestKey: string): Decision =>
  change('request/reject', { RequestKey });

/** Takes back a request of one's own that nobody has decided on. */
export const undoRequest = (RequestKey: string): Decision => change('request/undo', { RequestKey });

/** This call knows the company by its header alone. */
export const removeFromWaitlist = (RequestKey: string): Decision =>
  change('request/removeFromWaitlist', { RequestKey, CompanyKey: undefined });

/** Answers all notes of the request, the new one among them. */
export const addRequestNote = (RequestKey: string, Note: string): Decision<string> =>
  change('request/addRequestNote', { RequestKey, Note });

/** All lists of requests on screen are asked for again, however it ended. */
function change<Answer>(path: string, body: object): Decision<Answer> {
  return async (dispatch, getState) => {
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    const outcome = await outcomeOf(Api._postJson<Answer>(path, { CompanyKey, ...body }));
    dispatch(refreshRequests());
    return outcome;
  };
}
