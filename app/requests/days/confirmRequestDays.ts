import { AFRESH } from 'app/foundation/emptySplitApi';
import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { requestApi } from '../api';
import { chooseRequestDays, getMakeRequestState, type RequestCalendarState } from '../state';

/**
 * Takes the days into the request, together with the rules that its task has on the first of them.
 * Rejects when those can't be had; the request is then as it was, and so it is after an abort.
 */
export function confirmRequestDays(
  calendarState: RequestCalendarState,
  signal?: AbortSignal,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { CompanyKey: companyKey } = getSelectedCompanyOrThrow(getState());
    const { requestStaff, requestTask } = getMakeRequestState(getState());
    const day = calendarState.startDate ?? calendarState.selectedDays[0];
    const question = {
      companyKey,
      startDate: day,
      endDate: day,
      staffMemberKey: requestStaff?.StaffMemberKey,
      taskKey: requestTask?.Task.TaskKey,
      hasRequestForms: isFeatureEnabled(getState(), FeatureKey.MobileRequestForm),
    };
    const { requestGetTask } = requestApi.endpoints;
    const rules = await dispatch(requestGetTask.initiate(question, AFRESH)).unwrap();
    // The person may have begun another request meanwhile.
    if (signal?.aborted || getMakeRequestState(getState()).requestTask !== requestTask) return;
    const Task = rules.Task ?? requestTask?.Task;
    dispatch(chooseRequestDays(calendarState, { ...rules, Task }));
  };
}
