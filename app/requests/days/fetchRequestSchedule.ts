import { generateRequestId } from 'app/foundation/requestState';
import type { AppThunk } from 'app/foundation/state';
import { ScheduleViewTypes } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { Api, describeError } from 'app/session/server';
import {
  getMakeRequestState,
  type RequestScheduleAction,
  type RequestScheduleAnswer,
} from '../state';

/**
 * Asks which days the person could have, from the first to the last ("YYYY-MM-DD"). The store tells how
 * it went. Only the latest of these calls counts, so abort the one before.
 */
export function fetchRequestSchedule(
  startDate: string,
  endDate: string,
  signal?: AbortSignal,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    const { requestStaff, requestTask, ...draft } = getMakeRequestState(getState());
    if (!requestStaff || !requestTask) {
      throw new Error("Missing Staff and Task. Can't fetch request schedule");
    }
    const { StaffMemberKey } = requestStaff;
    const { TaskKey } = requestTask.Task;
    const { startTime, endTime, credit } = draft;
    const source = [StaffMemberKey, TaskKey, startTime, endTime, credit].join();
    const meta = { requestId: generateRequestId(), source, startDate, endDate };
    const tell = (action: RequestScheduleAction) => dispatch(action);

    tell({ type: 'FETCH_REQUEST_SCHEDULE_PENDING', meta });
    try {
      const answer = await Api._getJson<RequestScheduleAnswer>(
        'request/schedule',
        {
          CompanyKey,
          DateStart: startDate,
          DateEnd: endDate,
          StaffMemberKey,
          ScheduleListMode: String(ScheduleViewTypes.ByStaff),
          TaskKey,
          Note: draft.notes,
          StartTimeOverride: startTime || undefined,
          EndTimeOverride: endTime || undefined,
          CreditOverride: credit || undefined,
        },
        { signal, expects: { lists: ['Schedule', 'RequestAvailability'] } },
      );
      // With no answer at all every day would look free.
      if (!answer) throw new Error('The days are missing');
      tell({ type: 'FETCH_REQUEST_SCHEDULE_FULFILLED', payload: answer, meta });
    } catch (error) {
      if (signal?.aborted) return;
      tell({ type: 'FETCH_REQUEST_SCHEDULE_REJECTED', payload: describeError(error), meta });
    }
  };
}
