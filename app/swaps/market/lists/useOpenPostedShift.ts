import { useThunkDispatch } from 'app/foundation/state';
import { navigate } from 'app/session/navigation';
import { useCallback } from 'react';
import type { SwapMarketListItem } from '../types';

/** Opens a shift with what became of the person's own application. Always the same function. */
export function useOpenPostedShift(fromRoute: 'HISTORY' | 'SCHEDULE_CONDENSED') {
  const dispatch = useThunkDispatch();
  return useCallback(
    ({ SwapMarketItemKey: swapMarketItemKey }: SwapMarketListItem) => {
      const params = { swapMarketItemKey, fromRoute, displayRequestStatus: true };
      dispatch(navigate('ScheduleSwapMarketDetails', { params }));
    },
    [dispatch, fromRoute],
  );
}
