import { PromiseStateType } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { configureStore } from 'app/root/store';
import {
  fetchDailyCaseDetail,
  fetchQuickLinkTimeZones,
  getDailyCaseDetail,
  getSendPageStatus,
  submitSendPage,
} from 'app/schedule';
import { setHasPhiEnabled } from 'app/session/auth';
import { selectMyCompany } from 'app/session/companies';
import { answerCalls, json, makeToken } from 'app/session/testSupport';

function openCompany(IsEnhancedMobileSecurity = false) {
  const { store } = configureStore();
  const accessToken = makeToken({ minutesLeft: 60 });
  const company = { CompanyKey: 'north', Name: 'North', IsEnhancedMobileSecurity };
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { accessToken } });
  store.dispatch({ type: 'POPULATE_COMPANIES', payload: [company] });
  store.dispatch(selectMyCompany(company));
  return store;
}

test.each<[string, AppThunk<Promise<unknown>>, string, object]>([
  [
    'the time zones of a link',
    fetchQuickLinkTimeZones('link-1'),
    'GET /schedule/link/timeZones',
    { LinkKey: 'link-1' },
  ],
])('asks for %s', async (_, thunk, route, query) => {
  const store = openCompany();
  const { callsTo } = answerCalls({ [route]: () => json([]) });
  await store.dispatch(thunk);
  expect(callsTo(route).map(({ url }) => Object.fromEntries(url.searchParams))).toEqual([query]);
});

test.each([
  ['sent', { IsValid: true }, PromiseStateType.Fulfilled],
  ['refused', { IsValid: false }, PromiseStateType.Rejected],
  ['answered without a word', null, PromiseStateType.Rejected],
])('a page that is %s', async (_, answer, status) => {
  const store = openCompany();
  const { calls } = answerCalls({ 'POST /sendPage/send': () => json(answer) });
  const page = { recipientStaffMemberKey: 'ada', fromCompanyKey: 'north', callbackNumber: '5' };
  await store.dispatch(submitSendPage(page)).catch(() => {});

  expect(getSendPageStatus(store.getState())).toBe(status);
  expect(JSON.parse(calls[0]?.body ?? '')).toEqual({
    RecipientStaffMemberKey: 'ada',
    FromCompanyKey: 'north',
    FromName: '',
    CallbackNumber: '5',
    Location: '',
    Message: '',
    IsPager: true,
  });
});

test.each([
  ['revealed', true, true, undefined, 'true', null],
  ['hidden', true, false, undefined, 'false', null],
  ['of a company that hides nothing', false, true, undefined, 'false', null],
  ['behind a link into another company', true, true, 'link-1', 'false', 'south'],
])('a case %s', async (_, isEnhanced, isRevealed, linkKey, phiEnabled, overrideCompany) => {
  const store = openCompany(isEnhanced);
  store.dispatch(setHasPhiEnabled(isRevealed));
  const { calls } = answerCalls();
  await store.dispatch(fetchDailyCaseDetail('case-1', linkKey, linkKey && 'south'));

  const [call] = calls;
  expect(Object.fromEntries(call?.url.searchParams ?? [])).toEqual({
    CompanyKey: linkKey ? 'south' : 'north',
    DailyCaseKey: 'case-1',
    ...(linkKey && { linkKey }),
  });
  expect(call?.headers.get('phiEnabled')).toBe(phiEnabled);
  expect(call?.headers.get('X-Dozara-Override-CompanyKey')).toBe(overrideCompany);
});

test('a revealed case leaves the store with the reveal, also one that arrives later', async () => {
  const store = openCompany(true);
  store.dispatch(setHasPhiEnabled(true));
  answerCalls({ 'GET /schedule/daily/case': () => json({ DailyCaseKey: 'case-1' }) });
  const isKept = () => getDailyCaseDetail(store.getState()) !== undefined;

  await store.dispatch(fetchDailyCaseDetail('case-1'));
  expect(isKept()).toBe(true);
  store.dispatch(setHasPhiEnabled(false));
  expect(isKept()).toBe(false);

  store.dispatch(setHasPhiEnabled(true));
  const late = store.dispatch(fetchDailyCaseDetail('case-1'));
  await Promise.resolve();
  store.dispatch(setHasPhiEnabled(false));
  await late;
  expect(isKept()).toBe(false);
});
