import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { useLayoutEffect } from 'react';
import { loadHomeChoices } from '../preferences/homeChoices';
import type { HomeSchedule } from '../state/homeSchedule';
import { getHomeSchedule } from '../state/homeScheduleSelectors';
import { myScheduleView, ScheduleViewTypes } from '../state/scheduleViews';

/** Nothing for the moment in which the phone's storage answers: another schedule would only flash up. */
export function useHomeSchedule(): HomeSchedule | undefined {
  const dispatch = useThunkDispatch();
  const isChosenByUser = useIsOn(FeatureKey.MobileDefaultScheduleSettings);
  const chosen = useAppSelector(getHomeSchedule);
  useLayoutEffect(() => void dispatch(loadHomeChoices()), [dispatch]);
  return isChosenByUser ? chosen : OWN_SCHEDULE;
}

const OWN_SCHEDULE: HomeSchedule = {
  view: myScheduleView,
  viewType: ScheduleViewTypes.CurrentUser,
  isChoiceGone: false,
};
