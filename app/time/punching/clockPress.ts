import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyKey, getSelectedCompanyOrThrow } from 'app/session/companies';
import { navigationSelectors } from 'app/session/place';
import { beginAct } from 'app/session/server';
import type { ClockPress } from '../state';

/** Of the page in view. The first thing that a button of the time clock does. */
export const beginClockPress = (): AppThunk<ClockPress> => (_dispatch, getState) => ({
  ...beginAct(),
  companyKey: getSelectedCompanyOrThrow(getState()).CompanyKey,
  routeKey: navigationSelectors.getNavRouteBehindLock(getState())?.key,
});

/** Whether its page is still in view, or will be once the phone is unlocked. */
export const isAwaited =
  ({ companyKey, routeKey }: ClockPress): AppThunk<boolean> =>
  (_dispatch, getState) =>
    getSelectedCompanyKey(getState()) === companyKey &&
    navigationSelectors.getNavRouteBehindLock(getState())?.key === routeKey;
