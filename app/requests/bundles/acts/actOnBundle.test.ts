import { RequestBundleEvent, RequestStatusType } from 'app/foundation/sharedTypes';
import { DozaraToast } from 'app/kit';
import { CompanyHeaderName, selectMyCompany } from 'app/session/companies';
import { openNorth } from 'app/session/testCompany';
import { answerCalls, answerLate, json, lookWithoutPauses } from 'app/session/testSupport';
import {
  CustomFieldType,
  editRequestForm,
  getRequestFormForContext,
  setRequestForm,
} from '../../state';
import { fieldCalled } from '../../testRequests';
import { bundleApi } from '../api';
import type { RequestBundleDetails } from '../bundleRecords';
import { actOnBundle } from './actOnBundle';
import { addRequestBundleApprovalNote } from './addRequestBundleApprovalNote';
import type { RequestBundlePostArgs } from './bundleCalls';

const { AdvanceRequestInWorkflow, ReturnedToSubmitter, Resubmitted, Canceled, ApprovedByAdmin } =
  RequestBundleEvent;

const NOTE = 'POST /request/addRequestBundleApprovalNote';
const RESUBMIT = 'POST /request/resubmitRequest';
const ADVANCE = 'POST /request/advanceRequestInWorkflow';
const REASSIGN = 'POST /request/reassignRequestInWorkflow';
const RETURN = 'POST /request/returnRequestToSubmitter';

const accepted = () => json({ hasError: false });
const refused = () => json({ hasError: true, error: 'Not now' });
const lost = () => Promise.reject(new TypeError('Network request failed'));

const toasts: string[] = [];
beforeEach(lookWithoutPauses);
beforeEach(() => {
  toasts.length = 0;
  jest.spyOn(DozaraToast, 'show').mockImplementation(({ title }) => {
    toasts.push(String(title));
    return '';
  });
});
afterEach(() => jest.restoreAllMocks());

function startInCompany() {
  const store = openNorth();
  const act = (event: RequestBundleEvent, more: Partial<RequestBundlePostArgs> = {}) =>
    store.dispatch(
      actOnBundle(
        {
          requestBundleKey: 'b',
          requestBundleEvent: event,
          currentRequestWorkflowStepOrder: 1,
          ...more,
        },
        { fromRoute: '', backFromKey: 'summary' },
      ),
    );
  return { store, act };
}

test.each<
  [string, RequestBundleEvent, Partial<RequestBundlePostArgs>, route: string, body: object]
>([
  ['to the next step', AdvanceRequestInWorkflow, {}, ADVANCE, { currentWorkflowStepOrdinal: 1 }],
  [
    'to an approver of the next step',
    AdvanceRequestInWorkflow,
    { approverUserKey: 'ann', isCurrentStep: false },
    ADVANCE,
    { currentWorkflowStepOrdinal: 1, approverUserKey: 'ann' },
  ],
  [
    'to another approver of the same step',
    AdvanceRequestInWorkflow,
    { approverUserKey: 'ben', isCurrentStep: true },
    REASSIGN,
    { currentWorkflowStepOrdinal: 1, approverUserKey: 'ben' },
  ],
])('a bundle goes %s', async (_name, event, more, route, body) => {
  const network = answerCalls({ [route]: accepted });
  expect(await startInCompany().act(event, more)).toBe(true);
  expect(network.callsTo(route).map((call) => JSON.parse(call.body))).toEqual([
    { companyKey: 'north', requestBundleKey: 'b', note: '', ...body },
  ]);
});

const { PendingAdminApproval, Approved } = RequestStatusType;

test.each<[string, RequestBundleEvent, string, Partial<RequestBundleDetails>, isKnown: boolean]>([
  ['arrived', AdvanceRequestInWorkflow, ADVANCE, { currentRequestWorkflowStepOrder: 2 }, true],
  ['did not arrive', AdvanceRequestInWorkflow, ADVANCE, {}, false],
  ['gave it back', ReturnedToSubmitter, RETURN, { isReturnedToSubmitter: true }, true],
  ['sent it again', Resubmitted, RESUBMIT, {}, true],
  ['approved it', ApprovedByAdmin, 'POST /request/approve', { status: Approved }, true],
  ['took nothing back', Canceled, 'POST /request/undo', {}, false],
  [
    'came after the bundle was taken back',
    Resubmitted,
    RESUBMIT,
    { status: RequestStatusType.Canceled },
    false,
  ],
])(
  'an act that %s, but whose answer was lost, is looked up',
  async (...[, event, route, bundle, isKnown]) => {
    const now = { status: PendingAdminApproval, currentRequestWorkflowStepOrder: 1, requests: [] };
    answerCalls({
      [route]: lost,
      'GET /request/requestBundleDetails': () => json({ ...now, ...bundle }),
    });
    expect(await startInCompany().act(event)).toBe(isKnown);
    expect(toasts.includes('No Answer')).toBe(!isKnown);
  },
);

