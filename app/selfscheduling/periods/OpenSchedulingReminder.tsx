import { type AppThunk, useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { CloseableBanner } from 'app/kit';
import {
  getDismissedOpenSchedulingPeriodKeys,
  getHasOpenUndismissedSchedulePeriod,
  getSelfSchedulingPeriods,
  setDismissedOpenSchedulingPeriodKeys,
} from 'app/schedule/state';
import { isSelfSchedulingEnabled } from 'app/session/navItems';
import { navigate } from 'app/session/navigation';
import { useRestWhenMoved } from '../answers/useRestWhenMoved';

/** Once closed, it comes back only for a period that opens later. */
export function OpenSchedulingReminder() {
  const dispatch = useThunkDispatch();
  const isOn = useAppSelector(isSelfSchedulingEnabled);
  const hasNews = useAppSelector(getHasOpenUndismissedSchedulePeriod);
  const isShown = isOn && hasNews;
  // It may come after the shifts.
  useRestWhenMoved(isShown);

  return (
    <CloseableBanner
      onDismiss={() => dispatch(dismissOpenPeriods())}
      onPress={() => dispatch(navigate('OpenSelfSchedulingPeriods'))}
      shouldDisplay={isShown}
      testId="SelfScheduling:DismissBanner"
      text="Self Scheduling Period Open"
    />
  );
}

const dismissOpenPeriods = (): AppThunk => (dispatch, getState) => {
  const keys = new Set(getDismissedOpenSchedulingPeriodKeys(getState()));
  // What was dismissed in other companies stays so.
  for (const { key, isOpen } of getSelfSchedulingPeriods(getState())) {
    if (isOpen) keys.add(key);
    else keys.delete(key);
  }
  dispatch(setDismissedOpenSchedulingPeriodKeys(keys));
};
