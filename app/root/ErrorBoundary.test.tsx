import { act, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { LocalStorageSections, retrieveDataInLocalStorage } from 'app/foundation/localStorage';
import { useAppSelector } from 'app/foundation/state';
import {
  getIsEnhancedSecurityAuthenticated,
  setIsEnhancedSecurityAuthenticated,
} from 'app/session/auth';
import { push, reset } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { answerCalls } from 'app/session/testSupport';
import { Provider } from 'react-redux';
import { ErrorBoundary } from './ErrorBoundary';
import { configureStore } from './store';

// What a resume does next depends on who is signed in, and has its own tests.
const mockResume = jest.fn(async () => {});
jest.mock('app/session/lifecycle', () => ({ resumeApplication: () => mockResume }));

const CRASH_PAGE = 'Crash Report Sent';

function Screens({ broken }: { broken: string[] }) {
  const name = useAppSelector(navigationSelectors.getCurrentRouteName) ?? '';
  if (broken.includes(name)) throw new Error('No bed for "Ann Lee"');
  return <output>{name}</output>;
}

async function openApp(broken: string[]) {
  answerCalls();
  globalThis.dozaraTwins = undefined;
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const { store } = configureStore();
  await store.dispatch(reset('HomeHome', { key: null }));
  render(
    <ErrorBoundary store={store}>
      <Provider store={store}>
        <Screens broken={broken} />
      </Provider>
    </ErrorBoundary>,
  );
  return store;
}

const pressOk = () => userEvent.click(screen.getByRole('button', { name: 'Ok' }));

test('a screen that fails gives way to the crash page, and Ok brings the app back', async () => {
  const store = await openApp(['DailyHome']);

  store.dispatch(setIsEnhancedSecurityAuthenticated(true));
  await act(() => store.dispatch(push('DailyHome')));
  expect(screen.getByRole('heading', { name: CRASH_PAGE })).toBeTruthy();
  expect(await retrieveDataInLocalStorage(LocalStorageSections.LastCrash)).not.toBeNull();
  const reports = JSON.stringify(globalThis.dozaraTwins?.calls);
  expect(reports).toContain('BoundaryError');
  expect(reports).not.toContain('Ann');

  await pressOk();
  expect(await screen.findByText('HomeHome')).toBeTruthy();
  expect(mockResume).toHaveBeenCalledTimes(1);
  // Nobody knows how long the crash page lay there, or who pressed Ok.
  expect(getIsEnhancedSecurityAuthenticated(store.getState())).toBe(false);
});

test('when the first screen itself fails twice in a row, Ok leads to the sign-out', async () => {
  await openApp(['HomeHome']);
  await pressOk();
  expect(screen.getByText(CRASH_PAGE)).toBeTruthy();
  await pressOk();
  expect(await screen.findByText('Logout')).toBeTruthy();
});
