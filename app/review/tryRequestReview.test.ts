import { LocalStorageSections } from 'app/foundation/localStorage';
import { configureStore } from 'app/root/store';
import { navigationApi } from 'app/session/navItems';
import { answerCalls, json } from 'app/session/testSupport';
import { tryRequestReview } from './index';

const NOW = '2026-06-10T12:00:00.000Z';
const SETTINGS = {
  seededUserEffectiveDateUTC: '2026-06-01T00:00:00',
  seededGroupCount: 4,
  minMonthsSinceFirstLogin: 3,
  minMonthsSinceLastCrash: 2,
  minMonthsSinceLastReviewPromptAttempt: 6,
};
const LATER = { ...SETTINGS, seededUserEffectiveDateUTC: '2026-07-01T00:00:00' };
const { LastCrash, LastReviewPromptAttempt, SeededAppReviewElgibilityDate } = LocalStorageSections;

interface Situation {
  settings?: typeof SETTINGS;
  createdAt?: string;
  stored?: Record<string, string>;
}

const countPrompts = () =>
  globalThis.dozaraTwins?.calls?.filter(({ capability }) => capability === 'storeReview').length ??
  0;

/** Somebody has just got something done. True: they were asked for a review. */
async function finishTask({ settings = SETTINGS, createdAt, stored = {} }: Situation) {
  for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, value);
  answerCalls({ 'GET /navigation': () => json({ inAppReviewSettings: settings }) });
  const { store } = configureStore();
  const user = { UserKey: 'ann', CreationDateUtc: createdAt };
  store.dispatch({ type: 'FETCH_CURRENT_USER_FULFILLED', payload: user });
  store.dispatch({ type: 'SELECT_MY_COMPANY', payload: { CompanyKey: 'north' } });
  const { navigationFetchNavigation } = navigationApi.endpoints;
  await store.dispatch(navigationFetchNavigation.initiate({ companyKey: 'north' }));

  const before = countPrompts();
  const hasRun = await store.dispatch(tryRequestReview());
  return { hasRun, wasAsked: countPrompts() > before };
}

beforeEach(() => {
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse(NOW));
  globalThis.dozaraTwins = {};
  localStorage.clear();
});

test.each<Situation & { name: string; isAsked: boolean }>([
  { name: 'a user of old', isAsked: true },
  { name: 'a user of three months', createdAt: '2026-03-10T11:00:00', isAsked: true },
  { name: 'a user of two months', createdAt: '2026-04-09T11:00:00', isAsked: false },
  { name: 'a crash last month', stored: { [LastCrash]: '2026-05-01T00:00:00Z' }, isAsked: false },
  { name: 'a crash long ago', stored: { [LastCrash]: '2026-04-01T00:00:00Z' }, isAsked: true },
  {
    name: 'a prompt this year',
    stored: { [LastReviewPromptAttempt]: '2026-01-10T00:00:00Z' },
    isAsked: false,
  },
])('$name: asked $isAsked', async ({ isAsked, ...situation }) => {
  expect(await finishTask(situation)).toEqual({ hasRun: isAsked, wasAsked: isAsked });
  if (isAsked) expect(localStorage.getItem(LastReviewPromptAttempt)).toBe(NOW);
});

test('nobody is asked again soon, nor where the store has no prompt', async () => {
  globalThis.dozaraTwins = { answers: { storeReview: { isAvailable: false } } };
  expect((await finishTask({ settings: LATER })).wasAsked).toBe(false);
  expect(localStorage).toHaveLength(0);

  globalThis.dozaraTwins = {};
  expect((await finishTask({})).wasAsked).toBe(true);
  expect((await finishTask({})).wasAsked).toBe(false);
});

describe('before the day from which everybody may be asked', () => {
  const draw = (share: number) => jest.spyOn(Math, 'random').mockReturnValue(share);
  const drawnDate = () => localStorage.getItem(SeededAppReviewElgibilityDate);
  afterEach(() => jest.spyOn(Math, 'random').mockRestore());

  test.each([
    { share: 0, date: '2026-07-01T00:00:00.000Z', isAsked: false },
    { share: 0.999, date: '2026-06-03T00:00:00.000Z', isAsked: true },
  ])('who draws $date is asked: $isAsked', async ({ share, date, isAsked }) => {
    draw(share);
    expect((await finishTask({ settings: LATER })).wasAsked).toBe(isAsked);
    expect(drawnDate()).toBe(date);
  });

  test('a draw counts until the company changes its plan', async () => {
    draw(0);
    await finishTask({ settings: LATER });
    draw(0.999);
    await finishTask({ settings: LATER });
    expect(drawnDate()).toBe('2026-07-01T00:00:00.000Z');
    await finishTask({ settings: { ...LATER, seededGroupCount: 2 } });
    expect(drawnDate()).toBe('2026-06-17T00:00:00.000Z');
  });
});
