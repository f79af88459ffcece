import { act, waitFor } from '@testing-library/react';
import { eventEmitter, REVEAL_HIDDEN_DATA_EVENT } from 'app/foundation/appEvents';
import { forgetPhone, openMainScreen, routeOf } from 'app/session/testPhone';

afterEach(forgetPhone);

test.each([
  ['with a swap market', true, 'HomeRevealHiddenData'],
  ['without one', false, 'HomeNoSwapMarketRevealHiddenData'],
])('hidden data is revealed in the same place, in a company %s', async (_, isOn, screenName) => {
  const navigation = () =>
    new Response(JSON.stringify({ isScheduledUser: true, isSwapMarketEnabled: isOn }));
  const { store } = await openMainScreen({ answers: { 'GET /navigation': navigation } });
  await act(async () => eventEmitter.emit(REVEAL_HIDDEN_DATA_EVENT));
  await waitFor(() => expect(routeOf(store)).toBe(screenName));
});
