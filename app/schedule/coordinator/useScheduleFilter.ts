import { useAppSelector } from 'app/foundation/state';
import { createFilterTest, FilterPages, getAppliedFilterKeys } from 'app/swaps';
import { useMemo } from 'react';
import type { ScheduleListItem } from '../data/listItem';
import { type ScheduleViewType, ScheduleViewTypes } from '../state/scheduleViews';

type FilteredSchedule = {
  viewType: ScheduleViewType;
  scheduleEntries: readonly ScheduleListItem[];
};

const pages: Partial<Record<ScheduleViewType, FilterPages>> = {
  [ScheduleViewTypes.SwapSchedule]: FilterPages.SwapFilter,
  [ScheduleViewTypes.SwapMarket]: FilterPages.SwapMarketMyScheduleFilter,
};

/** What the applied filters leave of a schedule that swaps are chosen from. Others have none. */
export function useScheduleFilter({
  viewType,
  scheduleEntries,
}: FilteredSchedule): readonly ScheduleListItem[] {
  const page = pages[viewType];
  const keys = useAppSelector((state) => page && getAppliedFilterKeys(state, page));
  return useMemo(() => {
    if (!keys) return scheduleEntries;
    const isLeft = createFilterTest(keys);
    const isOfMarket = page === FilterPages.SwapMarketMyScheduleFilter;
    return scheduleEntries.filter(({ StaffMember, Task, SwapMarketSwapType = null }) =>
      isLeft({
        staffMemberKey: StaffMember?.StaffMemberKey,
        taskKey: Task.TaskKey,
        swapType: isOfMarket ? SwapMarketSwapType : undefined,
      }),
    );
  }, [keys, page, scheduleEntries]);
}
