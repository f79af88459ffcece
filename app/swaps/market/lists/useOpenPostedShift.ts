import { useThunkDispatch } from 'app/foundation/state';
import { navigate } from 'app/session/navigation';
import { useCallback } from 'react';
import type { SwapMarketListItem } from '../types';

/** Opens a shift's own page. Always the same function. */
export function useOpenPostedShift(fromRoute: 'ACTION_NEEDED' | 'HISTORY' | 'SCHEDULE_CONDENSED') {
  const dispatch = useThunkDispatch();
  return useCallback(
    ({ SwapMarketItemKey: swapMarketItemKey }: SwapMarketListItem) => {
      // Whoever chooses has asked for nothing.
      const displayRequestStatus = fromRoute !== 'ACTION_NEEDED';
      const params = { swapMarketItemKey, fromRoute, displayRequestStatus };
      dispatch(navigate('ScheduleSwapMarketDetails', { params }));
    },
    [dispatch, fromRoute],
  );
}
