import { FeatureKey, TimeDisplayFormatType, WeekDisplayType } from 'app/foundation/sharedTypes';
import { configureStore } from 'app/root/store';
import { populateCompanies, selectMyCompany } from './choice';
import { setWeekDisplayType } from './companyUserPreferences';
import { type Company, type CompanyItem, companyDtoHelper, getSelectedCompany } from './index';

const { MonSun, SunSat } = WeekDisplayType;

test.each([
  { isOwnWeek: true, ofCompany: MonSun, ofUser: SunSat, week: SunSat },
  { isOwnWeek: false, ofCompany: MonSun, ofUser: SunSat, week: MonSun },
  { isOwnWeek: true, ofCompany: SunSat, ofUser: undefined, week: SunSat },
  { isOwnWeek: true, ofCompany: undefined, ofUser: undefined, week: MonSun },
])('weeks of $ofCompany (company) and $ofUser (user) show as $week', (one) => {
  const { store } = configureStore();
  const features = [{ FeatureKey: FeatureKey.MobileCalendarWeekDisplay, IsEnabled: one.isOwnWeek }];
  store.dispatch({ type: 'FETCH_FEATURES_FULFILLED', payload: features, meta: { requestId: 0 } });
  store.dispatch({ type: 'FETCH_CURRENT_USER_FULFILLED', payload: { UserKey: 'bo' } });
  if (one.ofUser !== undefined) store.dispatch(setWeekDisplayType('north', 'bo', one.ofUser));

  store.dispatch(selectMyCompany({ CompanyKey: 'north' }));
  expect(getSelectedCompany(store.getState())).toBeUndefined();

  const north = { CompanyKey: 'north', WeekDisplayType: one.ofCompany } as Company;
  store.dispatch(populateCompanies([north]));
  expect(getSelectedCompany(store.getState())?.EffectiveWeekDisplayType).toBe(one.week);
});

test.each([
  [0, TimeDisplayFormatType.Hour12],
  [1, TimeDisplayFormatType.Hour24],
  [undefined, TimeDisplayFormatType.Hour12],
])('a company sent with time format %s has a %s clock', (timeFormatType, TimeFormatType) => {
  const item = { companyKey: 'north', name: 'North', timeFormatType } as CompanyItem;
  expect(companyDtoHelper([item])).toEqual([
    { CompanyKey: 'north', Name: 'North', TimeFormatType },
  ]);
});
