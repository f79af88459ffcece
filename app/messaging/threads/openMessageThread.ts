import type { AppThunk } from 'app/foundation/state';
import { isPhiBlockedByAuth } from 'app/session/navItems';
import { isRouteName, navigate } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { navigateToMessageThread } from '../navigateToMessageThread';

/** Hidden messages are unlocked first. */
export const openMessageThread =
  (key: number): AppThunk =>
  (dispatch, getState) => {
    const open = () => void dispatch(navigateToMessageThread(key));
    const item = navigationSelectors.getSelectedDrawerRouteName(getState());
    const unlock = `${item}RevealHiddenData` as const;
    if (isPhiBlockedByAuth(getState()) && isRouteName(unlock)) {
      dispatch(navigate(unlock, { params: { afterSuccessCallback: open } }));
    } else {
      open();
    }
  };
