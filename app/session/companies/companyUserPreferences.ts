import type { UnknownAction } from '@reduxjs/toolkit';
import type { WeekDisplayType } from 'app/foundation/sharedTypes';

declare module 'app/foundation/state' {
  interface RootState {
    companyUserPreferences: CompanyUserPreferencesState;
  }
}

export interface UserPreferences {
  weekDisplayType?: WeekDisplayType;
}

/** By company key, then by user key. Saved on the device, so only plain data may be added. */
type CompanyUserPreferencesState = Record<string, Record<string, UserPreferences>>;

export function setWeekDisplayType(
  companyKey: string,
  userKey: string,
  weekDisplayType: WeekDisplayType,
) {
  return {
    type: 'SET_WEEK_DISPLAY_TYPE' as const,
    payload: { companyKey, userKey, weekDisplayType },
  };
}

type SetWeekDisplayType = ReturnType<typeof setWeekDisplayType>;

export function companyUserPreferencesReducer(
  state: CompanyUserPreferencesState = {},
  action: UnknownAction,
): CompanyUserPreferencesState {
  if (action.type !== 'SET_WEEK_DISPLAY_TYPE') return state;

  const { companyKey, userKey, weekDisplayType } = (action as SetWeekDisplayType).payload;
  const usersOfCompany = state[companyKey];
  return {
    ...state,
    [companyKey]: {
      ...usersOfCompany,
      [userKey]: { ...usersOfCompany?.[userKey], weekDisplayType },
    },
  };
}
