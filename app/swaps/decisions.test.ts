import { SwapDisplayStatusType } from 'app/foundation/sharedTypes';
import type { AppStore } from 'app/root/store';
import { openNorth } from 'app/session/testCompany';
import { answerCalls, answerLate, json, lookWithoutPauses } from 'app/session/testSupport';
import { addSwapNote, approveSwap, cancelSwap, rejectSwap } from './decisions';

const {
  Approved,
  AdminRejected,
  StaffRejected,
  PendingAdminApproval,
  PendingMyApprovalAsStaff,
  PendingMyApprovalAsAdmin,
  Invalid,
} = SwapDisplayStatusType;

let store: AppStore;
beforeAll(lookWithoutPauses);
beforeEach(() => {
  store = openNorth();
});

test.each([
  [approveSwap('a/b', false, true), 'staffApprove/a%2Fb', {}],
  [approveSwap('a', true), 'adminApprove/a', { IsApproveAndNotify: false }],
  [approveSwap('a', true, true), 'adminApproveAndNotify/a', { IsApproveAndNotify: true }],
  [rejectSwap('a', false), 'staffReject/a', {}],
  [rejectSwap('a', true), 'adminReject/a', {}],
  [cancelSwap('a'), 'cancel', {}],
  [addSwapNote('a', 'Thanks'), 'addSwapNote', { Note: 'Thanks' }],
])('%#: swap/%s', async (decision, path, more) => {
  const { callsTo } = answerCalls();
  expect(await store.dispatch(decision)).toMatchObject({ end: 'done' });
  const body = JSON.parse(callsTo(`POST /swap/${path}`)[0]?.body ?? '');
  expect(body).toEqual({ CompanyKey: 'north', RequestKey: expect.any(String), ...more });
});

test('nobody rejects what was approved while they were asked whether to', async () => {
  const { callsTo } = answerCalls({
    'GET /swap/a': () => json({ RequestKey: 'a', SwapDisplayStatus: Approved }),
  });
  const outcome = await store.dispatch(rejectSwap('a', true));
  expect(outcome).toMatchObject({ end: 'refused', reason: expect.stringMatching(/was decided/) });
  expect(callsTo('POST /swap/adminReject/a')).toHaveLength(0);
});

test('a swap that is gone is not decided', async () => {
  answerCalls({ 'POST /swap/staffApprove/a': () => new Response('', { status: 404 }) });
  expect(await store.dispatch(approveSwap('a', false))).toMatchObject({ end: 'refused' });
});

test.each([
  ['approved', approveSwap('a', false), Approved, 'done'],
  ['left to an administrator', approveSwap('a', false), PendingAdminApproval, 'done'],
  ['left to me as an administrator', approveSwap('a', false), PendingMyApprovalAsAdmin, 'done'],
  ['still waiting for me', approveSwap('a', false), PendingMyApprovalAsStaff, 'unknown'],
  [
    'still waiting for me as an administrator',
    approveSwap('a', true),
    PendingMyApprovalAsAdmin,
    'unknown',
  ],
  ['no longer possible', approveSwap('a', false), Invalid, 'unknown'],
  ['rejected by somebody else', approveSwap('a', true), AdminRejected, 'unknown'],
  ['rejected', rejectSwap('a', true), AdminRejected, 'done'],
  ['still open', rejectSwap('a', true), PendingMyApprovalAsAdmin, 'unknown'],
  ['approved before it was taken back', cancelSwap('a'), Approved, 'unknown'],
])('after a lost answer the swap is %s', async (_, decision, SwapDisplayStatus, end) => {
  const lost = () => new Response('', { status: 504 });
  answerCalls({
    'POST /swap/staffApprove/a': lost,
    'POST /swap/adminApprove/a': lost,
    'POST /swap/adminReject/a': lost,
    'POST /swap/cancel': lost,
    'GET /swap/a': () => json({ RequestKey: 'a', SwapDisplayStatus }),
  });
  expect(await store.dispatch(decision)).toMatchObject({ end });
});

test.each([
  ['a colleague approves', PendingMyApprovalAsStaff, Approved, () => approveSwap('late', false)],
  [
    'an administrator approves',
    PendingMyApprovalAsAdmin,
    Approved,
    () => approveSwap('late', true),
  ],
  [
    'an administrator approves, and then with a notice',
    PendingMyApprovalAsAdmin,
    Approved,
    (isSecond: boolean) => approveSwap('late', true, isSecond),
  ],
  ['somebody rejects', PendingMyApprovalAsStaff, StaffRejected, () => rejectSwap('late', false)],
  ['somebody takes back', PendingAdminApproval, Invalid, () => cancelSwap('late')],
])('%s, the answer is lost, and it comes late: pressed again it’s done', async (_, ...late) => {
  const [before, after, decide] = late;
  let SwapDisplayStatus = before;
  const answer = answerLate();
  answerCalls({
    'POST /swap/staffApprove/late': answer,
    'POST /swap/adminApprove/late': answer,
    'POST /swap/adminApproveAndNotify/late': answer,
    'POST /swap/staffReject/late': answer,
    'POST /swap/cancel': answer,
    'GET /swap/late': () => json({ RequestKey: 'late', SwapDisplayStatus }),
  });
  expect(await store.dispatch(decide(false))).toMatchObject({ end: 'unknown' });
  SwapDisplayStatus = after;
  expect(await store.dispatch(decide(true))).toMatchObject({ end: 'done' });
});
