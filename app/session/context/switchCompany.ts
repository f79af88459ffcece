import type { AppThunk } from 'app/foundation/state';
import {
  type Company,
  getIsSwitchingCompanies,
  setIsSwitchingCompanies,
} from 'app/session/companies';
import { reset } from 'app/session/navigation';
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
      isDone: dispatch(openMainScreen(company, end)).finally(end),
    };
    running = own;
    return own.isDone;

    function end() {
      if (running !== own) return;
      running = undefined;
      dispatch(setIsSwitchingCompanies(false));
    }
  };

const openMainScreen =
  (company: Company, onOpen: () => void): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    dispatch(setIsSwitchingCompanies(true));
    const isEntered = await dispatch(enterCompany(company));
    if (!isEntered) return false;
    // Behind the lock, if that came up meanwhile.
    const opening = dispatch(reset('HomeMain', { key: null }));
    // In the same moment, or the main screen would first draw a page that waits for the company.
    onOpen();
    await opening;
    return true;
  };
