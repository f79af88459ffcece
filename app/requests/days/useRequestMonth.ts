import { getToday } from 'app/foundation/dates';
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey, PromiseStateType } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useEffect, useReducer, useState } from 'react';
import {
  getMakeRequestState,
  getRequestScheduleFailure,
  getRequestScheduleFetchStatus,
} from '../state';
import { fetchRequestSchedule } from './fetchRequestSchedule';
import { getRangeStartAndEnd } from './monthWindow';

/** The month on screen, whose days are asked for each time that it is turned to. */
export function useRequestMonth() {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const isEachAlone = useIsOn(FeatureKey.MobileGuidedRequestingPerformanceImprovements);
  const { requestStaff, requestTask } = useAppSelector(getMakeRequestState);
  /** Whether a day is free depends on both. */
  const isAskable = Boolean(requestStaff && requestTask);
  const [month, showMonth] = useState(getToday);
  const status = useAppSelector(getRequestScheduleFetchStatus);
  const [attempt, retry] = useReducer((count: number) => count + 1, 0);

  useEffect(
    function loadMonth() {
      if (!isAskable) return undefined;
      const call = new AbortController();
      const { startDate, endDate } = getRangeStartAndEnd(company, isEachAlone ? 0 : 1, month);
      dispatch(fetchRequestSchedule(startDate, endDate, call.signal));
      return () => call.abort();
    },
    [dispatch, isAskable, company, isEachAlone, month, attempt],
  );

  return {
    month,
    showMonth,
    retry,
    isLoading: status === PromiseStateType.Pending,
    isLoaded: isAskable && status === PromiseStateType.Fulfilled,
    failure: useAppSelector(getRequestScheduleFailure),
  };
}
