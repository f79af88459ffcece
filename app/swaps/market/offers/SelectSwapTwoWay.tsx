import { useThunkDispatch } from 'app/foundation/state';
import { HeaderMenuRefreshButton } from 'app/kit';
import { detailsOptions, type ScreenContext, useWhenInFront } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { useCallback, useMemo } from 'react';
import { fetchTwoWaySwaps } from '../../days/fetchTwoWaySwaps';
import { SwapTwoWaySelect } from '../../days/SwapTwoWaySelect';
import { TradeDaysButtons } from '../../days/TradeDaysButtons';
import { useTradeDays } from '../../days/useTradeDays';
import { AvailableShiftsHeader } from '../../selection/AvailableShiftsHeader';
import { FilterPages, type ScheduleEntryConflictDto } from '../../state';
import { offerForShift } from '../offerForShift';
import type { SwapMarketItemDetail } from '../types';
import { ownShifts } from './ownShifts';

const PAGE = FilterPages.SwapMarketTwoWay;

type SelectParams = {
  /** The posted shift. */
  scheduleEntry: SwapMarketItemDetail;
};

declare module 'app/session/place' {
  interface RouteParams {
    SelectSwapTwoWay: SelectParams;
  }
}

/** Which assignment of one's own is offered for a posted shift. */
export function SelectSwapTwoWay({ route }: Pick<ScreenContext, 'route'>) {
  const { scheduleEntry } = getNavParameters<SelectParams>(route) as SelectParams;
  const { SwapMarketItemKey } = scheduleEntry;
  const dispatch = useThunkDispatch();
  const whenInFront = useWhenInFront();
  const source = useMemo(() => ownShifts(SwapMarketItemKey), [SwapMarketItemKey]);
  const days = useTradeDays(source, PAGE);

  const offer = useCallback(
    (ownShift: ScheduleEntryConflictDto) =>
      whenInFront(() => dispatch(offerForShift(scheduleEntry, ownShift))),
    [dispatch, whenInFront, scheduleEntry],
  );

  /** One's own are few: all that were loaded are asked for at once. */
  function refreshAll() {
    const [first = source.firstDay, ...others] = days.swaps.days.keys();
    dispatch(fetchTwoWaySwaps(source, first, others.at(-1) ?? first));
  }

  return (
    <SwapTwoWaySelect
      {...days}
      header={<AvailableShiftsHeader scheduleEntry={scheduleEntry} />}
      isTabHidden
      onPressAssignment={offer}
      onRefresh={refreshAll}
      scheduleEntry={scheduleEntry}
    />
  );
}

SelectSwapTwoWay.navigationOptions = (context: ScreenContext) => ({
  ...detailsOptions('Select Swap (2-Way)', 'ScheduleEntryDetails:Back')(context),
  headerRight: () => (
    <TradeDaysButtons filterPage={PAGE}>
      <HeaderMenuRefreshButton />
    </TradeDaysButtons>
  ),
});
