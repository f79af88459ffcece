import { setIconBadge } from 'app/platform/push/iconBadge';
import { configureStore } from 'app/root/store';
import { selectMyCompany } from 'app/session/companies';
import { mayLackNews } from 'app/session/server';
import { answerCalls, json } from 'app/session/testSupport';
import { fetchBadgeCounts, getBadgeCount, getBadgeInfoCount, getNavigationBadges } from './index';

const counts = (unreadMessages: number, unreadNotificationCenterItems: number) => ({
  unreadMessages,
  unreadNotificationCenterItems,
});

test.each([
  [{ count: 100 }, '99+'],
  [{ count: 99 }, '99'],
  [{ count: 0 }, undefined],
  [{ count: -1 }, undefined],
  [undefined, undefined],
])('the badge of %j reads %s', (info, text) => {
  expect(getBadgeCount(info)).toBe(text);
});

test('badges show the selected company, the app icon all of them', async () => {
  const { store } = configureStore();
  const badge = (route: string) => getBadgeInfoCount(getNavigationBadges(store.getState()), route);
  const iconBadges = () =>
    globalThis.dozaraTwins?.calls?.filter(({ capability }) => capability === 'iconBadge');

  store.dispatch(selectMyCompany({ CompanyKey: 'north' }));
  answerCalls({
    'GET /badgeCounts': () => json({ badgeCounts: { north: counts(3, 4), south: counts(5, 0) } }),
  });
  await store.dispatch(fetchBadgeCounts());
  expect([badge('Messaging'), badge('NotificationCenter'), badge('Home')]).toEqual([
    '3',
    '7',
    undefined,
  ]);
  expect(iconBadges()?.at(-1)?.detail).toBe(12);

  answerCalls({ 'GET /badgeCounts': () => json({}) });
  await expect(store.dispatch(fetchBadgeCounts())).rejects.toThrow();
  expect(badge('Messaging')).toBe('3');

  answerCalls({ 'GET /badgeCounts': () => json({ badgeCounts: { south: counts(5, 0) } }) });
  await store.dispatch(fetchBadgeCounts());
  expect(badge('Messaging')).toBeUndefined();
});

test('one more notice is news for the lists that are open, one that was read isn’t', async () => {
  const { store } = configureStore();
  const isNews: boolean[] = [];
  for (const unread of [2, 3, 3, 1]) {
    answerCalls({ 'GET /badgeCounts': () => json({ badgeCounts: { north: counts(9, unread) } }) });
    const askedAt = Date.now();
    await new Promise((resolve) => setTimeout(resolve, 5));
    await store.dispatch(fetchBadgeCounts());
    isNews.push(mayLackNews(askedAt));
  }
  expect(isNews).toEqual([false, true, false, false]);
});

test('counts that arrive after the sign-out put no number on the app icon', async () => {
  const { store } = configureStore();
  answerCalls({
    'GET /badgeCounts'() {
      store.dispatch({ type: 'LOGOUT_FULFILLED' });
      setIconBadge(0);
      return json({ badgeCounts: { north: counts(3, 4) } });
    },
  });
  await store.dispatch(fetchBadgeCounts());
  expect(globalThis.dozaraTwins?.calls?.at(-1)).toMatchObject({
    capability: 'iconBadge',
    detail: 0,
  });
});
