import { Log } from 'app/foundation/log';
import { PromiseStateType } from 'app/foundation/sharedTypes';
import type { AppDispatch, AppThunk, RootState } from 'app/foundation/state';
import { fetchBadgeCounts } from 'app/session/badges';
import {
  type Company,
  companyApi,
  fetchAllCompanies,
  fetchMyCompanies,
  getIsBlockedByDevicePolicy,
  getSelectedCompany,
  getUserCompanies,
  getUserCompaniesFetchStatus,
  selectMyCompany,
} from 'app/session/companies';
import { getNavItemsInfo, navigationApi } from 'app/session/navItems';
import { reset } from 'app/session/navigation';
import {
  fetchLinkedStaffMember,
  fetchSelectedUserProfile,
  getCurrentUser,
  getLinkedStaffMember,
  getSelectedUserProfile,
} from 'app/session/users';

const AFRESH = { forceRefetch: true, subscribe: false };

/**
 * For links and notifications that lead into a company. Rejects when the person may not enter it, or
 * when what its screens need can't be loaded: the caller must then open nothing.
 */
export async function setSelectedCompanyAndLoadUserContext(
  dispatch: AppDispatch,
  getState: () => RootState,
  companyKey: string,
): Promise<void> {
  const currentKey = getSelectedCompany(getState())?.CompanyKey;
  if (currentKey === companyKey) {
    await dispatch(loadMissingContext(companyKey));
    return;
  }
  Log.leaveBreadcrumb('Changing user company', { currentCompany: currentKey, companyKey });
  const company = await dispatch(findCompany(companyKey));
  if (!company) {
    Log.warn('User attempted to access a company to which they do not have access');
    await dispatch(reset('NewSelectCompany', { key: null }));
    throw new Error('The company of a link is not available to this user');
  }
  await dispatch(enterCompany(company));
}

const findCompany =
  (companyKey: string): AppThunk<Promise<Company | undefined>> =>
  async (dispatch, getState) => {
    if (getUserCompaniesFetchStatus(getState()) !== PromiseStateType.Fulfilled) {
      const isAdmin = getCurrentUser(getState())?.IsDozaraAdmin;
      await dispatch(isAdmin ? fetchAllCompanies() : fetchMyCompanies());
    }
    const company = getUserCompanies(getState()).find((one) => one.CompanyKey === companyKey);
    return company && getIsBlockedByDevicePolicy(getState())(company) ? undefined : company;
  };

/** Selects the company and loads all that belongs to the person in it. */
export const enterCompany =
  (company: Company): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { CompanyKey: companyKey } = company;
    const { navigationFetchNavigation } = navigationApi.endpoints;

    // Every one of the loads names the selected company.
    dispatch(selectMyCompany(company));
    dispatch(loadWhatNobodyWaitsFor(companyKey));
    await Promise.all([
      dispatch(fetchLinkedStaffMember(companyKey)),
      dispatch(fetchSelectedUserProfile(companyKey)),
      dispatch(navigationFetchNavigation.initiate({ companyKey }, AFRESH)),
    ]);
  };

export const loadWhatNobodyWaitsFor =
  (companyKey: string): AppThunk =>
  (dispatch) => {
    const { companyGetMobileSupportMessagingSettingsForCompany } = companyApi.endpoints;
    dispatch(companyGetMobileSupportMessagingSettingsForCompany.initiate({ companyKey }, AFRESH));
    dispatch(fetchBadgeCounts()).catch(reportMissingBadges);
  };

const loadMissingContext =
  (companyKey: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const { navigationFetchNavigation } = navigationApi.endpoints;
    await Promise.all([
      getNavItemsInfo(state) ??
        dispatch(navigationFetchNavigation.initiate({ companyKey }, { subscribe: false })),
      getLinkedStaffMember(state) ?? dispatch(fetchLinkedStaffMember(companyKey)),
      getSelectedUserProfile(state) ?? dispatch(fetchSelectedUserProfile(companyKey)),
    ]);
  };

function reportMissingBadges(error: unknown): void {
  Log.warn(error, { logTag: 'Badges' });
}
