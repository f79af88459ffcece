import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { getNow, getToday } from 'app/foundation/dates';
import { FeatureKey, ScheduleModeType, WeekDisplayType } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { DozaraToast, ModalContainer } from 'app/kit';
import { configureStore } from 'app/root/store';
import { setLastBackgroundTime } from 'app/session/auth';
import { type Company, selectMyCompany } from 'app/session/companies';
import { navigate, RouteKey, type RouteName } from 'app/session/navigation';
import { back, navigationSelectors } from 'app/session/place';
import { answerCalls, json, makeToken } from 'app/session/testSupport';
import { Provider } from 'react-redux';
import { dayTask, makeShift } from '../list/testShifts';
import { ScheduleService } from '../preferences/ScheduleService';
import { ScheduleDateUpdateSource, setSelectedScheduleDate } from '../state/context';
import { getScheduleContextDate } from '../state/contextSelectors';
import { setIsSpecificDateContext } from '../state/periods';
import { ScheduleViewTypes } from '../state/scheduleViews';
import {
  getScheduleSearchText,
  isStaffScheduleSearchVisible,
  setScheduleSearch,
  toggleScheduleSearchVisible,
} from '../state/search';
import {
  ScheduleViewCoordinator,
  type ScheduleViewCoordinatorProps,
} from './ScheduleViewCoordinator';
import { WhileInView } from './WhileInView';

const { List, Month } = ScheduleModeType;

beforeEach(() => localStorage.clear());
afterEach(() => DozaraToast.closeAll());

const company = (CompanyKey: string) =>
  ({ CompanyKey, TimeFormat: 'h:mm a', WeekDisplayType: WeekDisplayType.MonSun }) as Company;

type Setting = Partial<ScheduleViewCoordinatorProps> & { features?: FeatureKey[] };

function createStore(features: FeatureKey[] = []) {
  const { store } = configureStore();
  const accessToken = makeToken({ minutesLeft: 60 });
  const switches = features.map((FeatureKey) => ({ FeatureKey, IsEnabled: true }));
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { accessToken } });
  store.dispatch({ type: 'FETCH_FEATURES_FULFILLED', payload: switches, meta: { requestId: 0 } });
  store.dispatch({ type: 'POPULATE_COMPANIES', payload: [company('north'), company('south')] });
  store.dispatch(selectMyCompany(company('north')));
  store.dispatch({ type: 'FETCH_CURRENT_USER_FULFILLED', payload: { UserKey: 'ada' } });
  return store;
}

function open({ features, ...props }: Setting = {}, store = createStore(features)) {
  const draw = (changes: Setting = {}) => (
    <Provider store={store}>
      <ModalContainer isGlobal>
        <ScheduleViewCoordinator
          isHideUserPreferenceToast
          onPressScheduleEntry={() => {}}
          scheduleFetchKey="schedules-1"
          viewType={ScheduleViewTypes.CurrentUser}
          {...props}
          {...changes}
        />
      </ModalContainer>
    </Provider>
  );
  const { unmount, rerender } = render(draw());
  return { store, unmount, change: (changes: Setting) => rerender(draw(changes)) };
}

const isMonthShown = () => screen.queryByRole('button', { name: 'Next month' }) !== null;
const schedule = (more: object = {}) => ({
  'GET /schedule/link': () => json({ items: [], ...more }),
});

