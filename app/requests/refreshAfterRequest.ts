import type { AppThunk } from 'app/foundation/state';
import { setScheduleNeedsRefresh } from 'app/schedule/state';
import { refreshRequests } from './api';

/** A request may have given or taken shifts: the schedules on screen are asked for again as well. */
export const refreshAfterRequest = (): AppThunk => (dispatch) => {
  dispatch(setScheduleNeedsRefresh());
  dispatch(refreshRequests());
};
