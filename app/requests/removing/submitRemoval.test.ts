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
  // On other tabs, say. Two people can share a shift's key, and so can two days.
  const others = [
    { ...ENTRY, ScheduleKey: 'another' },
    { ...ENTRY, StaffMember: staffCalled('Ben') },
    { ...ENTRY, Date: '2026-03-11' },
  ];
  for (const scheduleEntry of [...others, ENTRY]) {
    await store.dispatch(push('HomeSwapSplitShift', { params: { scheduleEntry } }));
  }
  await store.dispatch(submitRemoval(ENTRY, 'details'));
  const open = navigationSelectors
    .getOpenRoutes(store.getState())
    .map(getNavParameters<SplitParams>);
  expect(open.flatMap(({ scheduleEntry }) => scheduleEntry ?? [])).toEqual(others);
  expect(show.mock.calls.map(([toast]) => toast.title)).toEqual([
    'Success! Your request was submitted',
  ]);
});

test('of two people who share a shift, each is asked to be taken off', async () => {
  lookWithoutPauses();
  let isReached = false;
  const { callsTo } = answerCalls({
    'POST /mobileRequest/addRequest': () => (isReached ? json(null) : json({}, 504)),
    'GET /schedule/entry': () => (isReached ? json(null, 404) : json({}, 504)),
  });
  jest.spyOn(DismissibleAlert, 'ask').mockResolvedValue('ok');
  const { store } = configureStore();
  store.dispatch({ type: 'POPULATE_COMPANIES', payload: [{ CompanyKey: 'north' }] });
  store.dispatch(selectMyCompany({ CompanyKey: 'north' }));
  await store.dispatch(submitRemoval(ENTRY, 'details'));
  isReached = true;
  const StaffMember = { ...ENTRY.StaffMember, StaffMemberKey: 'Ben' };
  await store.dispatch(submitRemoval({ ...ENTRY, StaffMember }, 'details'));
  const sent = callsTo('POST /mobileRequest/addRequest').map(({ body }) => JSON.parse(body));
  expect(sent.map(({ StaffMemberKey }) => StaffMemberKey)).toEqual(['Maya', 'Ben']);
});
