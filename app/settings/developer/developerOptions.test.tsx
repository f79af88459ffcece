import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { getNow } from 'app/foundation/dates';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { ModalContainer } from 'app/kit';
import { configureStore } from 'app/root/store';
import { getMessagingBadgeCount } from 'app/session/badges';
import { selectMyCompany } from 'app/session/companies';
import { answerCalls, json, makeToken } from 'app/session/testSupport';
import { Provider } from 'react-redux';
import { DeveloperOptions } from './DeveloperOptions';

const {
  MobileInAppReviewRequests,
  MobileInAppReviewSwaps,
  MobilePushNotificationLibraryConsolidation,
} = FeatureKey;

async function open(switches: FeatureKey[] = [], answers?: Parameters<typeof answerCalls>[0]) {
  const { callsTo } = answerCalls(answers);
  const { store, persistor } = configureStore();
  await persistor.restored;
  const features = switches.map((key) => ({ FeatureKey: key, IsEnabled: true }));
  store.dispatch({ type: 'FETCH_FEATURES_PENDING', meta: { requestId: 1 } });
  store.dispatch({ type: 'FETCH_FEATURES_FULFILLED', payload: features, meta: { requestId: 1 } });
  const accessToken = makeToken({ sub: 'ann', minutesLeft: 60 });
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { accessToken } });
  store.dispatch(selectMyCompany({ CompanyKey: 'north' }));
  const view = render(
    <Provider store={store}>
      <ModalContainer isGlobal>
        <DeveloperOptions />
      </ModalContainer>
    </Provider>,
  );
  return { store, accessToken, view, callsTo };
}

const press = (name: string) => userEvent.click(screen.getByRole('button', { name }));

test('the dates that a review waits for can be moved and forgotten', async () => {
  await open([MobileInAppReviewRequests, MobileInAppReviewSwaps]);
  await press('Add');
  expect(await screen.findByText('Last Crash: UNDEFINED')).toBeTruthy();

  await userEvent.type(screen.getByPlaceholderText('-28'), '-28');
  await press('Add');
  const day = getNow().subDays(28).formatAsMonthDayYear();
  expect(await screen.findByText(`Last Crash: ${day}`)).toBeTruthy();

  await press('Clear');
  expect(await screen.findByText('Last Crash: UNDEFINED')).toBeTruthy();
});

test('without the switches there are no reviews and no skeletons to try', async () => {
  await open();
  expect(await screen.findByText(/^Last Crash:/)).toBeTruthy();
  expect(screen.queryByText(/Review|Skeleton|Storage/)).toBeNull();
});

test('each press counts the messages from what the badge shows, and no token is ever shown', async () => {
  const { store, accessToken, view } = await open();
  await press('Increment Messaging Badge Count');
  await press('Increment Messaging Badge Count');
  expect(getMessagingBadgeCount(store.getState())).toBe(2);
  await press('Reset Messaging Badge Count');
  expect(getMessagingBadgeCount(store.getState())).toBe(0);
  expect(view.container.textContent).not.toContain(accessToken);
});

test('a notice is pushed by the number that was typed, and a refusal is told', async () => {
  const route = 'POST /PushNotification/TestNotificationCenterMessage';
  const { callsTo } = await open([MobilePushNotificationLibraryConsolidation], {
    [route]: () => json({ Message: 'No such notice' }, 400),
  });
  await press('Send Notification Center Push Notification');
  await userEvent.type(await screen.findByRole('textbox'), '12ab');
  await userEvent.click(screen.getByText('Send'));
  expect(await screen.findByText(/No such notice/)).toBeTruthy();
  const [call] = callsTo(route);
  expect(JSON.parse(call?.body ?? '')).toMatchObject({
    companyKey: 'north',
    notificationCenterItemKey: 12,
  });
});
