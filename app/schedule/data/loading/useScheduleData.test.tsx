/*
 * Runs the whole hook against a real store and answered calls, with the clock set to the morning
 * of 5 March 2025. Each test opens a schedule, then acts as a person or the app would, by store
 * actions, app events or a moved clock. It reads back the keys of the entries, the content's
 * status or the calls that went out. Most answers are built from one shift of one person, changed
 * just where the test needs it.
 */
import { act, renderHook, screen, waitFor } from '@testing-library/react';
import {
  eventEmitter,
  REFRESH_SCHEDULE_EVENT,
  RESUME_COMPLETE_EVENT,
} from 'app/foundation/appEvents';
import { DozaraDate } from 'app/foundation/dates';
import { forgetWaits } from 'app/foundation/patience';
import { FeatureKey, WeekDisplayType } from 'app/foundation/sharedTypes';
import { ModalContainer } from 'app/kit';
import { configureStore } from 'app/root/store';
import { type Company, selectMyCompany } from 'app/session/companies';
import { answerCalls, type Call, json, makeToken } from 'app/session/testSupport';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { type ScheduleDataOptions, useScheduleData } from '../..';
import {
  getScheduleContextDate,
  getScheduleEntryToRemove,
  isStaffScheduleSearchVisible,
  ScheduleDateUpdateSource,
  ScheduleViewTypes,
  setNewApiShowScheduleSearch,
  setScheduleEntryToRemove,
  setScheduleSearch,
  setSelectedScheduleDate,
  toggleScheduleSearchVisible,
} from '../../state';

const HOME: ScheduleDataOptions = {
  viewType: ScheduleViewTypes.CurrentUser,
  scheduleFetchKey: 'home-1',
};

const company = (CompanyKey: string) =>
  ({ CompanyKey, TimeFormat: 'h:mm a', WeekDisplayType: WeekDisplayType.MonSun }) as Company;

/**
 * What is passed in goes last and so overrides the defaults: a staffKey of "bo" makes it the same
 * shift of somebody else.
 */
const shift = (key: string, more: object = {}) => ({
  itemType: 0,
  key,
  date: '2025-03-06T00:00:00',
  taskKey: 'day',
  staffKey: 'ada',
  ...more,
});

/**
 * Only "ada" and "day" are named here, so an item with another staff or task key refers to
 * something the answer doesn't explain.
 */
const list = (...items: (object | null)[]) => ({
  items,
  staff: { ada: { staffKey: 'ada', firstName: 'Ada', lastName: 'Moss', abbreviation: 'AM' } },
  tasks: { day: { taskKey: 'day', name: 'Day', abbreviation: 'D' } },
});

// Months count from 0, so 2 is March. The faked clock still moves on with real time, without which
// waits built on timers would stand still.
beforeEach(() => jest.useFakeTimers({ now: new Date(2025, 2, 5, 8), advanceTimers: true }));
afterEach(() => jest.useRealTimers());

/**
 * Signs in, turns the feature on and chooses a company before the hook is first rendered, so the
 * first request already has them. All four paths share one handler; which of them was called shows
 * only in the recorded calls.
 */
function open(options: ScheduleDataOptions, answer: (call: Call) => Response | Promise<Response>) {
  const { store } = configureStore();
  const accessToken = makeToken({ minutesLeft: 60 });
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { accessToken } });
  const features = [{ FeatureKey: FeatureKey.MobileDefaultScheduleSettings, IsEnabled: true }];
  store.dispatch({ type: 'FETCH_FEATURES_FULFILLED', payload: features, meta: { requestId: 0 } });
  store.dispatch({ type: 'POPULATE_COMPANIES', payload: [company('north'), company('south')] });
  store.dispatch(selectMyCompany(company('north')));

  const paths = ['/schedule', '/schedule/viewSchedule', '/schedule/link', '/swap/entries'];
  const { calls } = answerCalls(Object.fromEntries(paths.map((path) => [`GET ${path}`, answer])));
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <ModalContainer isGlobal>{children}</ModalContainer>
    </Provider>
  );
  const { result, unmount } = renderHook(() => useScheduleData(options), { wrapper });
  // Read anew at each call, after the search was applied. The entries come day by day, so one that
  // is held under two days is listed twice.
  const keys = () => result.current.scheduleEntries.map((entry) => entry.ScheduleKey);
  return { store, calls, result, keys, unmount };
}

/**
 * Keeps the query as it was sent, so the order and the encoding of the parameters are compared
 * too.
 */
const sent = ({ route, url }: Call) => `${route} ${url.search}`;
const MONTH_AHEAD = 'StartDate=2025-03-05T00%3A00%3A00&EndDate=2025-04-02T00%3A00%3A00';

