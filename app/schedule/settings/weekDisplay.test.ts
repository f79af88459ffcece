import { FeatureKey, WeekDisplayType } from 'app/foundation/sharedTypes';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { openNorth } from 'app/session/testCompany';
import { chooseWeekDisplayType, resetWeekDisplayType } from './weekDisplay';

const { MonSun, SunSat } = WeekDisplayType;

test.each([
  ['that of the company', SunSat, MonSun, SunSat],
  ['Monday, where the company doesn’t say', undefined, SunSat, MonSun],
])('after a reset the week begins with %s', (_, ofCompany, chosen, expected) => {
  const store = openNorth({ WeekDisplayType: ofCompany });
  const features = [{ FeatureKey: FeatureKey.MobileCalendarWeekDisplay, IsEnabled: true }];
  store.dispatch({ type: 'FETCH_FEATURES_FULFILLED', payload: features, meta: { requestId: 0 } });
  store.dispatch({ type: 'FETCH_CURRENT_USER_FULFILLED', payload: { UserKey: 'bo' } });
  const week = () => getSelectedCompanyOrThrow(store.getState()).EffectiveWeekDisplayType;

  store.dispatch(chooseWeekDisplayType(chosen));
  expect(week()).toBe(chosen);
  store.dispatch(resetWeekDisplayType());
  expect(week()).toBe(expected);
});