test('an approval that came late is known as such, also with another note', async () => {
  let status = PendingAdminApproval;
  answerCalls({
    'POST /request/approve': answerLate(),
    'GET /request/requestBundleDetails': () => json({ status, requests: [] }),
  });
  const { act } = startInCompany();
  expect(await act(ApprovedByAdmin, { requestBundleKey: 'late', note: 'Fine' })).toBe(false);
  status = Approved;
  expect(await act(ApprovedByAdmin, { requestBundleKey: 'late', note: 'Fine!' })).toBe(true);
});

test('of two acts only the first is sent', async () => {
  const network = answerCalls({ [ADVANCE]: accepted, [RETURN]: accepted });
  const { act } = startInCompany();
  const ends = await Promise.all([act(AdvanceRequestInWorkflow), act(ReturnedToSubmitter)]);
  expect(ends).toEqual([true, false]);
  expect(network.callsTo(RETURN)).toEqual([]);
});

test('corrections and a note outlive every refusal, and arrive once', async () => {
  let [answerNote, answerResubmit] = [refused, refused];
  const network = answerCalls({
    [NOTE]: () => answerNote(),
    [RESUBMIT]: () => answerResubmit(),
  });
  const { store, act } = startInCompany();
  const fields = [
    fieldCalled('Reason', CustomFieldType.ManualText),
    fieldCalled('Unit', CustomFieldType.Dropdown),
  ];
  store.dispatch(setRequestForm('b', { key: 'leave', fields }));
  const entry = { value: 'Care' };
  store.dispatch(editRequestForm('b', { fieldKey: 'Reason', entry }));
  const resubmit = () => act(Resubmitted, { note: 'Now with the ward' });
  const sent = () => [NOTE, RESUBMIT].map((route) => network.callsTo(route).length);

  expect(await resubmit()).toBe(false);
  expect(sent()).toEqual([1, 0]);
  answerNote = accepted;
  expect(await resubmit()).toBe(false);
  expect(sent()).toEqual([2, 1]);
  expect(toasts).toEqual(['Request Note Not Added', 'Request Not Re-Submitted']);

  answerResubmit = accepted;
  expect(await resubmit()).toBe(true);
  expect(sent()).toEqual([2, 2]);
  const { requestForm } = JSON.parse(network.callsTo(RESUBMIT)[1]?.body ?? '');
  expect(requestForm.values).toEqual([
    { requestFieldKey: 'Reason', value: 'Care' },
    { requestFieldKey: 'Unit' },
  ]);
  expect(getRequestFormForContext(store.getState(), 'b')).toBeUndefined();
});

test('a look into another company takes nothing away, and keeps nothing that has arrived', async () => {
  const { calls } = answerCalls({ [NOTE]: accepted, [RESUBMIT]: accepted });
  const { store, act } = startInCompany();
  const open = (CompanyKey: string) => store.dispatch(selectMyCompany({ CompanyKey }));
  const getForm = () => getRequestFormForContext(store.getState(), 'b');
  store.dispatch(setRequestForm('b', { key: 'leave', fields: [] }));
  open('south');
  open('north');
  expect(getForm()).toBeDefined();

  const resubmitting = act(Resubmitted, { note: 'Now with the ward' });
  open('south');
  expect(await resubmitting).toBe(true);
  const companies = calls.map(({ route, headers }) => [route, headers.get(CompanyHeaderName)]);
  expect(companies).toEqual([
    [NOTE, 'north'],
    [RESUBMIT, 'north'],
  ]);
  expect(getForm()).toBeUndefined();
});

test('a note whose answer was lost isn’t taken for an older one with the same words', async () => {
  const LOGS = 'GET /request/requestBundleLogs';
  const logs = [{ key: 1, note: 'Fine' }];
  answerCalls({ [NOTE]: lost, [LOGS]: () => json({ logs }) });
  const { store } = startInCompany();
  const { requestGetRequestBundleLogs } = bundleApi.endpoints;
  const bundle = { companyKey: 'north', requestBundleKey: 'b' };
  await store.dispatch(requestGetRequestBundleLogs.initiate(bundle));
  const addNote = () => store.dispatch(addRequestBundleApprovalNote('b', 'Fine'));

  expect(await addNote()).toMatchObject({ end: 'unknown' });
  answerCalls({ [NOTE]: lost, [LOGS]: () => json({ logs: [...logs, { key: 2, note: 'Fine' }] }) });
  expect(await addNote()).toMatchObject({ end: 'done' });
});
