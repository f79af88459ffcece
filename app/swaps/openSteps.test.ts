import 'app/main';
import { DismissibleAlert } from 'app/kit';
import type { AppStore } from 'app/root/store';
import { navigationApi } from 'app/session/navItems';
import { navigate, push, reset } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { openNorth } from 'app/session/testCompany';
import { answerCalls, json } from 'app/session/testSupport';
import { addSwapCartEntry } from './cart/cartActions';
import { endCart } from './cart/endCart';
import { sendSwapCart } from './cart/sendSwapCart';
import { sendPosting } from './market/posting/postingMoves';
import { sendSplitShift } from './split/sendSplitShift';
import { getSwapCartState, SWAPS_CART } from './state';

const scheduleEntry = {
  ScheduleKey: 'mine',
  Date: '2027-03-12',
  Task: { TaskKey: 'day', Name: 'Day', Abbreviation: 'D', ShowStartTime: true, ShowEndTime: true },
};
const newStaff = { StaffMemberKey: 'ben', FirstName: 'Ben', LastName: 'Li', Abbreviation: 'BLI' };
const half = { isBypassShiftRemovalThreshold: false, isForceFirstComeFirstServed: false };
const split = { scheduleEntry, splitTime: '2027-03-12T11:00:00', first: half, second: half };
const posting = {
  ...{ scheduleEntry, notes: '', swapMarketSwapType: 0 },
  ...{ isBypassingThreshold: false, isForcingFirstCome: false },
};

/** On the tab in view, whose last page has this key. */
const ENDS: Record<string, (store: AppStore, routeKey: string) => unknown> = {
  'given away'(store, routeKey) {
    store.dispatch(addSwapCartEntry({ scheduleEntry, newStaff }));
    return store.dispatch(sendSwapCart(routeKey));
  },
  posted: (store, routeKey) =>
    store.dispatch(sendPosting(posting, { fromRoute: 'Schedule', routeKey })),
  split: (store, routeKey) => store.dispatch(sendSplitShift(split, routeKey)),
  'kept after all'(store, routeKey) {
    store.dispatch(addSwapCartEntry({ scheduleEntry, newStaff }));
    const { entries } = getSwapCartState(store.getState());
    store.dispatch(endCart('cartDiscarded', { cartKey: SWAPS_CART, routeKey, entries }));
  },
};

test.each([
  { end: 'given away', shift: 'mine', left: 'HomeHome' },
  { end: 'posted', shift: 'mine', left: 'HomeHome' },
  { end: 'split', shift: 'mine', left: 'HomeHome' },
  { end: 'kept after all', shift: 'mine', left: 'HomeSwapSplitShift' },
  { end: 'given away', shift: 'another', left: 'HomeSwapSplitShift' },
])(
  'once a shift is $end, what asks on another tab how to split $shift: $left',
  async ({ end, shift, left }) => {
    answerCalls({
      'GET /navigation': () => json({ isScheduledUser: true, isSwapEnabled: true }),
      'POST /swap/submitSwapCart': () => json({ IsValid: true }),
      'POST /swap/submitSplitShift': () => json({ IsValid: true }),
      'POST /swap/swapMarketCreate': () => json({ Data: [{ ValidationStatus: { Key: 3 } }] }),
    });
    jest.spyOn(DismissibleAlert, 'ask').mockResolvedValue('closed');
    const store = openNorth();
    const { initiate } = navigationApi.endpoints.navigationFetchNavigation;
    await store.dispatch(initiate({ companyKey: 'north' }));
    await store.dispatch(reset('HomeMain', { key: null }));
    const inView = () => navigationSelectors.getCurrentNavRoute(store.getState());

    await store.dispatch(push('HomeScheduleEntryDetails'));
    const params = { scheduleEntry: { ...scheduleEntry, ScheduleKey: shift } };
    await store.dispatch(push('HomeSwapSplitShift', { params }));
    await store.dispatch(navigate('Schedule'));
    await store.dispatch(push('ScheduleScheduleEntryDetails'));
    await ENDS[end]?.(store, inView()?.key ?? '');
    await store.dispatch(navigate('Home'));
    expect(inView()?.name).toBe(left);
  },
);
