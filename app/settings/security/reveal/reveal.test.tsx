import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { push } from 'app/session/navigation';
import { back } from 'app/session/place';
import {
  forgetPhone,
  HIDES_IN_PLACE,
  LOCKED,
  leaveApp,
  openMainScreen,
  type Phone,
  press,
  returnToApp,
  routeOf,
  typePin,
} from 'app/session/testPhone';
import { json } from 'app/session/testSupport';

afterEach(async () => {
  globalThis.dozaraTwins = undefined;
  await forgetPhone();
});

async function openHiddenData(params?: object, answers?: Phone['answers']) {
  const { store } = await openMainScreen({
    security: LOCKED,
    switches: [HIDES_IN_PLACE],
    answers,
  });
  await leaveApp();
  await returnToApp();
  expect(store.getState().auth.hasPhiEnabled).toBe(false);
  const open = () => act(() => store.dispatch(push('HomeRevealHiddenData', { params })));
  await open();
  await screen.findByText('Reveal Hidden Data');
  return { store, open };
}

test('the PIN reveals the data, and the person goes on to what they were about to open', async () => {
  const openThread = jest.fn();
  const { store } = await openHiddenData({ afterSuccessCallback: openThread });

  await press('PIN');
  const field = await screen.findByLabelText('4 Digit PIN', { selector: 'input' });
  await waitFor(() => expect(document.activeElement).toBe(field));
  await typePin('999');
  expect(screen.getByText('Submit').closest('button')?.disabled).toBe(true);
  await typePin('9');
  await press('Submit');
  await screen.findByText('Invalid PIN, Please Try Again.');
  expect(openThread).not.toHaveBeenCalled();

  await waitFor(() => expect(document.activeElement).toBe(field));
  await typePin('1234');
  await press('Submit');
  await waitFor(() => expect(routeOf(store)).toBe('HomeHome'));
  expect(store.getState().auth.hasPhiEnabled).toBe(true);
  expect(store.getState().auth.isEnhancedSecurityAuthenticated).toBe(false);
  expect(openThread).toHaveBeenCalledTimes(1);
});

test('whoever cancels while the PIN is checked stays where they are', async () => {
  const answer = Promise.withResolvers<Response>();
  const { store } = await openHiddenData(
    {},
    { 'POST /user/pin/authenticate': () => answer.promise },
  );
  await press('PIN');
  await userEvent.type(await screen.findByLabelText('4 Digit PIN', { selector: 'input' }), '1234');
  await press('Submit');
  await press('Cancel');
  await act(async () => answer.resolve(json(true)));
  await act(() => new Promise((end) => setTimeout(end, 50)));

  expect(routeOf(store)).toBe('HomeRevealHiddenData');
  expect(store.getState().auth.hasPhiEnabled).toBe(false);
});

test('a PIN that couldn’t be checked doesn’t wait for whoever picks up the phone', async () => {
  await openHiddenData({}, { 'POST /user/pin/authenticate': () => json({}, 500) });
  await press('PIN');
  const field = await screen.findByLabelText<HTMLInputElement>('4 Digit PIN', {
    selector: 'input',
  });
  await userEvent.type(field, '1234');
  await press('Submit');
  await screen.findByText(/went wrong at Dozara/);
  expect(field.value).toBe('1234');

  await leaveApp();
  await returnToApp();
  expect(field.value).toBe('');
});

test('a remembered method opens by itself, once per visit', async () => {
  const biometrics = { sensor: 'fingerprint', failure: 'user_cancel' };
  globalThis.dozaraTwins = { answers: { biometrics } };
  const prompts = () =>
    globalThis.dozaraTwins?.calls?.filter(({ operation }) => operation === 'prompt').length ?? 0;
  const { store, open } = await openHiddenData();
  await press('Remember my preference for next time');
  await press('Biometrics');
  expect(prompts()).toBe(1);

  await act(() => store.dispatch(back()));
  await open();
  await waitFor(() => expect(prompts()).toBe(2));
  expect(screen.getByRole('checkbox').ariaChecked).toBe('true');

  await leaveApp();
  await returnToApp();
  await act(() => new Promise((end) => setTimeout(end, 50)));
  expect(prompts()).toBe(2);
  expect(store.getState().auth.hasPhiEnabled).toBe(false);
});
