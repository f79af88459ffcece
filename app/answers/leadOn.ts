import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert, Toast, type ToastHandle } from 'app/kit';
import { getSelectedCompanyKey } from 'app/session/companies';
import { findCompany, switchCompany } from 'app/session/context';
import { navigationSelectors } from 'app/session/place';
import { type Act, describeError } from 'app/session/server';

/** Long enough to finish a sentence first. */
const TIME_TO_GO_MS = 15_000;

interface Way {
  act: Act;
  /** Of the page that waits for the end. */
  routeKey: string | undefined;
  /** What happened, for those who are elsewhere by now. */
  told: string;
  /** The button that leads there. */
  button?: string;
  to: AppThunk<unknown>;
  /** Whether the person has come there by themselves: then the message goes. */
  isThere?: AppThunk<boolean>;
}

/**
 * What follows a change: whoever still waits on its page, be it behind the lock, goes on there. All others are
 * told and may go. Returns that message.
 */
export const leadOn =
  ({ act, routeKey, told, button = 'Show', to, isThere }: Way): AppThunk<ToastHandle | undefined> =>
  (dispatch, getState) => {
    const isElsewhere = getSelectedCompanyKey(getState()) !== act.companyKey;
    const inView = navigationSelectors.getNavRouteBehindLock(getState());
    if (!isElsewhere && inView?.key === routeKey) {
      dispatch(to);
      return undefined;
    }
    return Toast.present(isElsewhere && act.companyName ? [told, act.companyName] : [told], {
      msToShow: TIME_TO_GO_MS,
      actionButtons: [{ text: button, onPress: () => dispatch(goInItsCompany(act, to)) }],
      isNeedless: isThere && (() => dispatch(isThere)),
    });
  };

/** Opens the act's company first, if the person has another one in view. */
export const goInItsCompany =
  ({ companyKey = '' }: Act, to: AppThunk<unknown>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      if (getSelectedCompanyKey(getState()) !== companyKey) {
        const company = await dispatch(findCompany(companyKey));
        if (!company || !(await dispatch(switchCompany(company)))) return;
      }
      dispatch(to);
    } catch (error) {
      DismissibleAlert.alertCompat(null, describeError(error));
    }
  };
