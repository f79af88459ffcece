import { DozaraDate, getNow } from 'app/foundation/dates';
import { PromiseStateType } from 'app/foundation/sharedTypes';
import { configureStore } from 'app/root/store';
import { populateCompanies, selectMyCompany } from 'app/session/companies';
import { answerCalls, json } from 'app/session/testSupport';
import { isFilteredFromDailySearch } from '..';
import {
  findCurrentSchedulePeriod,
  getHasOpenUndismissedSchedulePeriod,
  getOpenSelfSchedulingPeriods,
  getScheduleLinksDataAndStatus,
  getScheduleViewsList,
  getUpcomingSelfSchedulingPeriods,
  projectSchedulePeriods,
  type SelfSchedulingPeriod,
  scheduleApi,
} from '.';

test('self-scheduling periods are open, or yet to come in the order of their release', () => {
  const tomorrow = getNow().addDays(1).toNonZonedString();
  const nextWeek = getNow().addDays(7).toNonZonedString();
  const period = (key: string, more: Partial<SelfSchedulingPeriod>) =>
    ({ key, releaseDateTime: tomorrow, startDate: '2030-01-07', ...more }) as SelfSchedulingPeriod;

  const { store } = configureStore();
  const set = (type: string, payload: unknown) => store.dispatch({ type, payload });
  set('SET_SELF_SCHEDULING_PERIODS', [
    period('late', { releaseDateTime: nextWeek, scheduleViewAbbreviation: 'A' }),
    period('icu', { scheduleViewAbbreviation: 'ICU' }),
    period('ed, second', { scheduleViewAbbreviation: 'ed', startDate: '2030-02-18' }),
    period('ed, first', { scheduleViewAbbreviation: 'ED' }),
    period('past', { releaseDateTime: '2020-01-01T00:00:00' }),
    period('open', { isOpen: true }),
  ]);
  const keys = (periods: SelfSchedulingPeriod[]) => periods.map(({ key }) => key);
  const state = store.getState();
  expect(keys(getOpenSelfSchedulingPeriods(state))).toEqual(['open']);
  expect(keys(getUpcomingSelfSchedulingPeriods(state))).toEqual([
    'ed, first',
    'ed, second',
    'icu',
    'late',
  ]);

  expect(getHasOpenUndismissedSchedulePeriod(state)).toBe(true);
  set('SET_DISMISSED_OPEN_SCHEDULING_PERIOD_KEYS', new Set(['open']));
  expect(getHasOpenUndismissedSchedulePeriod(store.getState())).toBe(false);
  set('SET_SELF_SCHEDULING_PERIODS', [
    period('open', { isOpen: true }),
    period('new', { isOpen: true }),
  ]);
  expect(getHasOpenUndismissedSchedulePeriod(store.getState())).toBe(true);
});

test('a period opens by the clocks of its company, wherever the phone is', () => {
  const { store } = configureStore();
  const company = { CompanyKey: 'samoa', IanaTimeZone: 'Pacific/Pago_Pago' };
  store.dispatch(populateCompanies([company as never]));
  store.dispatch(selectMyCompany(company));
  const releaseDateTime = new DozaraDate(new Date()).addHours(-1).toNonZonedString();
  store.dispatch({ type: 'SET_SELF_SCHEDULING_PERIODS', payload: [{ releaseDateTime }] });
  expect(getUpcomingSelfSchedulingPeriods(store.getState())).toHaveLength(1);
});

test('links and views come from the cache, views only where the company has them', async () => {
  const { store } = configureStore();
  const views = { scheduleViews: [{ scheduleViewKey: 'icu', abbreviation: 'ICU' }], viewType: 2 };
  answerCalls({
    'GET /schedule/linkCollection': () => json({ Data: [{ Name: 'Wards' }] }),
    'GET /schedule/views': () => json(views),
  });
  expect(getScheduleLinksDataAndStatus(store.getState(), 'north')).toMatchObject({
    data: [],
    status: PromiseStateType.Inactive,
  });

  const { scheduleGetQuickLinkCollection, scheduleGetScheduleViews } = scheduleApi.endpoints;
  await store.dispatch(scheduleGetQuickLinkCollection.initiate({ companyKey: 'north' }));
  await store.dispatch(scheduleGetScheduleViews.initiate({ companyKey: 'north' }));
  const links = getScheduleLinksDataAndStatus(store.getState(), 'north');
  expect(links).toMatchObject({ data: [{ Name: 'Wards' }], status: PromiseStateType.Fulfilled });
  expect(getScheduleLinksDataAndStatus(store.getState(), 'north')).toBe(links);
  expect(getScheduleViewsList(store.getState(), 'north')).toEqual({
    data: { scheduleViews: [], viewType: 1 },
    status: PromiseStateType.Fulfilled,
  });
});

test.each([
  ['2030-02-17', 'first'],
  ['2030-02-18', 'second'],
  ['2030-04-01', undefined],
])('%s lies in the %s period', (day, key) => {
  const periods = projectSchedulePeriods([
    { key: 'first', startDate: '2030-01-07T00:00:00', endDate: '2030-02-17T00:00:00' },
    { key: 'second', startDate: '2030-02-17T00:00:00', endDate: '2030-03-31T00:00:00' },
  ]);
  const date = new DozaraDate(`${day}T23:30:00`);
  expect(findCurrentSchedulePeriod(date, periods)?.key).toBe(key);
});

test.each([
  ['  ', false],
  [' OR 4', false],
  ['nair pn', false],
  ['knee', false],
  ['holm', true],
])('the daily search for "%s" hides the row: %s', (text, isHidden) => {
  const row = {
    staffMember: { firstName: 'Ada', lastName: 'Moss', abbreviation: 'AM' },
    rooms: ['OR 4'],
    taskNames: ['Knee Surgery'],
    roleStaffMembers: [{ firstName: 'Priya', lastName: 'Nair', abbreviation: 'PN' }],
  };
  expect(isFilteredFromDailySearch(text, row)).toBe(isHidden);
});
