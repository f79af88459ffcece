import { type Choice, ChoicePage } from 'app/answers';
import { LocalStorageSections, storeDataInLocalStorage } from 'app/foundation/localStorage';
import { Log } from 'app/foundation/log';
import { useThunkDispatch } from 'app/foundation/state';
import { detailsOptions } from 'app/session/navigation';
import { setSelectedStaffTargetKey } from '../state';
import type { ScheduleStaffTarget } from './api';
import { useStaffTargets } from './useStaffTargets';

/** Chooses what the bar below the schedule follows. */
export function ChangeStaffTarget() {
  const dispatch = useThunkDispatch();
  const { query, followed } = useStaffTargets();

  function follow({ scheduleStaffTargetKey: key }: ScheduleStaffTarget) {
    storeDataInLocalStorage(LocalStorageSections.SelectedStaffTargetKey, `${key}`).catch((error) =>
      Log.warn(error, { logTag: 'StaffTargets' }),
    );
    dispatch(setSelectedStaffTargetKey(key));
  }
  return (
    <ChoicePage
      describe={describeTarget}
      emptyText="There is no target for this day"
      onSelect={follow}
      query={query}
      selectedKey={followed && describeTarget(followed).key}
    />
  );
}

ChangeStaffTarget.navigationOptions = detailsOptions(
  'Change Staff Target',
  'ScheduleEntryDetails:Back',
);

const describeTarget = ({ scheduleStaffTargetKey, name }: ScheduleStaffTarget): Choice => ({
  key: `${scheduleStaffTargetKey}`,
  abbreviation: name,
  name,
  testId: `StaffTarget:${name}`,
});
