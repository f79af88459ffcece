import { skipToken } from '@reduxjs/toolkit/query';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getToday } from 'app/foundation/today';
import { HeaderMenuButton, IconType, MultiHeaderMenuButtonRow } from 'app/kit';
import { isFeatureEnabled } from 'app/session/auth';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getIsSwapEnabled } from 'app/session/navItems';
import {
  back,
  detailsOptions,
  getNavParameters,
  push,
  type ScreenContext,
  useNavEvents,
  useWhenInFront,
} from 'app/session/navigation';
import { useCallback, useEffect, useMemo } from 'react';
import { useSwapOptionsQuery } from '../api';
import { addSwapCartEntry } from '../cart/cartActions';
import { filterTwoWaySwapAssignments } from '../filters/filterSwaps';
import { SwapFilterButton } from '../selection/FilterHeaderIcon';
import { swapOptionsArgs } from '../selection/swapOptionsArgs';
import { useListFilter } from '../selection/useListFilter';
import {
  FilterPages,
  getTwoWaySwaps,
  type ScheduleEntryConflictDto,
  type SwappedEntry,
} from '../state';
import { resetTwoWaySwaps } from './fetchTwoWaySwapValidation';
import {
  loadMoreTwoWaySwaps,
  refreshTwoWaySwaps,
  retryTwoWaySwaps,
  startTwoWaySwaps,
} from './loadTwoWaySwaps';
import { SwapTwoWaySelect } from './SwapTwoWaySelect';

const PAGE = FilterPages.SwapTask;
const DID_PRESS_SNAP_TO_TODAY = 'DID_PRESS_SNAP_TO_TODAY';

type TwoWayParams = { scheduleEntry: SwappedEntry };

/** What an assignment is traded for. */
export function SwapTwoWay({ route }: Pick<ScreenContext, 'route'>) {
  const { scheduleEntry } = getNavParameters<TwoWayParams>(route) as TwoWayParams;
  const dispatch = useThunkDispatch();
  const whenInFront = useWhenInFront();
  const { ScheduleKey = '' } = scheduleEntry;
  const swaps = useAppSelector((state) => getTwoWaySwaps(state, ScheduleKey));
  const { keys, areBlockedIncluded } = useListFilter(PAGE);
  const days = useMemo(
    () => filterTwoWaySwapAssignments(swaps.days, keys, areBlockedIncluded),
    [swaps.days, keys, areBlockedIncluded],
  );

  useEffect(
    function loadWhileOpen() {
      dispatch(startTwoWaySwaps(scheduleEntry));
      return () => void dispatch(resetTwoWaySwaps(ScheduleKey));
    },
    [dispatch, scheduleEntry, ScheduleKey],
  );
  useNavEvents({
    onNavigationButtonAction(name) {
      if (name === DID_PRESS_SNAP_TO_TODAY) dispatch(startTwoWaySwaps(scheduleEntry, getToday()));
    },
    onNavigationDidFocus() {
      // The same assignment may have been left in another tab, and its days with it.
      if (swaps.days.size === 0) dispatch(loadMoreTwoWaySwaps(scheduleEntry, 'later'));
    },
    onNavigationToCurrentTab: () => dispatch(back()),
  });

  const tradeFor = useCallback(
    (twoWayScheduleEntry: ScheduleEntryConflictDto) =>
      whenInFront(() => {
        const newStaff = twoWayScheduleEntry.StaffMember;
        const swap = { scheduleEntry, newStaff, twoWayScheduleEntry };
        if (dispatch(addSwapCartEntry(swap))) dispatch(push('SwapCart'));
      }),
    [dispatch, whenInFront, scheduleEntry],
  );

  return (
    <SwapTwoWaySelect
      days={days}
      filterPage={PAGE}
      isSwapValidationEnabled={useIsSwapValidationEnabled(scheduleEntry)}
      loadMore={(direction) => dispatch(loadMoreTwoWaySwaps(scheduleEntry, direction))}
      onPressAssignment={tradeFor}
      onRefresh={(day) => dispatch(refreshTwoWaySwaps(scheduleEntry, day))}
      onRetry={() => dispatch(retryTwoWaySwaps(scheduleEntry))}
      scheduleEntry={scheduleEntry}
      swaps={swaps}
    />
  );
}

SwapTwoWay.navigationOptions = (context: ScreenContext) => ({
  ...detailsOptions('Swap 2-Way')(context),
  headerRight: () => <HeaderRightButtons />,
});

function HeaderRightButtons() {
  const isTodayOffered = useAppSelector((state) =>
    isFeatureEnabled(state, FeatureKey.MobileSnapToToday),
  );
  return (
    <MultiHeaderMenuButtonRow>
      <SwapFilterButton filterPage={PAGE} />
      {isTodayOffered && (
        <HeaderMenuButton
          iconName="calendar-day"
          iconType={IconType.FontAwesome5Pro}
          size="20px"
          testProperty="Today"
          triggerEventName={DID_PRESS_SNAP_TO_TODAY}
        />
      )}
    </MultiHeaderMenuButtonRow>
  );
}

/** Whoever led here has asked already, in most cases. */
function useIsSwapValidationEnabled(scheduleEntry: SwappedEntry): boolean {
  const { CompanyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const isSwapEnabled = useAppSelector(getIsSwapEnabled);
  const { currentData } = useSwapOptionsQuery(
    isSwapEnabled ? swapOptionsArgs(scheduleEntry, CompanyKey) : skipToken,
  );
  return currentData?.IsValidationEnabledForSwapSelection ?? false;
}
