import { useKeptFresh } from 'app/answers';
import { CONNECTION_NOTICE_GONE_EVENT, useEventListener } from 'app/foundation/appEvents';
import { LocalStorageSections, retrieveDataInLocalStorage } from 'app/foundation/localStorage';
import { Log } from 'app/foundation/log';
import { type AppThunk, useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getScheduleContextDate } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getSelectedUserProfile } from 'app/session/users';
import { useEffect, useMemo } from 'react';
import { getSelectedStaffTargetKey, setSelectedStaffTargetKey } from '../state';
import { useScheduleStaffTargetsFetchUserProfileStaffTargetsQuery } from './api';
import { getSelectedStaffTarget, listTargetsInEffect } from './targetPeriods';

/** What the person is to reach on the day that the schedule shows, and which of it they follow. */
export function useStaffTargets() {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const userProfileKey = useAppSelector(getSelectedUserProfile)?.UserProfileKey;
  const day = useAppSelector(getScheduleContextDate);
  const selectedKey = useAppSelector(getSelectedStaffTargetKey);

  useEffect(
    function learnChoice() {
      if (selectedKey === undefined) dispatch(loadSelectedStaffTargetKey());
    },
    [selectedKey, dispatch],
  );

  const query = useScheduleStaffTargetsFetchUserProfileStaffTargetsQuery({
    companyKey,
    userProfileKey,
  });
  useKeptFresh(query);
  useEventListener(CONNECTION_NOTICE_GONE_EVENT, () => {
    if (query.isError) query.refetch();
  });

  const { currentData } = query;
  const targets = useMemo(
    () => currentData && { ...currentData, items: listTargetsInEffect(currentData.items, day) },
    [currentData, day],
  );
  const followed =
    targets && selectedKey !== undefined
      ? getSelectedStaffTarget(targets.items, selectedKey)
      : undefined;
  return { query: { ...query, currentData: targets }, followed };
}

const loadSelectedStaffTargetKey = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const stored = await retrieveDataInLocalStorage(
    LocalStorageSections.SelectedStaffTargetKey,
  ).catch((error) => {
    Log.warn(error, { logTag: 'StaffTargets' });
    return null;
  });
  // Somebody may have chosen meanwhile.
  if (getSelectedStaffTargetKey(getState()) !== undefined) return;
  dispatch(setSelectedStaffTargetKey(stored ? Number(stored) : null));
};
