import { act, fireEvent, render, screen } from '@testing-library/react';
import { FeatureKey, ScheduleModeType, WeekDisplayType } from 'app/foundation/sharedTypes';
import { DozaraToast, ModalContainer } from 'app/kit';
import { configureStore } from 'app/root/store';
import { type Company, selectMyCompany } from 'app/session/companies';
import { navigationSelectors } from 'app/session/navigation';
import { answerCalls, json, makeToken } from 'app/session/testSupport';
import { Provider } from 'react-redux';
import { ScheduleService } from '../preferences/ScheduleService';
import { ScheduleViewTypes } from '../state/scheduleViews';
import {
  ScheduleViewCoordinator,
  type ScheduleViewCoordinatorProps,
} from './ScheduleViewCoordinator';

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
  const { unmount } = render(
    <Provider store={store}>
      <ModalContainer isGlobal>
        <ScheduleViewCoordinator
          isHideUserPreferenceToast
          onPressScheduleEntry={() => {}}
          scheduleFetchKey="schedules-1"
          viewType={ScheduleViewTypes.CurrentUser}
          {...props}
        />
      </ModalContainer>
    </Provider>,
  );
  return { store, unmount };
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
    ['stays for the next schedule', 'schedules-1', Month],
    ['lasts on Home, with its own setting, for now', 'home-1', List],
  ])('a switch %s', async (_, scheduleFetchKey, storedAfterwards) => {
    answerCalls();
    open({ scheduleFetchKey, features: [FeatureKey.MobileDefaultScheduleSettings] });
    fireEvent.click(await screen.findByText('MONTH'));
    expect(await screen.findByRole('button', { name: 'Next month' })).toBeTruthy();
    expect(await ScheduleService.getDefaultScheduleMode()).toBe(storedAfterwards);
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
