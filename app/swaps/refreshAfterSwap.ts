import type { AppThunk } from 'app/foundation/state';
import { refreshScheduleEntries, setScheduleNeedsRefresh } from 'app/schedule/state';
import { refreshSwaps } from './api';

/** Shifts may have changed hands: swaps and schedules on screen are asked for again. */
export const refreshAfterSwap = (): AppThunk => (dispatch) => {
  dispatch(setScheduleNeedsRefresh());
  dispatch(refreshSwaps());
  dispatch(refreshScheduleEntries());
};
