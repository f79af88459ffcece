import type { AppThunk, RootState } from 'app/foundation/state';
import { isUserAuthenticated } from 'app/session/auth';
import {
  type Company,
  getIsSwitchingCompanies,
  getSelectedCompanyKey,
  setIsSwitchingCompanies,
} from 'app/session/companies';
import { isSecurityRoute, navigate, navigationSelectors, reset } from 'app/session/navigation';
import { enterCompany } from './companyContext';

interface Switch {
  companyKey: string;
  isDone: Promise<boolean>;
}

/** Outlives the screen that began it: coming back from another app opens the company list anew. */
let running: Switch | undefined;

/**
 * Enters the company and ends on its main screen. Choosing the same company again joins the switch
 * that is under way; choosing another takes its place. False: the person has gone elsewhere in the
 * meantime. Rejects when the company can't be entered now.
 */
export const switchCompany =
  (company: Company): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    // The flag goes with the session: nobody joins what the person before them began.
    const isUnderWay = getIsSwitchingCompanies(getState());
    if (isUnderWay && running?.companyKey === company.CompanyKey) return running.isDone;

    const own: Switch = {
      companyKey: company.CompanyKey,
      isDone: dispatch(openMainScreen(company)).finally(() => {
        if (running !== own) return;
        running = undefined;
        dispatch(setIsSwitchingCompanies(false));
      }),
    };
    running = own;
    return own.isDone;
  };

const openMainScreen =
  (company: Company): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    dispatch(setIsSwitchingCompanies(true));
    try {
      await dispatch(enterCompany(company));
    } catch (error) {
      // What the new company allows may already have moved the drawer on: the list tells what failed.
      if (!hasGoneElsewhere(getState(), company)) await dispatch(navigate('NewSelectCompany'));
      throw error;
    }
    if (hasGoneElsewhere(getState(), company)) return false;
    await dispatch(reset('HomeMain', { key: null }));
    return true;
  };

function hasGoneElsewhere(state: RootState, { CompanyKey }: Company): boolean {
  const screen = navigationSelectors.getCurrentRouteName(state) ?? '';
  return (
    getSelectedCompanyKey(state) !== CompanyKey ||
    screen === 'Logout' ||
    !isUserAuthenticated(state) ||
    isSecurityRoute(screen)
  );
}