describe('list or month', () => {
  test.each([
    ['as chosen last', {}, Month, Month],
    ['as Home was left', { scheduleFetchKey: 'home-1' }, Month, Month],
    ['always a month where availability is requested', { viewType: 6 as const }, List, Month],
  ])('%s', async (_, props, stored, shown) => {
    answerCalls();
    await ScheduleService.storeDefaultScheduleMode(stored);
    open(props);
    await screen.findByRole('button', { name: shown === Month ? 'Next month' : /select date/ });
    expect(isMonthShown()).toBe(shown === Month);
  });

  test.each([
    ['stays for the next schedule', 'schedules-1', [Month, List]],
    ['on Home, which has a setting of its own, is for now', 'home-1', [List, List]],
  ])('a switch %s', async (_, scheduleFetchKey, storedAfterwards) => {
    answerCalls();
    open({ scheduleFetchKey, features: [FeatureKey.MobileDefaultScheduleSettings] });
    fireEvent.click(await screen.findByText('MONTH'));
    expect(await screen.findByRole('button', { name: 'Next month' })).toBeTruthy();
    await waitFor(async () => {
      const stored = [false, true].map((isHome) => ScheduleService.getDefaultScheduleMode(isHome));
      expect(await Promise.all(stored)).toEqual(storedAfterwards);
    });
  });

  test('the screen stays while staff are changed for tasks', async () => {
    answerCalls();
    const { change } = open({ viewType: ScheduleViewTypes.ByStaff });
    await screen.findByRole('button', { name: /select date/ });
    change({ viewType: ScheduleViewTypes.ByTask });
    expect(screen.getByRole('button', { name: /select date/ })).toBeTruthy();
  });
});

const view = (scheduleViewKey: string) => ({
  isScheduleView: true,
  scheduleViewKey,
  viewType: ScheduleViewTypes.ByTask,
});

describe('the next schedule view', () => {
  test('is not searched for what was typed in the one before', async () => {
    answerCalls();
    const { store, change } = open(view('icu'));
    await screen.findByRole('button', { name: /select date/ });
    act(() => void store.dispatch(toggleScheduleSearchVisible()));
    act(() => void store.dispatch(setScheduleSearch('moss')));
    change({ ...view('icu'), viewType: ScheduleViewTypes.ByStaff });
    expect(getScheduleSearchText(store.getState())).toBe('moss');
    change(view('emergency'));
    expect(getScheduleSearchText(store.getState())).toBe('');
    expect(isStaffScheduleSearchVisible(store.getState())).toBe(false);
  });

  test.each([
    ['on the day chosen in the one before', ScheduleDateUpdateSource.HybridDatePickerChange, true],
    ['on today where that one was only scrolled', ScheduleDateUpdateSource.ListView, false],
  ])('opens %s', async (_, source, isKept) => {
    answerCalls();
    const { store, change } = open(view('icu'));
    await screen.findByRole('button', { name: /select date/ });
    const later = getToday().addDays(9);
    act(() => void store.dispatch(setSelectedScheduleDate(later, source)));
    change({ ...view('icu'), viewType: ScheduleViewTypes.ByStaff });
    expect(getScheduleContextDate(store.getState())).toBe(later);
    change(view('emergency'));
    expect(getScheduleContextDate(store.getState())).toBe(isKept ? later : getToday());
  });

  test('is not titled by the periods of the one before', async () => {
    jest.useFakeTimers({ now: new Date(2025, 2, 5, 8), advanceTimers: true });
    const period = { key: 'P1', startDate: '2025-03-03', endDate: '2025-03-30' };
    answerCalls({
      'GET /schedule/periods': ({ url }) =>
        url.searchParams.get('ScheduleViewKey') === 'icu'
          ? json({ items: [period] })
          : new Promise<Response>(() => {}),
    });
    const { change } = open(view('icu'));
    expect(await screen.findByText('Mar 3 - Mar 30')).toBeTruthy();
    change(view('emergency'));
    expect(screen.getByText("Mar'25")).toBeTruthy();
    jest.useRealTimers();
  });
});

