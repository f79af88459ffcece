import { getToday } from 'app/foundation/dates';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useEffect, useEffectEvent } from 'react';
import { fetchRequestSchedule } from '../../days/fetchRequestSchedule';
import { getRangeStartAndEnd } from '../../days/monthWindow';
import type { MakeRequestState } from '../../state';

/** The calendar opens with the days of this month in their colours. */
export function useDaysBeforehand({ requestStaff, requestTask }: MakeRequestState) {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const staffKey = requestStaff?.StaffMemberKey;
  const taskKey = requestTask?.Task.TaskKey;

  const load = useEffectEvent(function loadThisMonth(signal: AbortSignal) {
    const { startDate, endDate } = getRangeStartAndEnd(company, 0, getToday());
    dispatch(fetchRequestSchedule(startDate, endDate, signal));
  });

  // Never for another reason: the calendar may be open by then, and only the latest question counts.
  useEffect(
    function loadForEachTask() {
      if (!staffKey || !taskKey) return undefined;
      const call = new AbortController();
      load(call.signal);
      return () => call.abort();
    },
    [staffKey, taskKey],
  );
}