// The rows differ in path, in list mode and in what names the schedule. The link's key has spaces
// and an "&" to show that it is encoded: left as it is, the "&" would end the parameter.
test.each<[string, Omit<ScheduleDataOptions, 'scheduleFetchKey'>, string]>([
  [
    'one’s own',
    { viewType: ScheduleViewTypes.CurrentUser },
    `GET /schedule ?CompanyKey=north&${MONTH_AHEAD}&ScheduleListMode=0&IncludeDefaultRoomAssignments=true`,
  ],
  [
    'a schedule view',
    { viewType: ScheduleViewTypes.ByTask, isScheduleView: true, scheduleViewKey: 'icu' },
    `GET /schedule/viewSchedule ?CompanyKey=north&ScheduleViewKey=icu&${MONTH_AHEAD}&ScheduleListMode=2`,
  ],
  [
    'a quick link',
    {
      viewType: ScheduleViewTypes.ByStaff,
      quickLinkParams: { linkKey: 'on call & more', isOrganizationQuickLink: true },
    },
    `GET /schedule/link ?LinkKey=on+call+%26+more&${MONTH_AHEAD}&ScheduleListMode=1&IsOrganizationQuickLink=true`,
  ],
  [
    'what can be swapped',
    { viewType: ScheduleViewTypes.SwapSchedule },
    `GET /swap/entries ?CompanyKey=north&${MONTH_AHEAD}`,
  ],
])('%s schedule takes one call', async (_, options, call) => {
  const { calls, keys } = open({ ...options, scheduleFetchKey: 'a-1' }, () =>
    json(list(shift('a'))),
  );
  await waitFor(() => expect(keys()).toEqual(['a']));
  // Comparing the whole list also fails if a second call went out.
  expect(calls.map(sent)).toEqual([call]);
});

test('whoever presses “Refresh” again and again gets the answer that is on its way', async () => {
  // The first call pops a promise that never settles. The list is empty after that, so any later
  // call gets a real answer.
  const answers = [new Promise<Response>(() => {})];
  const { calls, keys } = open(HOME, () => answers.pop() ?? json(list(shift('a'))));
  await waitFor(() => expect(calls).toHaveLength(1));
  for (const _press of ['first', 'second', 'third']) {
    act(() => void eventEmitter.emit(REFRESH_SCHEDULE_EVENT));
    await act(() => jest.advanceTimersByTimeAsync(1000));
  }
  // Three seconds and three presses later there is still just the first call.
  expect(calls).toHaveLength(1);

  // A connection that is gone without a word doesn't keep them for a minute.
  await act(() => jest.advanceTimersByTimeAsync(3000));
  // About six seconds after the first call was sent, the same press is no longer ignored and sends
  // a second one, whose answer is shown.
  act(() => void eventEmitter.emit(REFRESH_SCHEDULE_EVENT));
  await waitFor(() => expect(keys()).toEqual(['a']));
  // The first call never ends, so the waits are cleared here and not left to the tests that
  // follow.
  forgetWaits();
});

test('who is on now is asked and dated by the clock of the link’s zone', async () => {
  // Noon in UTC is 02:00 on the next day in Kiritimati, which is 14 hours ahead. Both the
  // requested day and the time of the answer must therefore say 6 March.
  jest.setSystemTime(new Date('2025-03-05T12:00:00Z'));
  const quickLinkParams = { linkKey: 'on call', timeZoneId: 'Pacific/Kiritimati' };
  const { calls, keys, result } = open(
    { ...HOME, viewType: ScheduleViewTypes.RealTime, quickLinkParams },
    () => json(list(shift('a'))),
  );
  await waitFor(() => expect(keys()).toEqual(['a']));
  expect(calls[0]?.url.searchParams.get('StartDate')).toBe('2025-03-06T00:00:00');
  const { content } = result.current;
  // Anything but filled content gives false here, which the match below refuses.
  const answeredAt = content.status === 'filled' && content.loadedAt.toNonZonedString();
  expect(answeredAt).toMatch(/^2025-03-06T02:00/);
});

/**
 * From 5 March to 2 April with both ends counted: 27 days in March and 2 in April.
 */
const ALL_DAYS = 29;

// The number is how many days must be marked incomplete. An unreadable item with a known day marks
// that day; one whose day is unknown could belong to any, so it marks all 29. The last row's item
// marks none.
test.each<[string, (object | null)[], number]>([
  ['of an unknown task', [shift('b', { taskKey: 'gone' })], 1],
  ['of unknown people', [shift('b', { staffKey: 'gone' }), shift('c', { staffKey: null })], 1],
  ['without a day', [shift('b', { date: undefined })], ALL_DAYS],
  ['with a day that is none', [shift('b', { date: '' })], ALL_DAYS],
  ['that is missing', [null], ALL_DAYS],
  ['that nobody has yet', [shift('d', { itemType: 7, staffKey: 'x' })], 0],
])('an item %s keeps no other away, and lets no day look free', async (_, items, incomplete) => {
  // The good shift comes after the bad items, so reading has to go on past them.
  const { keys, result } = open(HOME, () => json(list(...items, shift('a'))));
  await waitFor(() => expect(keys()).toContain('a'));
  const { content } = result.current;
  const days = content.status === 'filled' ? [...content.incompleteDays] : [];
  expect(days).toHaveLength(incomplete);
  if (incomplete === 1) expect(days).toEqual(['2025-03-06']);
});