describe('the first day of the week', () => {
  const notice = () => screen.queryByText(/Adjust the first day of the week/);
  const features = [FeatureKey.MobileCalendarWeekDisplay];

  test('is explained once to each person in each company', async () => {
    answerCalls();
    const first = open({ features, isHideUserPreferenceToast: false });
    expect(notice()).toBeTruthy();
    await screen.findByRole('button', { name: /select date/ });
    act(() => first.unmount());

    const again = open({ isHideUserPreferenceToast: false }, first.store);
    await screen.findByRole('button', { name: /select date/ });
    expect(notice()).toBeNull();
    act(() => again.unmount());

    first.store.dispatch(selectMyCompany(company('south')));
    open({ isHideUserPreferenceToast: false }, first.store);
    await screen.findByRole('button', { name: /select date/ });
    fireEvent.click(screen.getByText(/Schedule Settings/));
    const { getCurrentRouteName } = navigationSelectors;
    expect(getCurrentRouteName(first.store.getState())).toBe('ScheduleSettings');
    expect(notice()).toBeNull();
  });

  test('is no matter where it can’t be chosen', async () => {
    answerCalls();
    const { store } = open({ isHideUserPreferenceToast: false });
    await screen.findByRole('button', { name: /select date/ });
    expect(notice()).toBeNull();
    expect(store.getState().companyUserPreferences).toEqual({});
  });
});

test('what the owner of a quick link says can be read, and runs nothing', async () => {
  const headerContent = '<b>Call</b> the <a href="tel:1">desk</a><script>alert(1)</script>';
  answerCalls(schedule({ headerContent }));
  open({ viewType: ScheduleViewTypes.ByTask, quickLinkParams: { linkKey: 'link' } });
  fireEvent.click(await screen.findByRole('button', { name: /Additional Schedule Information/ }));
  expect(await screen.findByRole('link', { name: 'desk' })).toBeTruthy();
  expect(document.body.textContent).toContain('Call the desk');
  expect(document.body.textContent).not.toContain('alert');
});

test('a month that fails to load says so, and tries again', async () => {
  let status = 502;
  const { callsTo } = answerCalls({ 'GET /schedule': () => json({ items: [] }, status) });
  await ScheduleService.storeDefaultScheduleMode(Month);
  open();
  const retry = await screen.findByRole('button', { name: 'Retry' });
  status = 200;
  fireEvent.click(retry);
  expect(await screen.findAllByRole('gridcell', { name: /^Today, (?!.*not loaded)/ })).toBeTruthy();
  expect(callsTo('GET /schedule')).toHaveLength(2);
  expect(screen.queryByRole('button', { name: 'Retry' })).toBeNull();
});

test('a month in which a search finds nothing doesn’t look free', async () => {
  const entries = [makeShift(getToday().formatAsYearMonthDay())];
  answerCalls({ 'GET /schedule/swapMarketSchedule': () => json({ Data: entries }) });
  await ScheduleService.storeDefaultScheduleMode(Month);
  const { store } = open({ viewType: ScheduleViewTypes.SwapMarket });
  await screen.findAllByRole('gridcell', { name: /^Today, (?!.*not loaded)/ });
  act(() => void store.dispatch(setScheduleSearch('day')));
  expect(screen.queryByText(/^No Matches/)).toBeNull();
  act(() => void store.dispatch(setScheduleSearch('nobody')));
  expect(await screen.findByText(/^No Matches in/)).toBeTruthy();
});

test('an entry opens with all others of the schedule, also those that a filter hides', async () => {
  const today = getToday().formatAsYearMonthDay();
  const night = { ...dayTask, TaskKey: 'night', Abbreviation: 'NIGHT' };
  const entries = [makeShift(today), makeShift(today, { ScheduleKey: 'night', Task: night })];
  answerCalls({ 'GET /schedule/swapMarketSchedule': () => json({ Data: entries }) });

  const onPressScheduleEntry = jest.fn();
  const isShown: Setting['isShown'] = ({ Task }) => Task.TaskKey === 'night';
  open({ viewType: ScheduleViewTypes.SwapMarket, isShown, onPressScheduleEntry });
  fireEvent.click(await screen.findByRole('button', { name: /NIGHT/ }));
  expect(screen.queryByRole('button', { name: /DAY/ })).toBeNull();
  expect(onPressScheduleEntry).toHaveBeenCalledWith(entries[1], entries);
});

