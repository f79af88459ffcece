import { SwapMarketSwapType } from 'app/foundation/sharedTypes';
import { openNorth } from 'app/session/testCompany';
import { answerCalls, json, lookWithoutPauses } from 'app/session/testSupport';
import type { SwappedEntry } from '../../state';
import { submitSwapMarketItems } from './submitSwapMarketItems';

beforeAll(lookWithoutPauses);

const POST = 'POST /swap/swapMarketCreate';

test('of two days with one key, the one that was posted late doesn’t stand for the other', async () => {
  const item = { swapMarketItemKey: 'posted', currentUserIsAllowedToRemoveShift: true };
  let isReachable = false;
  const { callsTo } = answerCalls({
    [POST]: () =>
      isReachable ? json({ Data: [{ ValidationStatus: { Key: 3 } }] }) : json('', 504),
    'GET /schedule/entry': () => (isReachable ? json({ item }) : json('', 503)),
  });
  const { dispatch } = openNorth();
  const post = (day: string) => {
    const scheduleEntry = {
      ScheduleKey: 'mine',
      Date: day,
      Task: { TaskKey: 'night' },
      StaffMember: { StaffMemberKey: 'ann' },
    } as SwappedEntry;
    const choices = { notes: '', isBypassingThreshold: false, isForcingFirstCome: false };
    const swapMarketSwapType = SwapMarketSwapType.OneWay;
    return dispatch(submitSwapMarketItems({ ...choices, scheduleEntry, swapMarketSwapType }));
  };
  expect(await post('2027-03-12')).toMatchObject({ end: 'unknown' });
  isReachable = true;
  expect(await post('2027-03-13')).toMatchObject({ end: 'done' });
  expect(callsTo(POST)).toHaveLength(2);
});
