import { skipToken } from '@reduxjs/toolkit/query';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyKey } from 'app/session/companies';
import { navigationSelectors } from 'app/session/navigation';
import { useEffect } from 'react';
import { useScheduleFetchSchedulePeriodsQuery } from '../data/api';
import { getHomeDefaultScheduleView } from '../state/contextSelectors';
import {
  projectSchedulePeriods,
  resetIsSpecificDateContext,
  setSchedulePeriods,
} from '../state/periods';

/** Which schedule view is shown: the one chosen for Home, else that of the page in view. */
export function useScheduleViewKeys(isHomeModeOwn: boolean) {
  const homeView = useAppSelector(getHomeDefaultScheduleView);
  const routeViewKey = useAppSelector(({ nav }) =>
    navigationSelectors.getScheduleKeyFromViewParams(nav),
  ) as string | undefined;
  const homeViewKey = isHomeModeOwn && homeView?.isScheduleView ? homeView.key : undefined;
  return { viewKey: homeViewKey ?? routeViewKey, routeViewKey };
}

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
      if (periods) dispatch(setSchedulePeriods(projectSchedulePeriods(periods)));
    },
    [periods, dispatch],
  );

  useEffect(
    function leaveView() {
      if (!isScheduleView) return undefined;
      return () => void dispatch(resetIsSpecificDateContext());
    },
    [isScheduleView, dispatch],
  );
}
