import { skipToken } from '@reduxjs/toolkit/query';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getIsSwapEnabled } from 'app/session/navItems';
import { detailsOptions, push, type ScreenContext, useWhenInFront } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { useCallback, useMemo } from 'react';
import { useSwapOptionsQuery } from '../api';
import { addSwapCartEntry } from '../cart/cartActions';
import { assignmentArgs } from '../selection/assignmentArgs';
import { FilterPages, type ScheduleEntryConflictDto, type SwappedEntry } from '../state';
import { colleaguesShifts } from './colleaguesShifts';
import { SwapTwoWaySelect } from './SwapTwoWaySelect';
import { TradeDaysButtons } from './TradeDaysButtons';
import { useTradeDays } from './useTradeDays';

type TwoWayParams = { scheduleEntry: SwappedEntry };

declare module 'app/session/place' {
  interface RouteParams {
    SwapTwoWay: TwoWayParams;
  }
}

/** What an assignment is traded for. */
export function SwapTwoWay({ route }: Pick<ScreenContext, 'route'>) {
  const { scheduleEntry } = getNavParameters<TwoWayParams>(route) as TwoWayParams;
  const dispatch = useThunkDispatch();
  const whenInFront = useWhenInFront();
  const source = useMemo(() => colleaguesShifts(scheduleEntry), [scheduleEntry]);
  const days = useTradeDays(source, FilterPages.SwapTask);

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
      {...days}
      isSwapValidationEnabled={useIsSwapValidationEnabled(scheduleEntry)}
      onPressAssignment={tradeFor}
      scheduleEntry={scheduleEntry}
    />
  );
}

SwapTwoWay.navigationOptions = (context: ScreenContext) => ({
  ...detailsOptions('Swap 2-Way')(context),
  headerRight: () => <TradeDaysButtons filterPage={FilterPages.SwapTask} />,
});

/** Whoever led here has asked already, in most cases. */
function useIsSwapValidationEnabled(scheduleEntry: SwappedEntry): boolean {
  const { CompanyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const isSwapEnabled = useAppSelector(getIsSwapEnabled);
  const { currentData } = useSwapOptionsQuery(
    isSwapEnabled ? assignmentArgs(scheduleEntry, CompanyKey) : skipToken,
  );
  return currentData?.IsValidationEnabledForSwapSelection ?? false;
}
