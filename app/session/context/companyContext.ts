import { AFRESH } from 'app/foundation/emptySplitApi';
import { Log } from 'app/foundation/log';
import { askPatiently } from 'app/foundation/patience';
import { PromiseStateType } from 'app/foundation/sharedTypes';
import type { AppDispatch, AppThunk, RootState } from 'app/foundation/state';
import { isUserAuthenticated } from 'app/session/auth';
import { refreshBadgeCounts } from 'app/session/badges';
import {
  type Company,
  companyApi,
  getIsBlockedByDevicePolicy,
  getSelectedCompany,
  getSelectedCompanyKey,
  getUserCompanies,
  getUserCompaniesFetchStatus,
  selectMyCompany,
} from 'app/session/companies';
import { getNavItemsInfo, navigationApi } from 'app/session/navItems';
import { reset } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { getCurrentUser, getLinkedStaffMember, getSelectedUserProfile } from 'app/session/users';
import { fetchAllCompanies, fetchMyCompanies } from './companyActions';
import { fetchLinkedStaffMember, fetchSelectedUserProfile } from './userActions';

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
  const isEntered = await dispatch(enterCompany(company));
  if (!isEntered) throw new Error('The person has gone elsewhere since');
}

/** All that the person may work in, as the service knows them now. */
const fetchUserCompanies = (): AppThunk<Promise<Company[]>> => (dispatch, getState) => {
  const isAdmin = getCurrentUser(getState())?.IsDozaraAdmin;
  return askPatiently(async (signal) => {
    const { value } = await dispatch(
      isAdmin ? fetchAllCompanies(signal) : fetchMyCompanies(signal),
    );
    return value ?? [];
  });
};

/** Nothing where this person may not enter, or not from this device. */
export const findCompany =
  (companyKey: string, { isAskedAnew = false } = {}): AppThunk<Promise<Company | undefined>> =>
  async (dispatch, getState) => {
    const isKnown = getUserCompaniesFetchStatus(getState()) === PromiseStateType.Fulfilled;
    const companies =
      isKnown && !isAskedAnew ? getUserCompanies(getState()) : await dispatch(fetchUserCompanies());
    const company = companies.find((one) => one.CompanyKey === companyKey);
    return company && getIsBlockedByDevicePolicy(getState())(company) ? undefined : company;
  };

let latestEntry: Company | undefined;

/**
 * Loads all that belongs to the person in the company, and only then selects it: whoever can't enter
 * stays in the company before. False: they chose another meanwhile, or signed out.
 */
export const enterCompany =
  (company: Company): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const ownEntry = { ...company };
    latestEntry = ownEntry;
    const companyBefore = getSelectedCompanyKey(getState());
    const isOvertaken = () =>
      latestEntry !== ownEntry ||
      getSelectedCompanyKey(getState()) !== companyBefore ||
      isSignedOut(getState());

    const context = await askPatiently((signal) =>
      dispatch(loadContext(company.CompanyKey, signal)),
    ).catch((error) => {
      if (!isOvertaken()) throw error;
    });
    if (!context || isOvertaken()) return false;

    dispatch(selectMyCompany(company));
    dispatch(loadWhatNobodyWaitsFor(company.CompanyKey));
    await Promise.all([dispatch(context.staffMember), dispatch(context.profile)]);
    return true;
  };

/** The actions bring along what has been loaded. */
const loadContext = (companyKey: string, signal: AbortSignal) => async (dispatch: AppDispatch) => {
  const staffMember = fetchLinkedStaffMember(companyKey, signal);
  const profile = fetchSelectedUserProfile(companyKey, signal);
  const rights = dispatch(loadRights(companyKey));
  signal.addEventListener('abort', () => rights.abort());

  const person = Promise.all([staffMember.payload, profile.payload]);
  person.catch(() => {});
  // First whether they may enter at all: a refusal signs them out, whatever else fails.
  await rights.unwrap();
  await person;
  return { staffMember, profile };
};

const loadRights = (companyKey: string) =>
  navigationApi.endpoints.navigationFetchNavigation.initiate({ companyKey }, AFRESH);

function isSignedOut(state: RootState): boolean {
  return !isUserAuthenticated(state) || navigationSelectors.getCurrentRouteName(state) === 'Logout';
}

export const loadWhatNobodyWaitsFor =
  (companyKey: string): AppThunk =>
  (dispatch) => {
    const { companyGetMobileSupportMessagingSettingsForCompany } = companyApi.endpoints;
    dispatch(companyGetMobileSupportMessagingSettingsForCompany.initiate({ companyKey }, AFRESH));
    dispatch(refreshBadgeCounts());
  };

/** Whoever comes back after hours sees what is unread, and what they may do, as it is now. */
export const refreshCompany = (): AppThunk => (dispatch, getState) => {
  const companyKey = getSelectedCompanyKey(getState());
  if (!companyKey) return;
  dispatch(loadRights(companyKey));
  dispatch(refreshBadgeCounts());
};

const loadMissingContext =
  (companyKey: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const { navigationFetchNavigation } = navigationApi.endpoints;
    await Promise.all([
      getNavItemsInfo(state) ??
        dispatch(navigationFetchNavigation.initiate({ companyKey }, { subscribe: false })).unwrap(),
      getLinkedStaffMember(state) ?? dispatch(fetchLinkedStaffMember(companyKey)),
      getSelectedUserProfile(state) ?? dispatch(fetchSelectedUserProfile(companyKey)),
    ]);
  };
