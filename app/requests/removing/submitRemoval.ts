import { tellDone } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { ColorScheme } from 'app/kit';
import { entryApi, type ScheduleEntryDetail, setScheduleEntryToRemove } from 'app/schedule/state';
import { back } from 'app/session/place';
import { Api, askAfresh, getHttpStatus, getOwnAct, outcomeOf } from 'app/session/server';
import { endSwapsOf } from 'app/swaps';
import { AddRequestType } from '../making/submissionBodies';
import { tellNotSubmitted } from '../making/tellNotSubmitted';
import { refreshAfterRequest } from '../refreshAfterRequest';
import { changeDraft, closeDraft, getDraft, type SubmitRequestResult } from '../state';

/**
 * Tells how it ended wherever the person is by then. Once the shift is gone, its own screen closes as
 * well: `backFromKey` names it.
 */
export function submitRemoval(
  entry: ScheduleEntryDetail,
  backFromKey: string,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const act = getOwnAct();
    const { companyKey: CompanyKey = '' } = act;
    const { ScheduleKey = '', Date: day } = entry;
    const { approver, notes = '', isSending } = getDraft(getState(), ScheduleKey);
    if (isSending) return;

    dispatch(changeDraft(ScheduleKey, { isSending: true }));
    const body = {
      CompanyKey,
      RequestType: AddRequestType.Remove,
      ScheduleKey,
      StaffMemberKey: entry.StaffMember.StaffMemberKey,
      TaskKey: entry.Task.TaskKey,
      StartDate: day,
      EndDate: day,
      Notes: notes.trim(),
      AssignedApprovalUserKey: approver?.approverUserKey,
    };
    const options = { expects: { nullOr: ['Counts'] } };
    const send = () =>
      Api._postJson<SubmitRequestResult>('mobileRequest/addRequest', body, options);
    const wasDone = () => dispatch(isTakenOff(entry, CompanyKey));
    const once = `Take off ${ScheduleKey} ${day} ${entry.StaffMember.StaffMemberKey}`;
    const outcome = await outcomeOf(send, { wasDone, once }, act);

    dispatch(changeDraft(ScheduleKey, { isSending: false }));
    dispatch(refreshAfterRequest());
    if (outcome.end !== 'done') {
      dispatch(tellNotSubmitted(outcome, act));
      return;
    }
    if (outcome.answer && outcome.answer.Counts.Conflict > 0) {
      tellDone('Error - Request to remove failed', act, ColorScheme.Danger);
      return;
    }
    tellDone('Success! Your request was submitted', act);
    // The screen may have been closed and opened again while this was on its way.
    const { routeKey } = getDraft(getState(), ScheduleKey);
    if (routeKey) dispatch(back({ key: routeKey }));
    dispatch(closeDraft(ScheduleKey));
    if (entry.IsRemovalApprovalEnabled) return;
    dispatch(setScheduleEntryToRemove(entry));
    dispatch(back({ key: backFromKey }));
    dispatch(endSwapsOf({ ScheduleKey }));
  };
}

/** Whether the shift is no longer the person's, or waits for somebody to decide that. */
function isTakenOff(entry: ScheduleEntryDetail, companyKey: string): AppThunk<Promise<boolean>> {
  return async (dispatch) => {
    const staffMemberKey = entry.StaffMember.StaffMemberKey;
    const question = {
      companyKey,
      scheduleEntryKey: entry.ScheduleKey,
      date: entry.Date,
      staffMemberKey,
      taskKey: entry.Task.TaskKey,
    };
    try {
      const answer = await dispatch(askAfresh(entryApi.endpoints.scheduleEntryDetails, question));
      const { staffMember, hasPendingRemovalRequest } = answer?.item ?? {};
      return staffMember?.staffMemberKey !== staffMemberKey || hasPendingRemovalRequest === true;
    } catch (error) {
      if (getHttpStatus(error) === 404) return true;
      throw error;
    }
  };
}