test('the only shift of a month can’t be read: the other days are there, until it can', async () => {
  // The handler reads this variable at each call, so assigning a new list changes the next answer.
  let items = [shift('a', { taskKey: 'gone' })];
  const { result } = open(HOME, () => json(list(...items)));
  const incompleteDays = () => {
    const { content } = result.current;
    // False while nothing is there or a refresh is running, so that the waits below can't be met
    // by the days of an earlier answer.
    return content.status === 'filled' && !content.isRefreshing && [...content.incompleteDays];
  };
  await waitFor(() => expect(incompleteDays()).toEqual(['2025-03-06']));
  items = [shift('a')];
  act(() => void eventEmitter.emit(REFRESH_SCHEDULE_EVENT));
  await waitFor(() => expect(incompleteDays()).toEqual([]));
});

test('an unreadable failure is told, shows as one, and a retry mends it', async () => {
  // The body isn't JSON, so no message for the person can be read from it.
  let answer = () => new Response('<html>Bad gateway</html>', { status: 500 });
  const { result, keys } = open(HOME, () => answer());
  expect(await screen.findByText(/error has occurred while loading the schedule/)).toBeTruthy();
  const { content } = result.current;
  // The throw narrows the type, since only failed content has a retry, and names the status if the
  // test stops here.
  if (content.status !== 'failed') throw new Error(content.status);

  answer = () => json(list(shift('a')));
  act(() => content.failure.retry());
  await waitFor(() => expect(keys()).toEqual(['a']));
});

// Person, day and key together tell entries apart. Of the six items the third repeats the first
// and the fifth repeats the fourth, which leaves a, b and Bo's b on 6 March, then a on the 7th.
test('an entry that is answered twice shows once; one of two people or days shows on each', async () => {
  const ofBo = shift('b', { staffKey: 'bo' });
  const nextDay = shift('a', { date: '2025-03-07T00:00:00' });
  const answer = list(shift('a'), shift('b'), shift('a'), ofBo, ofBo, nextDay);
  const bo = { staffKey: 'bo', firstName: 'Bo', lastName: 'Lane', abbreviation: 'BL' };
  const { keys } = open(HOME, () => json({ ...answer, staff: { ...answer.staff, bo } }));
  await waitFor(() => expect(keys()).toEqual(['a', 'b', 'b', 'a']));
});

// The last row has a well-formed shift but no lists of staff or tasks at all, unlike an answer
// that has the lists and lacks one name.
test.each([
  ['nothing', null],
  ['no entries', {}],
  ['entries of people and tasks that it doesn’t name', { items: [shift('a')] }],
])('an answer with %s is a failure, not a free month', async (_, answer) => {
  const { result } = open(HOME, () => json(answer));
  await waitFor(() => expect(result.current.content.status).toBe('failed'));
});

test('another company’s schedule never shows in the place of this one', async () => {
  // Each company's only shift has the company's key as its own, so the entries shown tell whose
  // schedule they are.
  const { store, keys } = open(HOME, ({ url }) =>
    json(list(shift(url.searchParams.get('CompanyKey') as string))),
  );
  await waitFor(() => expect(keys()).toEqual(['north']));
  act(() => void store.dispatch(selectMyCompany(company('south'))));
  // Checked without waiting: the old entries have to be gone in the very render that follows the
  // change, before the new answer.
  expect(keys()).toEqual([]);
  await waitFor(() => expect(keys()).toEqual(['south']));
});

