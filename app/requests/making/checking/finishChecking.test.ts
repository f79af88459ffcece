import { DozaraToast } from 'app/kit';
import { navigate } from 'app/session/navigation';
import { back, navigationSelectors } from 'app/session/place';
import { openNorth } from 'app/session/testCompany';
import { answerCalls, json } from 'app/session/testSupport';
import { getMakeRequestState, getSubmittedRequestResult, selectRequestStaff } from '../../state';
import { staffCalled } from '../../testRequests';
import { takeRequest } from '../sentRequest';
import { submitRequest } from '../submit';
import { confirmSplit, proceed } from './finishChecking';

const NONE = { Submitted: 2, Waitlist: 0, Conflict: 0, Split: 0 };
const Data = ['2026-03-09', '2026-03-10'].map((day) => ({ Date: `${day}T00:00:00` }));

function startSubmitting() {
  const store = openNorth();
  store.dispatch(selectRequestStaff(staffCalled('Ann')));
  store.dispatch(navigate('GuidedRequestCreate'));
  return store;
}

/** One can wait for both, though they are in conflict. */
const CONTESTED = Data.map((day) => ({ ...day, IsConflict: true, IsWaitlist: true }));

test.each([
  {
    name: 'all are waited for',
    Counts: { ...NONE, Conflict: 2 },
    days: CONTESTED,
    ends: 'RequestHistory',
    tells: /Successful/,
  },
  { name: 'all went on', Counts: NONE, ends: 'RequestHistory', tells: /Successful/ },
  {
    name: 'one was lost meanwhile',
    Counts: { ...NONE, Conflict: 1 },
    ends: 'RequestHistory',
    tells: /2 submitted requests, 1 ran into conflicts/,
  },
  {
    name: 'all were lost',
    Counts: { ...NONE, Conflict: 2 },
    ends: 'RequestValidation',
    tells: undefined,
  },
])('what is told of the days that went on: $name', async ({ Counts, days = Data, ends, tells }) => {
  const show = jest.spyOn(DozaraToast, 'show').mockClear();
  answerCalls({ 'POST /mobileRequest/addRequest': () => json({ Counts, Data: days }) });
  const store = startSubmitting();
  await store.dispatch(submitRequest(store.dispatch(takeRequest())));

  await store.dispatch(proceed());

  expect(navigationSelectors.getCurrentRouteName(store.getState())).toBe(ends);
  expect(show.mock.calls.map(([{ title }]) => title)).toEqual(
    tells ? [expect.stringMatching(tells)] : [],
  );
  expect(getSubmittedRequestResult(store.getState())?.Counts).toEqual(Counts);
});

test('a part that is lost meanwhile holds up the others, which can still go on', async () => {
  const answer = () => json({ Counts: { ...NONE, Conflict: 1 }, Data });
  answerCalls({ 'POST /request/requestSplits': answer });
  const store = startSubmitting();
  await store.dispatch(proceed([{ StartDate: '2026-03-09' }, { StartDate: '2026-03-10' }]));
  expect(navigationSelectors.getCurrentRouteName(store.getState())).toBe('RequestValidation');
  expect(getMakeRequestState(store.getState()).requestStaff).toBeDefined();
});

test('once parts ran into conflicts, the way back leads to the request; no parts are never sent', async () => {
  const SPLITS = 'POST /request/requestSplits';
  const { callsTo } = answerCalls({
    [SPLITS]: () => json({ Counts: { ...NONE, Conflict: 1 }, Data }),
  });
  const store = startSubmitting();
  const inView = () => navigationSelectors.getCurrentRouteName(store.getState());
  store.dispatch(navigate('GuidedRequestCreate'));
  const request = inView();
  store.dispatch(navigate('ConfirmRequestSplit'));
  const leave = () => void store.dispatch(back());

  await store.dispatch(confirmSplit([{ StartDate: '2026-03-09' }], leave));
  expect(inView()).toBe('RequestValidation');
  store.dispatch(back());
  expect(inView()).toBe(request);

  await store.dispatch(confirmSplit([], leave));
  expect(callsTo(SPLITS)).toHaveLength(1);
});
