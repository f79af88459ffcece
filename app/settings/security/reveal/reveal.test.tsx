import { act, screen, waitFor } from '@testing-library/react';
import { back, push } from 'app/session/navigation';
import {
  forgetPhone,
  HIDES_IN_PLACE,
  LOCKED,
  leaveApp,
  openMainScreen,
  press,
  returnToApp,
  routeOf,
  typePin,
} from 'app/session/testPhone';

afterEach(async () => {
  globalThis.dozaraTwins = undefined;
  await forgetPhone();
});

async function openHiddenData(params?: object) {
  const { store } = await openMainScreen({ security: LOCKED, switches: [HIDES_IN_PLACE] });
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
