import { RequestConfigurationTaskDateSelectionType } from 'app/foundation/sharedTypes';
import { DismissibleAlert, Toast } from 'app/kit';
import { selectMyCompany } from 'app/session/companies';
import { navigationApi } from 'app/session/navItems';
import { navigate } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { openNorth } from 'app/session/testCompany';
import { answerCalls, json, lookWithoutPauses } from 'app/session/testSupport';
import {
  AddRequestNoteRequiredType,
  chooseRequestDays,
  getMakeRequestState,
  getSubmittedRequestResult,
  RequestConfigurationNecessityType,
  selectRequestStaff,
  selectRequestTask,
  setMakeRequestState,
} from '../state';
import { staffCalled, taskCalled } from '../testRequests';
import { sendRequest } from './form/sendRequest';
import { takeRequest } from './sentRequest';
import { SubmissionStep, submitGuidedRequest } from './submitGuidedRequest';

const SUBMIT = 'POST /mobileRequest/addRequest';
const NONE = { Submitted: 0, Waitlist: 0, Conflict: 0, Split: 0 };
const { SpecificDatesAndGuidedRequesting } = RequestConfigurationTaskDateSelectionType;
const { Validate, ConfirmSplit, AskForWaitlist, Finish } = SubmissionStep;

beforeAll(lookWithoutPauses);

function startWithRequest(staff = 'Ann') {
  const store = openNorth();
  store.dispatch(selectRequestStaff(staffCalled(staff)));
  store.dispatch(selectRequestTask(taskCalled('Vacation')));
  store.dispatch(
    chooseRequestDays({
      startDate: '2026-03-09',
      endDate: '2026-03-11',
      selectedDays: [],
      selectedWaitlistDays: [],
    }),
  );
  store.dispatch(navigate('GuidedRequestCreate'));
  const inView = () => navigationSelectors.getCurrentNavRoute(store.getState())?.name;
  return {
    store,
    inView,
    submit: () => store.dispatch(submitGuidedRequest(store.dispatch(takeRequest()))),
  };
}

test.each([
  { name: 'all were accepted', Counts: { Submitted: 3 }, next: Finish, opens: 'RequestHistory' },
  { name: 'one is full', Counts: { Waitlist: 1, Split: 1 }, next: Validate },
  { name: 'one is blocked', Counts: { Conflict: 1 }, next: Validate, opens: 'RequestValidation' },
  { name: 'a shift would be split', Counts: { Split: 1 }, next: ConfirmSplit },
  { name: 'the only one is full', Data: [{ IsWaitlist: true }], next: AskForWaitlist },
  { name: 'one waits beside a gap', Data: [{ IsWaitlist: true }, null], next: Finish },
  { name: 'one of two waits', Data: [{ IsWaitlist: true }, {}], next: Finish },
])('after the days were checked: $name', async ({ Counts, Data = [], next, opens }) => {
  const { callsTo } = answerCalls({
    [SUBMIT]: () => json({ Counts: { ...NONE, ...Counts }, Data }),
  });
  const { store, inView, submit } = startWithRequest();

  expect(await submit()).toEqual({ end: 'done', answer: next });

  const [call] = callsTo(SUBMIT);
  expect(JSON.parse(call?.body ?? '')).toMatchObject({
    ...{ CompanyKey: 'north', StaffMemberKey: 'Ann', TaskKey: 'Vacation', RequestType: 0 },
    ...{ StartDate: '2026-03-09', EndDate: '2026-03-11', SelectedDates: [] },
    // Nobody waits for a full day before they were asked.
    CheckWaitlist: true,
  });
  if (opens) expect(inView()).toBe(opens);
  const isKept = getMakeRequestState(store.getState()).requestTask !== undefined;
  expect(isKept).toBe(next !== Finish);
});

const silently = () => new Response(null, { status: 204 });
const EDUCATION = taskCalled('Education', {
  RequestConfigurationTaskDateSelectionType: SpecificDatesAndGuidedRequesting,
  TimesNecessityType: RequestConfigurationNecessityType.Optional,
  AddRequestNoteRequiredType: AddRequestNoteRequiredType.Optional,
});
const FILLED_IN = {
  startTime: '7:00',
  endTime: '15:30',
  notes: 'Renal course',
  approvalNotes: 'My son is ill',
};
const SENT = {
  StartTime: '7:00',
  EndTime: '15:30',
  Notes: 'Renal course',
  ApprovalNote: 'My son is ill',
};
const WAITING = [{ StartDate: '2026-03-12', EndDate: '2026-03-12', ...SENT }];

test.each([
  { answer: 'ok', taken: () => json({ Counts: NONE }), sent: WAITING, ends: 'RequestHistory' },
  { answer: 'ok', taken: silently, sent: WAITING, ends: 'RequestHistory' },
  { answer: 'cancel', taken: silently, sent: [], ends: 'GuidedRequestCreate' },
] as const)('a full day is waited for only by who wants to: $answer', async (is) => {
  const { answer, taken, sent, ends } = is;
  const { callsTo } = answerCalls({
    [SUBMIT]: () => json({ Counts: NONE, Data: [{ IsWaitlist: true }] }),
    'POST /request': taken,
  });
  const ask = jest.spyOn(DismissibleAlert, 'ask').mockResolvedValue(answer);
  const { store, inView } = startWithRequest();
  store.dispatch(selectRequestTask(EDUCATION));
  const selectedDays = ['2026-03-12'];
  store.dispatch(chooseRequestDays({ selectedDays, selectedWaitlistDays: selectedDays }));
  store.dispatch(setMakeRequestState({ ...FILLED_IN, isBundled: true }));

  await store.dispatch(sendRequest());
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(ask).toHaveBeenCalledTimes(1);
  expect(JSON.parse(callsTo(SUBMIT)[0]?.body ?? '')).toMatchObject(SENT);
  const waiting = callsTo('POST /request').map(({ body }) => JSON.parse(body));
  expect(waiting).toMatchObject(sent);
  for (const request of waiting) expect(request).not.toHaveProperty('IsBundled');
  expect(inView()).toBe(ends);
  ask.mockRestore();
});

