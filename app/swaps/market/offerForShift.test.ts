import { openNorth } from 'app/session/testCompany';
import { answerCalls } from 'app/session/testSupport';
import { addSwapCartNote } from '../cart/cartActions';
import { cartKeyOf, getSwapCartState } from '../state';
import { undoSwapMarketItemRequest } from './marketActions';
import { keepOffer } from './offerForShift';

const task = { TaskKey: 't', Name: 'T', Abbreviation: 'T', ShowStartTime: true, ShowEndTime: true };
const shift = { Date: '2027-03-14T00:00:00', Task: task };
const posted = (SwapMarketItemKey: string) => ({ ...shift, SwapMarketItemKey, ScheduleViews: [] });
const own = { ...shift, ScheduleKey: 'own' };

test('an offer is the same one until it’s taken back, whatever else is offered for meanwhile', async () => {
  answerCalls();
  const store = openNorth();
  const offer = (...args: Parameters<typeof keepOffer>) => store.dispatch(keepOffer(...args));
  const { bundleKey } = offer(posted('day'));
  store.dispatch(addSwapCartNote(bundleKey, 'Gladly', cartKeyOf('day')));
  offer(posted('night'));
  expect(offer(posted('day'))).toMatchObject({ bundleKey, notes: 'Gladly' });
  expect(getSwapCartState(store.getState(), cartKeyOf('night')).entries).toHaveLength(1);

  // What is given in return makes another offer of it.
  const trade = offer(posted('day'), own);
  expect(trade.notes).toBe('Gladly');
  expect(trade.bundleKey).not.toBe(bundleKey);

  await store.dispatch(undoSwapMarketItemRequest('request', 'day'));
  const next = offer(posted('day'), own);
  expect(next.notes).toBe('');
  expect(next.bundleKey).not.toBe(trade.bundleKey);
});
