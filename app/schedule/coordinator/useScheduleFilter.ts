import { useAppSelector } from 'app/foundation/state';
import {
  createFilterTest,
  getAppliedSwapMarketFilterKeys,
  getAppliedSwapPageOneFilterKeys,
} from 'app/swaps';
import { useMemo } from 'react';
import type { ScheduleListItem } from '../data/listItem';
import { type ScheduleViewType, ScheduleViewTypes } from '../state/scheduleViews';

type FilteredSchedule = {
  viewType: ScheduleViewType;
  scheduleEntries: readonly ScheduleListItem[];
};

/** What the applied filters leave of a schedule that swaps are chosen from. Others have none. */
export function useScheduleFilter({
  viewType,
  scheduleEntries,
}: FilteredSchedule): readonly ScheduleListItem[] {
  const keys = useAppSelector((state) => {
    if (viewType === ScheduleViewTypes.SwapSchedule) return getAppliedSwapPageOneFilterKeys(state);
    if (viewType === ScheduleViewTypes.SwapMarket) return getAppliedSwapMarketFilterKeys(state);
    return undefined;
  });
  return useMemo(() => {
    if (!keys) return scheduleEntries;
    const isLeft = createFilterTest(keys);
    return scheduleEntries.filter(({ StaffMember, Task, SwapMarketSwapType }) =>
      isLeft({
        staffMemberKey: StaffMember?.StaffMemberKey,
        taskKey: Task.TaskKey,
        swapType: SwapMarketSwapType,
      }),
    );
  }, [keys, scheduleEntries]);
}
