import type { Middleware, UnknownAction } from '@reduxjs/toolkit';
import { followClocksOf } from 'app/foundation/dates';
import type { RootState } from 'app/foundation/state';

const zoneOf = ({ companies }: RootState, companyKey = companies.appState.selectedCompanyKey) =>
  companies.entities[companyKey ?? '']?.IanaTimeZone;

/** Now and today are those of the company that is open, for every screen. */
export const companyClocks: Middleware<unknown, RootState> = (store) => (next) => (action) => {
  const { type, payload } = action as UnknownAction & { payload?: { CompanyKey: string } };
  // Already while it is being entered: its schedules begin on its today.
  if (type === 'SELECT_MY_COMPANY') followClocksOf(zoneOf(store.getState(), payload?.CompanyKey));
  const result = next(action);
  followClocksOf(zoneOf(store.getState()));
  return result;
};
