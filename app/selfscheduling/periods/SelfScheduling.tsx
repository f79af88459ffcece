import { skipToken } from '@reduxjs/toolkit/query/react';
import { RESUME_COMPLETE_EVENT, useEventListener } from 'app/foundation/appEvents';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelfSchedulingPeriods, setSelfSchedulingPeriods } from 'app/schedule/state';
import { isSelfSchedulingEnabled } from 'app/session/navItems';
import { EnhancedNavAction, useNavEvents } from 'app/session/navigation';
import { useEffect } from 'react';
import { useSelfSchedulingFetchSelfSchedulingPeriodsForStaffMemberQuery } from '../api';
import { useStaffMember } from './useStaffMember';

/** Draws nothing: asks which periods there are, for the whole app. */
export function SelfScheduling() {
  const dispatch = useThunkDispatch();
  const person = useStaffMember();
  const canAsk = useAppSelector(isSelfSchedulingEnabled) && person.staffMemberKey !== undefined;
  const hasPeriods = useAppSelector(getSelfSchedulingPeriods).length > 0;
  const { refetch } = useSelfSchedulingFetchSelfSchedulingPeriodsForStaffMemberQuery(
    canAsk ? person : skipToken,
    ASKED_ON_OPENING,
  );

  function askAgain() {
    if (canAsk) refetch();
  }
  useEventListener(RESUME_COMPLETE_EVENT, askAgain);
  useNavEvents({
    onNavigationButtonAction(name) {
      if (name === EnhancedNavAction.Refresh) askAgain();
    },
  });

  useEffect(
    function forgetPeriods() {
      if (!canAsk && hasPeriods) dispatch(setSelfSchedulingPeriods([]));
    },
    [canAsk, hasPeriods, dispatch],
  );
  return null;
}
