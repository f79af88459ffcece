import { waitFor } from '@testing-library/react';
import { eventEmitter, SCHEDULE_CHANGED_EVENT } from 'app/foundation/appEvents';
import { RequestStatusType } from 'app/foundation/sharedTypes';
import { entryApi } from 'app/schedule/state';
import { openNorth } from 'app/session/testCompany';
import { answerCalls, answerLate, json, lookWithoutPauses } from 'app/session/testSupport';
import { requestApi } from './api';
import { approveRequest, rejectRequest, undoRequest } from './decisions';

const APPROVE = 'POST /request/approve';
const UNDO = 'POST /request/undo';
const lost = () => Promise.reject(new TypeError('Network request failed'));
const requestThatIs = (RequestStatus: RequestStatusType) => () =>
  json({ RequestKey: 'r', RequestStatus, Task: {}, StaffMember: {} });
const { PendingAdminApproval, Approved, Canceled, DeniedByAdmin } = RequestStatusType;

beforeEach(lookWithoutPauses);
afterEach(() => jest.restoreAllMocks());

test.each([
  ['an approval that arrived', APPROVE, requestThatIs(Approved), 'done'],
  ['an approval that did not', APPROVE, requestThatIs(PendingAdminApproval), 'unknown'],
  ['an approval of what is gone', APPROVE, () => json({}, 404), 'unknown'],
  ['an approval that nobody can look up', APPROVE, lost, 'unknown'],
  ['an undo that arrived', UNDO, requestThatIs(Canceled), 'done'],
  ['an undo that took the request away', UNDO, () => json({}, 404), 'done'],
])('%s, but whose answer was lost, is looked up', async (_, route, look, end) => {
  answerCalls({ [route]: lost, 'GET /request': look });
  const change = route === APPROVE ? approveRequest('r') : undoRequest('r');
  expect(await openNorth().dispatch(change)).toMatchObject({ end });
});

test.each([
  ['approved meanwhile', Approved, 'refused', 0],
  ['still waiting', PendingAdminApproval, 'done', 1],
])('a request that is %s is rejected only as the person knows it', async (_, now, end, posts) => {
  const { callsTo } = answerCalls({ 'GET /request': requestThatIs(now) });
  const rejecting = openNorth().dispatch(rejectRequest('r', PendingAdminApproval));
  expect(await rejecting).toMatchObject({ end });
  expect(callsTo('POST /request/reject')).toHaveLength(posts);
});

test('whoever rejects once more while the first try is on its way hears how that ends', async () => {
  let status = PendingAdminApproval;
  const arrived = Promise.withResolvers<void>();
  const answer = Promise.withResolvers<void>();
  const { callsTo } = answerCalls({
    'GET /request': () => requestThatIs(status)(),
    async 'POST /request/reject'() {
      if (status !== PendingAdminApproval) return json({ ModelState: { '': ['Decided'] } }, 400);
      arrived.resolve();
      await answer.promise;
      status = DeniedByAdmin;
      return json({});
    },
  });
  const store = openNorth();
  const reject = () => store.dispatch(rejectRequest('r', PendingAdminApproval));
  const first = reject();
  await arrived.promise;
  const second = reject();
  answer.resolve();
  expect(await Promise.all([first, second])).toMatchObject([{ end: 'done' }, { end: 'done' }]);
  expect(callsTo('POST /request/reject')).toHaveLength(1);
});

test('an approval that came late is known as such, also by whoever tells others the second time', async () => {
  let status = PendingAdminApproval;
  answerCalls({ [APPROVE]: answerLate(), 'GET /request': () => requestThatIs(status)() });
  const store = openNorth();
  expect(await store.dispatch(approveRequest('late'))).toMatchObject({ end: 'unknown' });
  status = Approved;
  expect(await store.dispatch(approveRequest('late', true))).toMatchObject({ end: 'done' });
});

test('what was decided no longer waits, before the list is asked for again', async () => {
  const item = { staffKey: 's', taskKey: 't', date: '2026-03-04T00:00:00', requestType: 1 };
  const bundle = { ...item, requestBundleKey: 'b' };
  const LIST = 'GET /request/actionNeededWithChangeLog';
  const { callsTo } = answerCalls({
    [LIST]: () =>
      callsTo(LIST).length > 1
        ? new Promise(() => {})
        : json({
            items: [
              { ...item, requestKey: 'one' },
              { ...bundle, requestKey: 'two' },
              { ...bundle, requestKey: 'three' },
            ],
            staff: { s: { style: {} } },
            tasks: { t: { style: {} } },
          }),
    [APPROVE]: () => answers.shift() ?? new Response(null, { status: 204 }),
  });
  const answers = [json({ ModelState: { Date: ['The day is full'] } }, 400)];
  const store = openNorth();
  const { requestListActionNeeded } = requestApi.endpoints;
  const list = store.dispatch(requestListActionNeeded.initiate({ companyKey: 'north' }));
  await list;
  const waiting = () =>
    requestListActionNeeded
      .select({ companyKey: 'north' })(store.getState() as never)
      .data?.Data.map(({ RequestKey }) => RequestKey);
  expect(waiting()).toEqual(['one', 'two']);
  expect(await store.dispatch(approveRequest('one'))).toMatchObject({ end: 'refused' });
  expect(waiting()).toEqual(['one', 'two']);

  await store.dispatch(approveRequest('two'));
  await store.dispatch(approveRequest('one'));
  expect(waiting()).toEqual(['two']);
  list.unsubscribe();
});

test('a shift that is open hears that nobody wants it taken away any more, as schedules do', async () => {
  const hear = jest.fn();
  eventEmitter.once(SCHEDULE_CHANGED_EVENT, hear);
  let hasPendingRemovalRequest = true;
  answerCalls({
    'GET /schedule/entry': () => json({ item: { hasPendingRemovalRequest } }),
    [UNDO]() {
      hasPendingRemovalRequest = false;
      return new Response(null, { status: 204 });
    },
  });
  const store = openNorth();
  const { initiate, select } = entryApi.endpoints.scheduleEntryDetails;
  const shift = { companyKey: 'north', scheduleEntryKey: 'e', date: '2026-03-04' };
  const open = store.dispatch(initiate(shift));
  await open;
  await store.dispatch(undoRequest('r'));
  await waitFor(() =>
    expect(select(shift)(store.getState() as never).data).toEqual({
      item: { hasPendingRemovalRequest: false },
    }),
  );
  expect(hear).toHaveBeenCalled();
  open.unsubscribe();
});
