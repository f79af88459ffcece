import { useAppSelector } from 'app/foundation/state';
import {
  type ScheduleListItem,
  type ScheduleViewType,
  ScheduleViewTypes,
} from 'app/schedule/state';
import { useMemo } from 'react';
import { FilterPages, getAppliedFilterKeys } from '../state';
import { createFilterTest } from './createFilterTest';

const pages: Partial<Record<ScheduleViewType, FilterPages>> = {
  [ScheduleViewTypes.SwapSchedule]: FilterPages.SwapFilter,
  [ScheduleViewTypes.SwapMarket]: FilterPages.SwapMarketMyScheduleFilter,
};

/** Which entries the applied filters leave of a schedule that swaps are chosen from. Others have none. */
export function useScheduleFilter(viewType: ScheduleViewType) {
  const page = pages[viewType];
  const keys = useAppSelector((state) => page && getAppliedFilterKeys(state, page));
  return useMemo(() => {
    if (!keys) return undefined;
    const isLeft = createFilterTest(keys);
    const isOfMarket = page === FilterPages.SwapMarketMyScheduleFilter;
    return ({ StaffMember, Task, SwapMarketSwapType }: ScheduleListItem) =>
      isLeft({
        staffMemberKey: StaffMember?.StaffMemberKey,
        taskKey: Task.TaskKey,
        swapType: isOfMarket ? (SwapMarketSwapType ?? null) : undefined,
      });
  }, [keys, page]);
}
