import { skipToken } from '@reduxjs/toolkit/query';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyKey } from 'app/session/companies';
import { useEffect } from 'react';
import { useScheduleFetchSchedulePeriodsQuery } from '../data/api';
import { projectSchedulePeriods, setSchedulePeriods } from '../state/periods';

/** Schedule views are planned in periods, by which the header leads through them. */
export function usePeriodsOfView(isScheduleView: boolean, viewKey: string | undefined): void {
  const dispatch = useThunkDispatch();
  const companyKey = useAppSelector(getSelectedCompanyKey);
  const { currentData } = useScheduleFetchSchedulePeriodsQuery(
    isScheduleView && companyKey ? { companyKey, scheduleViewKey: viewKey } : skipToken,
  );
  const periods = currentData?.items;

  useEffect(
    function keepPeriods() {
      if (periods) dispatch(setSchedulePeriods(projectSchedulePeriods(periods), viewKey));
    },
    [periods, viewKey, dispatch],
  );
}
