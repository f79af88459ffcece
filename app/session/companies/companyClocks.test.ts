import { DozaraDate, getToday } from 'app/foundation/dates';
import { configureStore } from 'app/root/store';
import { getScheduleContextDate } from 'app/schedule/state';
import { populateCompanies, selectMyCompany } from '.';
import type { Company } from './types';

/** Their clocks are 25 hours apart: never do both show the same day. */
const kiritimati = { CompanyKey: 'east', IanaTimeZone: 'Pacific/Kiritimati' } as Company;
const samoa = { CompanyKey: 'west', IanaTimeZone: 'Pacific/Pago_Pago' } as Company;
const nowhere = { CompanyKey: 'nowhere' } as Company;

afterEach(() => jest.useRealTimers());

test('each company has its own today, on which its schedules open', () => {
  jest.useFakeTimers({ now: Date.parse('2026-03-05T10:30:00Z') });
  const { store } = configureStore();
  const isOn = (day: string) =>
    getToday().isSameDayAs(new DozaraDate(day)) &&
    getScheduleContextDate(store.getState()).isSameDayAs(getToday());
  const phonesDay = new DozaraDate(new Date()).formatAsYearMonthDay();

  store.dispatch(populateCompanies([kiritimati, samoa, nowhere]));
  store.dispatch(selectMyCompany(kiritimati));
  expect(isOn('2026-03-06')).toBe(true);
  store.dispatch(selectMyCompany(samoa));
  expect(isOn('2026-03-04')).toBe(true);
  store.dispatch(selectMyCompany(nowhere));
  expect(isOn(phonesDay)).toBe(true);

  // Its record may come anew, with more in it.
  store.dispatch(populateCompanies([{ ...nowhere, IanaTimeZone: 'Pacific/Kiritimati' }]));
  expect(getToday()).toEqual(new DozaraDate('2026-03-06'));
  store.dispatch({ type: 'LOGOUT_FULFILLED' });
  expect(getToday()).toEqual(new DozaraDate(phonesDay));
});
