import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { loadHomeChoices } from 'app/schedule';
import {
  getHomeSchedule,
  type HomeSchedule,
  myScheduleView,
  ScheduleViewTypes,
} from 'app/schedule/state';
import { useLayoutEffect } from 'react';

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
