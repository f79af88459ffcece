import type { AppThunk } from 'app/foundation/state';
import { ColorScheme, DozaraToast } from 'app/kit';
import {
  entryApi,
  refreshScheduleEntries,
  type ScheduleEntryDetail,
  setScheduleEntryToRemove,
} from 'app/schedule/state';
import { getSelectedCompanyKey, getSelectedCompanyOrThrow } from 'app/session/companies';
import { back } from 'app/session/navigation';
import { getHttpStatus, outcomeOf } from 'app/session/server';
import { refreshRequests } from '../api';
import { tellNotSubmitted } from '../making/tellNotSubmitted';
import { getApproverChoice } from '../state';
import { removalApi } from './removalApi';

interface OpenScreens {
  /** Of "Request to Remove". */
  routeKey: string;
  /** Of the shift's own screen below it. */
  backFromKey: string;
}

/** Tells how it ended wherever the person is by then, and closes what is done with. */
export function submitRemoval(
  entry: ScheduleEntryDetail,
  notes: string,
  { routeKey, backFromKey }: OpenScreens,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { CompanyKey: companyKey } = getSelectedCompanyOrThrow(getState());
    const { ScheduleKey = '', IsRemovalApprovalEnabled } = entry;
    const removal = {
      companyKey,
      scheduleKey: ScheduleKey,
      staffMemberKey: entry.StaffMember.StaffMemberKey,
      taskKey: entry.Task.TaskKey,
      date: entry.Date,
      notes: notes.trim(),
      approverUserKey: getApproverChoice(getState(), ScheduleKey).approver?.approverUserKey,
    };
    const { initiate } = removalApi.endpoints.requestSubmitRemoval;
    const change = dispatch(initiate(removal, { fixedCacheKey: ScheduleKey })).unwrap();
    const outcome = await outcomeOf(change, { wasDone: () => dispatch(isTakenOff(removal)) });
    if (getSelectedCompanyKey(getState()) !== companyKey) return;

    dispatch(refreshRequests());
    dispatch(refreshScheduleEntries());
    if (outcome.end !== 'done') {
      dispatch(tellNotSubmitted(outcome));
      return;
    }
    if (outcome.answer && outcome.answer.Counts.Conflict > 0) {
      DozaraToast.show({
        title: 'Error - Request to remove failed',
        colorScheme: ColorScheme.Danger,
      });
      return;
    }
    DozaraToast.show({
      title: 'Success! Your request was submitted',
      colorScheme: ColorScheme.Success,
    });
    dispatch(back({ key: routeKey }));
    if (IsRemovalApprovalEnabled) return;
    dispatch(setScheduleEntryToRemove({ ScheduleKey }));
    dispatch(back({ key: backFromKey }));
  };
}

type Removal = Parameters<typeof removalApi.endpoints.requestSubmitRemoval.initiate>[0];

/** Whether the shift is no longer the person's, or waits for somebody to decide that. */
function isTakenOff(removal: Removal): AppThunk<Promise<boolean>> {
  const { companyKey, scheduleKey: scheduleEntryKey, date, staffMemberKey, taskKey } = removal;
  const question = { companyKey, scheduleEntryKey, date, staffMemberKey, taskKey };
  return async (dispatch) => {
    const { initiate } = entryApi.endpoints.scheduleEntryDetails;
    const options = { subscribe: false, forceRefetch: true };
    try {
      const answer = await dispatch(initiate(question, options)).unwrap();
      const { staffMember, hasPendingRemovalRequest } = answer?.item ?? {};
      return staffMember?.staffMemberKey !== staffMemberKey || hasPendingRemovalRequest === true;
    } catch (error) {
      if (getHttpStatus(error) === 404) return true;
      throw error;
    }
  };
}
