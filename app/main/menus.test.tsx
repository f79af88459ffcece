import { act, cleanup, screen, waitFor, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { configureStore } from 'app/root/store';
import { updateBadgeCounts } from 'app/session/badges';
import { populateCompanies, selectMyCompany } from 'app/session/companies';
import { answerCalls, json } from 'app/session/testSupport';
import { draw, EVERYTHING, openMain, place, toMain } from './testMain';

afterEach(cleanup);

const NORTH = { CompanyKey: 'company-1', Name: 'North Hospital' };
const RIGHTS = { ...EVERYTHING, isProfileSwitchingEnabled: true };
const menuItem = (name: string | RegExp) => screen.getByRole('menuitem', { name });
const openMenu = () => userEvent.click(screen.getByRole('button', { name: 'Menu' }));
const isDisabled = (item: HTMLElement) => item.getAttribute('aria-disabled') === 'true';

test.each([
  ['a person in one company', [NORTH], {}, true],
  ['a person in two', [NORTH, { CompanyKey: 'company-2' }], {}, false],
  ['an administrator', [NORTH], { IsDozaraAdmin: true }, false],
])('the entry for the company, for %s', async (_who, companies, user, expected) => {
  const { store } = await openMain(true, RIGHTS);
  await act(async () => {
    store.dispatch({ type: 'FETCH_MY_COMPANIES_FULFILLED', payload: companies });
    store.dispatch({ type: 'FETCH_CURRENT_USER_FULFILLED', payload: { UserKey: 'u', ...user } });
  });
  await openMenu();
  expect(isDisabled(menuItem('North Hospital'))).toBe(expected);
});

test('whoever works in one more, which can’t be shown now, may look whether it’s back', async () => {
  const { store } = await openMain(true, RIGHTS);
  await act(async () => store.dispatch(populateCompanies([NORTH as never], 1)));
  await openMenu();
  expect(isDisabled(menuItem('North Hospital'))).toBe(false);
});

test('after a failed load of the companies nobody is kept from trying', async () => {
  const { store } = await openMain(true, RIGHTS);
  await openMenu();
  expect(isDisabled(menuItem('North'))).toBe(true);
  await act(async () => store.dispatch({ type: 'FETCH_MY_COMPANIES_REJECTED' }));
  expect(isDisabled(menuItem('North'))).toBe(false);
});

test('the menu names the company and the profile', async () => {
  const { store } = await openMain(true, RIGHTS);
  await openMenu();
  expect(menuItem('Select Profile')).toBeTruthy();

  await act(async () => {
    store.dispatch({ type: 'POPULATE_COMPANIES', payload: [{ ...NORTH, Abbreviation: 'NH' }] });
    store.dispatch({ type: 'FETCH_SELECTED_USER_PROFILE_FULFILLED', payload: { Name: 'Nurse' } });
  });
  expect(menuItem('NH')).toBeTruthy();
  expect(menuItem('Nurse')).toBeTruthy();
});

test('tools that know the app by its identifiers scroll the menu to any item', async () => {
  await openMain(true, RIGHTS);
  await openMenu();
  const menu = within(screen.getByTestId('Header:HamburgerMenu:ScrollView'));
  expect(menu.getByTestId('Header:HamburgerMenu:SignOut')).toBeTruthy();
});

test.each([
  [0, 'Messages'],
  [7, 'Messages, 7 unread'],
  [100, 'Messages, 99+ unread'],
])('%i unread messages make the tab "%s"', async (unreadMessages, name) => {
  const { store } = await openMain(true, RIGHTS);
  await act(() => store.dispatch(updateBadgeCounts({ 'company-1': { unreadMessages } })));
  expect(screen.getByRole('tab', { name })).toBeTruthy();
});

test('an open self-scheduling period shows on the Schedules tab', async () => {
  const { store } = await openMain(true, RIGHTS);
  const periods = (isOpen: boolean) => ({
    type: 'SET_SELF_SCHEDULING_PERIODS',
    payload: [{ key: 'p', isOpen }],
  });
  await act(async () => store.dispatch(periods(false)));
  expect(screen.getByRole('tab', { name: 'Schedules' })).toBeTruthy();
  await act(async () => store.dispatch(periods(true)));
  expect(screen.getByRole('tab', { name: 'Schedules, self scheduling open' })).toBeTruthy();
});

test('a company that doesn’t answer can be asked again', async () => {
  const { store } = configureStore();
  draw(store);
  const answers = [json({}, 404), json(EVERYTHING)];
  answerCalls({ 'GET /navigation': () => answers.shift() ?? json(EVERYTHING) });
  store.dispatch({ type: 'POPULATE_COMPANIES', payload: [NORTH] });
  store.dispatch(selectMyCompany(NORTH));
  await act(() => store.dispatch(toMain));

  expect(await screen.findByRole('button', { name: 'Sign Out' })).toBeTruthy();
  await userEvent.click(screen.getByRole('button', { name: 'Retry' }));
  await waitFor(() => expect(screen.getByRole('tab', { name: 'Home' })).toBeTruthy());
  expect(place(store)).toBe('Home/HomeHome');
});
