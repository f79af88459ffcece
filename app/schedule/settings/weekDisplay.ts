import type { WeekDisplayType } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import {
  getSelectedCompanyOrThrow,
  getWeekDisplayOfCompany,
  setWeekDisplayType,
} from 'app/session/companies';
import { getCurrentUser } from 'app/session/users';

/** For the signed-in person, in the company that they are in. */
export function chooseWeekDisplayType(type: WeekDisplayType): AppThunk {
  return (dispatch, getState) => {
    const user = getCurrentUser(getState());
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    if (user) dispatch(setWeekDisplayType(CompanyKey, user.UserKey, type));
  };
}

/** Back to what the company has. */
export function resetWeekDisplayType(): AppThunk {
  return (dispatch, getState) => {
    const company = getSelectedCompanyOrThrow(getState());
    dispatch(chooseWeekDisplayType(getWeekDisplayOfCompany(company)));
  };
}