test.each([
  { company: 'bundles', chosen: undefined, isBundled: true },
  { company: 'bundles', chosen: false, isBundled: false },
  { company: 'keeps days apart', chosen: undefined, isBundled: false },
])('where the company $company and the person has chosen $chosen: $isBundled', async (is) => {
  const { company, chosen, isBundled } = is;
  const isRequestBundlingAndWorkflowsEnabled = company === 'bundles';
  answerCalls({ 'GET /navigation': () => json({ isRequestBundlingAndWorkflowsEnabled }) });
  const { store } = startWithRequest();
  const { initiate } = navigationApi.endpoints.navigationFetchNavigation;
  await store.dispatch(initiate({ companyKey: 'north' }));
  store.dispatch(setMakeRequestState({ isBundled: chosen }));
  expect(store.dispatch(takeRequest()).draft.isBundled).toBe(isBundled);
});

test.each([
  { asked: AddRequestNoteRequiredType.Optional, sent: 'Renal course' },
  // Its row is gone, and everybody would read it on the schedule.
  { asked: AddRequestNoteRequiredType.None, sent: undefined },
])('a note that was written before the days were chosen, where they ask for $asked', async (is) => {
  const { callsTo } = answerCalls({ [SUBMIT]: () => json({ Counts: NONE }) });
  const { store, submit } = startWithRequest();
  store.dispatch(setMakeRequestState({ notes: 'Renal course' }));
  const { calendarState } = getMakeRequestState(store.getState());
  const rules = taskCalled('Vacation', { AddRequestNoteRequiredType: is.asked });
  store.dispatch(chooseRequestDays(calendarState, rules));
  await submit();
  expect(JSON.parse(callsTo(SUBMIT)[0]?.body ?? '').Notes).toBe(is.sent);
});

test('an impatient person sends one request', async () => {
  const { callsTo } = answerCalls({ [SUBMIT]: () => json({ Counts: NONE }) });
  const { submit } = startWithRequest();
  const outcomes = await Promise.all([submit(), submit(), submit()]);
  expect(outcomes.filter(Boolean)).toHaveLength(1);
  expect(callsTo(SUBMIT)).toHaveLength(1);
});

test.each([
  { name: 'refused', answer: () => json({ ModelState: { D: ['Too late', ''] } }, 400) },
  { name: 'refused', answer: () => json({}, 404) },
  // After a lost answer the same request isn't sent again at once.
  { name: 'unknown', staff: 'Ben', answer: () => Promise.reject(new TypeError('Failed to fetch')) },
  { name: 'unknown', staff: 'Cleo', answer: () => json({}) },
])('a request that ends as $name is kept as it was', async ({ name, staff, answer }) => {
  answerCalls({ [SUBMIT]: answer });
  const { store, inView, submit } = startWithRequest(staff);
  const [before, place] = [getMakeRequestState(store.getState()), inView()];
  expect(await submit()).toMatchObject({ end: name, reason: expect.any(String) });
  expect(getMakeRequestState(store.getState())).toBe(before);
  expect(inView()).toBe(place);
});

test('whoever went elsewhere before the answer came stays there', async () => {
  answerCalls({ [SUBMIT]: () => json({ Counts: NONE }) });
  const { store, inView, submit } = startWithRequest();
  const submission = submit();
  store.dispatch(navigate('Swap'));
  expect(await submission).toMatchObject({ end: 'done' });
  expect(inView()).toBe('Swap');
});

test('whoever has opened another company hears of what they have to decide, and stays there', async () => {
  const answer = Promise.withResolvers<Response>();
  answerCalls({ [SUBMIT]: () => answer.promise });
  const present = jest.spyOn(Toast, 'present');
  const { store, inView, submit } = startWithRequest();
  const submission = submit();
  store.dispatch(selectMyCompany({ CompanyKey: 'south' }));
  const place = inView();

  answer.resolve(json({ Counts: { ...NONE, Conflict: 1 } }));

  expect(await submission).toEqual({ end: 'done', answer: Validate });
  expect(present.mock.calls[0]?.[0]).toContain('North');
  expect(inView()).toBe(place);
  expect(getSubmittedRequestResult(store.getState())).toBeUndefined();
});

test.each([
  { name: 'is in the history', days: ['2026-03-09', '2026-03-10', '2026-03-11'], ends: ['done'] },
  // Sent again, it might be there twice.
  { name: 'may still come', days: ['2026-03-09'], ends: ['unknown', 'unknown'] },
])(
  'a request whose answer was lost is looked up and sent once, whatever its note: it $name',
  async (is) => {
    const own = {
      ...{ StaffMember: staffCalled('Ann'), Task: taskCalled('Vacation').Task },
      ...{ RequestType: 1, RequestStatus: 1 },
    };
    const { callsTo } = answerCalls({
      [SUBMIT]: () => json({}, 504),
      'GET /request/history': () => json({ Data: is.days.map((day) => ({ ...own, Date: day })) }),
    });
    const { store, submit } = startWithRequest();
    for (const end of is.ends) {
      expect(await submit()).toMatchObject({ end });
      store.dispatch(setMakeRequestState({ notes: 'Trip' }));
    }
    expect(callsTo(SUBMIT)).toHaveLength(1);
  },
);