describe('on a page that others cover', () => {
  /** The pages that are open, each with its own schedule. */
  function Pages({ schedules }: { schedules: Record<string, Setting> }) {
    const { routes } = useAppSelector(navigationSelectors.getCurrentState);
    return routes.map(({ key, name }) => (
      <RouteKey.Provider key={key} value={key}>
        <WhileInView>
          {schedules[name] && (
            <ScheduleViewCoordinator
              isHideUserPreferenceToast
              onPressScheduleEntry={() => {}}
              viewType={ScheduleViewTypes.ByTask}
              {...schedules[name]}
            />
          )}
        </WhileInView>
      </RouteKey.Provider>
    ));
  }

  function openPages(schedules: Record<string, Setting>, features?: FeatureKey[]) {
    const store = createStore(features);
    render(
      <Provider store={store}>
        <Pages schedules={schedules} />
      </Provider>,
    );
    return {
      store,
      cover: (name: RouteName) => act(async () => void (await store.dispatch(navigate(name)))),
      /** By a page without a schedule, which thus leaves none. */
      hide: async () => {
        act(() => void store.dispatch(navigate('ScheduleSettings')));
        await waitFor(() => expect(screen.queryAllByRole('button')).toEqual([]));
      },
      comeBack: () => act(() => void store.dispatch(back())),
    };
  }

  const title = (name: string | RegExp) => screen.findByRole('button', { name });

  test('Home is still the month that it was made, after a look at another schedule', async () => {
    answerCalls();
    const schedules = {
      Launch: { scheduleFetchKey: 'home-1' },
      ScheduleView: { scheduleFetchKey: 'schedules-1' },
    };
    const { cover, comeBack } = openPages(schedules, [FeatureKey.MobileDefaultScheduleSettings]);
    fireEvent.click(await screen.findByText('MONTH'));
    await title('Next month');
    await cover('ScheduleView');
    await title(/select date/);
    comeBack();
    expect(await title('Next month')).toBeTruthy();
  });

  test('a day chosen apart from its period counts until another view is opened', async () => {
    jest.useFakeTimers({ now: new Date(2025, 2, 5, 8), advanceTimers: true });
    const period = { key: 'P1', startDate: '2025-03-03', endDate: '2025-03-30' };
    answerCalls({ 'GET /schedule/periods': () => json({ items: [period] }) });
    const schedules = { Launch: view('icu'), ScheduleView: view('er') };
    const { store, cover, hide, comeBack } = openPages(schedules);
    await title(/Mar 3 - Mar 30/);
    act(() => void store.dispatch(setIsSpecificDateContext(true)));
    await hide();
    comeBack();
    expect(await title(/Mar'25/)).toBeTruthy();
    await cover('ScheduleView');
    expect(await title(/Mar 3 - Mar 30/)).toBeTruthy();
    jest.useRealTimers();
  });

  test.each([
    ScheduleDateUpdateSource.ListView,
    ScheduleDateUpdateSource.HorizontalDatePickerScroll,
    ScheduleDateUpdateSource.CalendarViewSwipe,
  ])('next week, only turned to by %s, is not what a new morning begins with', async (source) => {
    jest.useFakeTimers({ now: new Date(2025, 2, 5, 20), advanceTimers: true });
    answerCalls();
    const { store, hide, comeBack } = openPages({ Launch: { scheduleFetchKey: 'home-1' } });
    await title(/select date/);
    act(() => void store.dispatch(setSelectedScheduleDate(getToday().addDays(7), source)));
    await hide();
    store.dispatch(setLastBackgroundTime(getNow()));
    jest.setSystemTime(new Date(2025, 2, 6, 5));
    comeBack();
    expect(getScheduleContextDate(store.getState())).toBe(getToday());
    jest.useRealTimers();
  });
});
