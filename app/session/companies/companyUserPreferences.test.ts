import { WeekDisplayType } from 'app/foundation/sharedTypes';
import { companyUserPreferencesReducer, setWeekDisplayType } from './companyUserPreferences';

test('one person’s first day of the week leaves everybody else’s alone', () => {
  const { MonSun, SunSat } = WeekDisplayType;
  const before = { hospital: { ada: { weekDisplayType: SunSat } }, clinic: {} };
  const after = companyUserPreferencesReducer(before, setWeekDisplayType('hospital', 'bo', MonSun));
  expect(after).toEqual({
    hospital: { ada: { weekDisplayType: SunSat }, bo: { weekDisplayType: MonSun } },
    clinic: {},
  });
  expect(before.hospital).toEqual({ ada: { weekDisplayType: SunSat } });
  expect(companyUserPreferencesReducer(after, { type: 'LOGOUT_FULFILLED' })).toBe(after);
});
