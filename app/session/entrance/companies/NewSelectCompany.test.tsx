import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { CONNECTION_NOTICE_GONE_EVENT, eventEmitter } from 'app/foundation/appEvents';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { ModalContainer } from 'app/kit';
import { configureStore } from 'app/root/store';
import { navigationSelectors } from 'app/session/place';
import { answerCalls, json, makeToken } from 'app/session/testSupport';
import { Provider } from 'react-redux';
import { NewSelectCompany } from './NewSelectCompany';

const north = { companyKey: 'north', name: 'Northfield', isAccessible: true };
const south = { companyKey: 'south', name: 'Southfield', isAccessible: true };

function show(items: object[], { answer = () => json({ items }), isAdmin = false } = {}) {
  const { store } = configureStore();
  const accessToken = makeToken({ minutesLeft: 60 });
  const user = { UserKey: 'bo', IsDozaraAdmin: isAdmin };
  const features = [{ FeatureKey: FeatureKey.MobileDeviceManagement, IsEnabled: true }];
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { accessToken } });
  store.dispatch({ type: 'FETCH_CURRENT_USER_FULFILLED', payload: user });
  store.dispatch({ type: 'FETCH_FEATURES_FULFILLED', payload: features, meta: { requestId: 0 } });
  const service = answerCalls({ 'GET /company/assigned': answer });
  render(
    <Provider store={store}>
      <ModalContainer isGlobal>
        <NewSelectCompany />
      </ModalContainer>
    </Provider>,
  );
  return {
    ...service,
    screenName: () => navigationSelectors.getCurrentRouteName(store.getState()),
  };
}

const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }));

test('a company that refuses this device is explained, not entered', async () => {
  const { callsTo, screenName } = show([{ ...north, isAccessible: false }]);

  await press('Northfield');
  expect(await screen.findByText(/You do not have the correct MDM policy/)).toBeTruthy();
  expect(callsTo('GET /user/staff')).toHaveLength(0);

  fireEvent.click(screen.getByText('Logout'));
  await waitFor(() => expect(screenName()).toBe('Logout'));
});

test('who belongs to no company can only go back to the sign-in', async () => {
  const { screenName } = show([]);
  expect(await screen.findByText('You do not belong to any companies.')).toBeTruthy();
  await press('Sign Out');
  expect(screenName()).toBe('Logout');
});

test('an administrator may search without a company of their own', async () => {
  show([], { isAdmin: true });
  expect(await screen.findByPlaceholderText('Search All Companies')).toBeTruthy();
});

test('the search filters what the person has, and clearing it brings all back', async () => {
  const { callsTo } = show([north, south]);
  const field = await screen.findByPlaceholderText('Search My Companies');

  fireEvent.change(field, { target: { value: 'SOUTH ' } });
  expect(screen.getByText('Northfield')).toBeTruthy();
  fireEvent.blur(field);
  expect(screen.queryByText('Northfield')).toBeNull();
  expect(screen.getByText('Southfield')).toBeTruthy();

  await press('Clear Search');
  expect(screen.getByText('Northfield')).toBeTruthy();
  expect(callsTo('GET /company/search')).toHaveLength(0);
});

test('a list that failed is asked for again once the connection is back', async () => {
  const answers = [json({}, 500), json({ items: [north, south] })];
  show([], { answer: () => answers.shift() ?? json({}, 500) });
  expect(await screen.findByText('An Error Has Occurred')).toBeTruthy();

  act(() => void eventEmitter.emit(CONNECTION_NOTICE_GONE_EVENT));
  expect(await screen.findByText('Northfield')).toBeTruthy();
});
