import type { AppThunk } from 'app/foundation/state';
import { ColorScheme, DozaraToast } from 'app/kit';
import { leaveSecurityScreens } from 'app/session/place';
import { openNorth } from 'app/session/testCompany';
import { navigate } from './index';

const openSwap = (requestKey: string) => navigate('SwapDetails', { params: { requestKey } });
const lock = navigate('EnhancedSecurityInfoEntry');
const unlock: AppThunk = (dispatch) => void dispatch(leaveSecurityScreens());

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  DozaraToast.closeAll();
  jest.useRealTimers();
});

test.each([
  { after: 'another page', seenMs: 1000, moves: [navigate('RequestHistory')], isLeft: false },
  { after: 'another record on the same page', seenMs: 1000, moves: [openSwap('2')], isLeft: false },
  { after: 'another page in that moment', seenMs: 0, moves: [openSwap('2')], isLeft: true },
  { after: 'the lock', seenMs: 1000, moves: [lock, unlock], isLeft: true },
])('what was told for $seenMs ms is still there after $after: $isLeft', async (given) => {
  const store = openNorth();
  await store.dispatch(openSwap('1'));
  DozaraToast.show({ id: 'done', title: 'Swap Approved', colorScheme: ColorScheme.Success });
  jest.advanceTimersByTime(given.seenMs);
  for (const move of given.moves) await store.dispatch(move);
  expect(DozaraToast.isActive('done')).toBe(given.isLeft);
});
