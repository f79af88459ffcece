import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert, Toast, type ToastHandle } from 'app/kit';
import { getSelectedCompanyKey } from 'app/session/companies';
import { findCompany, leadIntoCompany } from 'app/session/context';
import { navigationSelectors } from 'app/session/place';
import { type Act, describeError, getNamesToKeep, isOfPersonHere } from 'app/session/server';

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
 * What somebody still has to do after a press: whoever waits on its page, be it behind the lock, goes on there. All
 * others are told and may go. Nothing else leads there, so that message waits for them. Returns it.
 */
export const leadOn =
  ({ act, routeKey, told, button = 'Show', to, isThere }: Way): AppThunk<ToastHandle | undefined> =>
  (dispatch, getState) => {
    if (!isOfPersonHere(act)) return undefined;
    const isElsewhere = getSelectedCompanyKey(getState()) !== act.companyKey;
    const inView = navigationSelectors.getNavRouteBehindLock(getState());
    if (!isElsewhere && inView?.key === routeKey) {
      dispatch(to);
      return undefined;
    }
    return Toast.present([told, ...getNamesToKeep(act)], {
      msToShow: null,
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
        if (!company || !(await dispatch(leadIntoCompany(company)))) return;
      }
      dispatch(to);
    } catch (error) {
      DismissibleAlert.alertCompat(null, describeError(error));
    }
  };
