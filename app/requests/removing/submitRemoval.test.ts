import { DismissibleAlert, DozaraToast } from 'app/kit';
import { configureStore } from 'app/root/store';
import type { ScheduleEntryDetail } from 'app/schedule/state';
import { selectMyCompany } from 'app/session/companies';
import { push } from 'app/session/navigation';
import { getNavParameters, navigationSelectors } from 'app/session/place';
import { answerCalls, json, lookWithoutPauses } from 'app/session/testSupport';
import { changeDraft, getDraft } from '../state';
import { staffCalled } from '../testRequests';
import { submitRemoval } from './submitRemoval';

const ENTRY = {
  ScheduleKey: 'shift',
  Date: '2026-03-10',
  StaffMember: staffCalled('Maya'),
  Task: { TaskKey: 'icu' },
} as ScheduleEntryDetail;

beforeAll(lookWithoutPauses);

type SplitParams = { scheduleEntry: typeof ENTRY };

test('whoever has opened another company meanwhile still learns that they have to work', async () => {
  answerCalls({
    'POST /mobileRequest/addRequest': () => json({ ModelState: { Date: ['Nobody is free'] } }, 400),
  });
  const ask = jest.spyOn(DismissibleAlert, 'ask').mockResolvedValue('ok');
  const { store } = configureStore();
  const open = (CompanyKey: string) => store.dispatch(selectMyCompany({ CompanyKey }));
  store.dispatch({
    type: 'POPULATE_COMPANIES',
    payload: [{ CompanyKey: 'north' }, { CompanyKey: 'south' }],
  });
  open('north');
  store.dispatch(changeDraft('shift', { notes: 'My son is ill' }));
  const submitting = store.dispatch(submitRemoval(ENTRY, 'details'));
  open('south');
  await submitting;

  expect(ask.mock.calls[0]?.slice(0, 2)).toEqual(['Request Not Submitted', 'Nobody is free']);
  expect(getDraft(store.getState(), 'shift')).toEqual({ notes: 'My son is ill', isSending: false });
});

test('a shift that is taken off without a word back is taken off', async () => {
  const staffMember = { staffMemberKey: ENTRY.StaffMember.StaffMemberKey };
  answerCalls({
    'POST /mobileRequest/addRequest': () => new Response(null, { status: 204 }),
    'GET /schedule/entry': () => json({ item: { staffMember } }),
  });
  const show = jest.spyOn(DozaraToast, 'show').mockReturnValue('shown');
  const { store } = configureStore();
  store.dispatch({ type: 'POPULATE_COMPANIES', payload: [{ CompanyKey: 'north' }] });
  store.dispatch(selectMyCompany({ CompanyKey: 'north' }));
  for (const ScheduleKey of ['shift', 'another']) {
    const params = { scheduleEntry: { ...ENTRY, ScheduleKey } };
    await store.dispatch(push('HomeSwapSplitShift', { params }));
  }
  await store.dispatch(submitRemoval(ENTRY, 'details'));
  // On another tab, say: there is nothing left to split.
  const open = navigationSelectors.getOpenRoutes(store.getState());
  const shifts = open.map(
    (route) => getNavParameters<SplitParams>(route).scheduleEntry?.ScheduleKey,
  );
  expect(shifts).toContain('another');
  expect(shifts).not.toContain('shift');
  expect(show.mock.calls.map(([toast]) => toast.title)).toEqual([
    'Success! Your request was submitted',
  ]);
});

test('of two people who share a shift, one who was taken off late doesn’t stand for the other', async () => {
  let isReachable = false;
  const { callsTo } = answerCalls({
    'POST /mobileRequest/addRequest': () => (isReachable ? json(null) : json('', 504)),
    'GET /schedule/entry': () => (isReachable ? json('', 404) : json('', 503)),
  });
  jest.spyOn(DismissibleAlert, 'ask').mockResolvedValue('ok');
  const { store } = configureStore();
  store.dispatch({ type: 'POPULATE_COMPANIES', payload: [{ CompanyKey: 'north' }] });
  store.dispatch(selectMyCompany({ CompanyKey: 'north' }));
  await store.dispatch(submitRemoval(ENTRY, 'details'));
  isReachable = true;
  const StaffMember = staffCalled('Owen');
  await store.dispatch(submitRemoval({ ...ENTRY, StaffMember } as ScheduleEntryDetail, 'details'));
  expect(callsTo('POST /mobileRequest/addRequest')).toHaveLength(2);
});
