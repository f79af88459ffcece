import type { AppThunk } from 'app/foundation/state';
import { DozaraToast } from 'app/kit';
import { type Company, getSelectedCompanyKey, hasSeveralCompanies } from 'app/session/companies';
import { switchCompany } from './switchCompany';

/**
 * As `switchCompany`, for whoever pressed something else than the company, such as a notification. They stay there, and
 * the next thing they do is clock in: so they hear where they are.
 */
export const leadIntoCompany =
  (company: Company): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const keyBefore = getSelectedCompanyKey(getState());
    const isOpen = await dispatch(switchCompany(company));
    if (isOpen && keyBefore !== company.CompanyKey && hasSeveralCompanies(getState())) {
      DozaraToast.show({ id: 'company', title: `You are now in ${company.Name}` });
    }
    return isOpen;
  };
