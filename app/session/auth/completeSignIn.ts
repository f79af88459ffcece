import type { AppThunk } from 'app/foundation/state';
import { reset } from 'app/session/navigation';

/** Where a new sign-in goes on from the sign-in screen. */
export const completeSignIn = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(reset('SelectCompany', { key: null }));
};
