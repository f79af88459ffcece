import { PromiseStateType } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { fetchQuickLinkTimeZones, getSendPageStatus, submitSendPage } from 'app/schedule';
import { openNorth } from 'app/session/testCompany';
import { answerCalls, json, makeToken } from 'app/session/testSupport';

function openCompany() {
  const store = openNorth();
  const accessToken = makeToken({ minutesLeft: 60 });
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { accessToken } });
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