// Three entries share the key "a": Ada's and Bo's on 6 March, and Ada's on the 7th. Only the one
// that matches in key, person and day may go.
test('a removed entry stays away although the next answer still has it, and only from that', async () => {
  const ofBo = shift('a', { staffKey: 'bo' });
  const nextDay = shift('a', { date: '2025-03-07T00:00:00' });
  const answer = list(shift('a'), ofBo, shift('b'), nextDay);
  const bo = { staffKey: 'bo', firstName: 'Bo', lastName: 'Lane', abbreviation: 'BL' };
  const { store, keys, result } = open(HOME, () =>
    json({ ...answer, staff: { ...answer.staff, bo } }),
  );
  await waitFor(() => expect(keys()).toEqual(['a', 'a', 'b', 'a']));

  // The date has no time here while the answer's dates do, so the two can only be compared as
  // days.
  const removed = {
    ScheduleKey: 'a',
    Date: '2025-03-06',
    StaffMember: { StaffMemberKey: 'ada' },
  };
  act(() => void store.dispatch(setScheduleEntryToRemove(removed)));
  expect(keys()).toEqual(['a', 'b', 'a']);
  act(() => void eventEmitter.emit(REFRESH_SCHEDULE_EVENT));
  // The store forgets the removed entry once the refresh is through, so this also marks the moment
  // when that answer has been dealt with.
  await waitFor(() => expect(getScheduleEntryToRemove(store.getState())).toBeUndefined());
  // Whoever shares it still has to come, and its day is not the next.
  expect(keys()).toEqual(['a', 'b', 'a']);
  expect(result.current.scheduleEntries[0]?.StaffMember?.FirstName).toBe('Bo');

  act(() => void eventEmitter.emit(REFRESH_SCHEDULE_EVENT));
  // With nothing left to remove, the next answer is shown as it comes, the entry included.
  await waitFor(() => expect(keys()).toEqual(['a', 'a', 'b', 'a']));
});

test('the search that was asked for opens with the schedule; later loads leave it alone', async () => {
  const { store, result, keys } = open(HOME, () => json(list(shift('a'))));
  const isOpen = () => isStaffScheduleSearchVisible(store.getState());
  // Asked for right after opening, while the first answer is still to come; the bar must then open
  // by itself.
  act(() => void store.dispatch(setNewApiShowScheduleSearch(true)));
  await waitFor(() => expect(isOpen()).toBe(true));

  // Case and outer spaces don't matter to the search, but the order of the names does: "moss ada"
  // finds nobody.
  act(() => void store.dispatch(setScheduleSearch(' ADA moss ')));
  expect(keys()).toEqual(['a']);
  act(() => void store.dispatch(setScheduleSearch('moss ada')));
  expect(keys()).toEqual([]);

  // Far outside the month that was loaded, so the move needs a new request.
  const date = new DozaraDate('2025-06-10');
  const { HorizontalDatePickerTap } = ScheduleDateUpdateSource;
  act(() => void store.dispatch(setSelectedScheduleDate(date, HorizontalDatePickerTap)));
  await waitFor(() => expect(result.current.isRefreshing).toBe(false));
  expect(isOpen()).toBe(true);
  act(() => void store.dispatch(toggleScheduleSearchVisible()));
  expect(isOpen()).toBe(false);
});

const { ListView, CalendarViewTap } = ScheduleDateUpdateSource;

// The rows differ in how the day was reached. A tap in the calendar is a choice and lasts
// overnight; a day reached by scrolling the list gives way to the new today, just as an untouched
// date does.
test.each([
  ['left the schedule on today is on the new day', undefined, undefined, '2025-03-06'],
  ['chose another day is still there', '2025-03-12', CalendarViewTap, '2025-03-12'],
  ['only scrolled on is on the new day', '2025-03-12', ListView, '2025-03-06'],
])('who %s the morning after', async (_, selected, source, expected) => {
  const { store, keys, calls } = open(HOME, () => json(list(shift('a'))));
  await waitFor(() => expect(keys()).toEqual(['a']));
  if (selected) {
    const date = new DozaraDate(selected);
    act(() => void store.dispatch(setSelectedScheduleDate(date, source)));
  }
  jest.setSystemTime(new Date(2025, 2, 6, 7));
  act(() => void eventEmitter.emit(RESUME_COMPLETE_EVENT));
  // Coming back twice in a row must cost no more than one request: the two calls counted at the
  // end are the first load and one more.
  act(() => void eventEmitter.emit(RESUME_COMPLETE_EVENT));
  // No wait is needed, as the date moves while the event is being handled.
  expect(getScheduleContextDate(store.getState()).formatAsYearMonthDay()).toBe(expected);
  await waitFor(() => expect(calls).toHaveLength(2));
});

test('“Today”, pressed after midnight with the schedule open, is no chosen day a night later', async () => {
  const { store, keys } = open(HOME, () => json(list(shift('a'))));
  await waitFor(() => expect(keys()).toEqual(['a']));
  // Five minutes into 6 March, with the hook still mounted since the 5th, the date pressed is the
  // new today. It must go on following the day, so the morning of the 7th shows the 7th.
  jest.setSystemTime(new Date(2025, 2, 6, 0, 5));
  const { SnapToToday } = ScheduleDateUpdateSource;
  act(
    () => void store.dispatch(setSelectedScheduleDate(new DozaraDate('2025-03-06'), SnapToToday)),
  );
  jest.setSystemTime(new Date(2025, 2, 7, 5));
  act(() => void eventEmitter.emit(RESUME_COMPLETE_EVENT));
  expect(getScheduleContextDate(store.getState()).formatAsYearMonthDay()).toBe('2025-03-07');
});
