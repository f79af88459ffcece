import { tellHubEvent } from 'app/foundation/hubEvents';
import { configureStore } from 'app/root/store';
import { mayLackNews } from './news';
import { outcomeOf } from './outcome';

let now = Date.now();
const hear = (hub: string, event: string) => tellHubEvent({ hub, event });

test.each<[what: string, happen: () => unknown, isNews: boolean]>([
  ['nothing', () => {}, false],
  ['a change of one’s own', () => outcomeOf(async () => null, { isSetting: true }), true],
  ['a notice', () => hear('notificationCenterHub', 'NotificationCenterItemChanged'), true],
  ['a new connection to the hub', () => hear('realTimeHub', 'Connected'), false],
  ['somebody who has read a message', () => hear('realTimeHub', 'BadgeCountsChanged'), false],
])('what was asked for before %s may lack it', async (_, happen, isNews) => {
  now += 3_600_000;
  jest.useFakeTimers({ now, doNotFake: ['queueMicrotask', 'nextTick'] });
  configureStore();
  const askedAt = Date.now();
  jest.advanceTimersByTime(1000);
  await happen();
  expect(mayLackNews(askedAt)).toBe(isNews);
  jest.advanceTimersByTime(1000);
  expect(mayLackNews(Date.now())).toBe(false);
  jest.useRealTimers();
});
