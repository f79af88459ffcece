import { openNorth } from 'app/session/testCompany';
import { answerCalls, json, lookWithoutPauses } from 'app/session/testSupport';
import { SplitShiftActionType, submitSplitShift } from './submitSplitShift';

beforeAll(lookWithoutPauses);

const half = {
  actionType: SplitShiftActionType.Keep,
  isBypassShiftRemovalThreshold: false,
  isForceFirstComeFirstServed: false,
};
const shift = {
  ScheduleKey: 'mine',
  Date: '2027-03-12',
  Task: { TaskKey: 'day', Name: 'Day', Abbreviation: 'D', ShowStartTime: true, ShowEndTime: true },
};

test.each([
  ['2027-03-13T02:00:00', 'done'],
  ['2027-03-13T02:00:00.0000000', 'done'],
  ['2027-03-13T07:00:00', 'unknown'],
])('after a lost answer, a shift that ends at %s: %s', async (endDateTimeLocal, end) => {
  answerCalls({
    'POST /swap/submitSplitShift': () => new Response('', { status: 504 }),
    'GET /schedule/entry': () => json({ item: { endDateTimeLocal } }),
  });
  const split = submitSplitShift({
    scheduleEntry: { ...shift, ScheduleKey: endDateTimeLocal },
    splitTime: '2027-03-13T02:00:00',
    first: half,
    second: half,
  });
  expect(await openNorth().dispatch(split)).toMatchObject({ end });
});
