import { createSelector } from '@reduxjs/toolkit';
import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { FeatureKey, WeekDisplayType } from 'app/foundation/sharedTypes';
import type { RootState } from 'app/foundation/state';
import { getCurrentUser } from 'app/session/users';
import type { UserPreferences } from './companyUserPreferences';
import type { Company, SelectedCompany } from './types';

const getAppState = (state: RootState) => state.companies.appState;
const getEntities = (state: RootState) => state.companies.entities;

export const getSelectedCompanyKey = (state: RootState) => getAppState(state).selectedCompanyKey;
export const getIsSwitchingCompanies = (state: RootState) =>
  getAppState(state).isSwitchingCompanies;

export const getFetchMyCompaniesStatus = (state: RootState) =>
  getAppState(state).fetchMyCompaniesStatus;
const getAllCompaniesFetchStatus = (state: RootState) => getAppState(state).fetchAllCompaniesStatus;

/** An administrator's list and everyone else's hold the same records; only their loads differ. */
export const getUserCompanies = createSelector([getEntities], Object.values);
/** Also where all but one can't be shown: it may be back by the time somebody looks. */
export const hasSeveralCompanies = (state: RootState) =>
  getUserCompanies(state).length + getAppState(state).missing > 1;

export const getUserCompaniesFetchStatus = (state: RootState) =>
  getCurrentUser(state)?.IsDozaraAdmin
    ? getAllCompaniesFetchStatus(state)
    : getFetchMyCompaniesStatus(state);

/** Older records don't say when their week begins. */
export const getWeekDisplayOfCompany = ({
  WeekDisplayType: type,
}: Pick<Company, 'WeekDisplayType'>) => type ?? WeekDisplayType.MonSun;

const NO_PREFERENCES: UserPreferences = {};

export function getUserPreferences(state: RootState): UserPreferences {
  const companyKey = getSelectedCompanyKey(state);
  const user = getCurrentUser(state);
  if (!companyKey || !user) return NO_PREFERENCES;
  return state.companyUserPreferences[companyKey]?.[user.UserKey] ?? NO_PREFERENCES;
}

export const getSelectedCompany = createSelector(
  [
    getSelectedCompanyKey,
    getEntities,
    (state: RootState) => getUserPreferences(state).weekDisplayType,
    (state: RootState) => isFeatureEnabled(state, FeatureKey.MobileCalendarWeekDisplay),
  ],
  (key, entities, preferredWeek, isWeekChosenByUser): SelectedCompany | undefined => {
    const company = key ? entities[key] : undefined;
    if (!company) return undefined;
    const companyWeek = getWeekDisplayOfCompany(company);
    return {
      ...company,
      EffectiveWeekDisplayType: isWeekChosenByUser ? (preferredWeek ?? companyWeek) : companyWeek,
    };
  },
);

/** For whoever may take it for another of theirs: what they press is done there. */
export const getCompanyInQuestion = (state: RootState): string | undefined =>
  getCurrentUser(state)?.IsDozaraAdmin || hasSeveralCompanies(state)
    ? getSelectedCompany(state)?.Name
    : undefined;

export function getSelectedCompanyOrThrow(state: RootState): SelectedCompany {
  const company = getSelectedCompany(state);
  if (!company) throw new Error('No company selected');
  return company;
}

export const getCompanyFormats = createSelector(
  [getSelectedCompanyOrThrow],
  ({ DateFormat: dateFormat, TimeFormat: timeFormat }) => ({ dateFormat, timeFormat }),
);

/** Tells of a company whether its device policy keeps this device out. */
export const getIsBlockedByDevicePolicy = createSelector(
  [(state: RootState) => isFeatureEnabled(state, FeatureKey.MobileDeviceManagement)],
  (isEnforced) =>
    ({ IsAccessible }: Company) =>
      isEnforced && !IsAccessible,
);
