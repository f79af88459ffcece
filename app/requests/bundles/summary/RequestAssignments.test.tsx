import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import {
  FeatureKey,
  RequestNoteRequired,
  RequestStatusType,
  RequestType,
} from 'app/foundation/sharedTypes';
import type { AppStore } from 'app/root/store';
import { selectMyCompany } from 'app/session/companies';
import { navigate } from 'app/session/navigation';
import {
  forgetPhone,
  LOCKED,
  leaveApp,
  openMainScreen,
  press,
  returnToApp,
  routeOf,
  typePin,
} from 'app/session/testPhone';
import { json } from 'app/session/testSupport';
import { refreshRequests } from '../../api';
import { CustomFieldType, editRequestForm, getRequestFormForContext } from '../../state';

afterEach(forgetPhone);

const BUNDLE = {
  status: RequestStatusType.PendingAdminApproval,
  requests: [
    {
      requestKey: 'r',
      date: '2026-03-10T00:00:00',
      requestType: 1,
      requestStatus: RequestStatusType.PendingAdminApproval,
      task: { taskKey: 'vacation', name: 'Vacation', abbreviation: 'VAC' },
    },
  ],
  staff: { staffKey: 'ada', firstName: 'Ada', lastName: 'Moss', abbreviation: 'AM' },
  currentRequestWorkflowStepOrder: 0,
  currentRequestWorkflowStepApprovalNoteRequiredType: RequestNoteRequired.Required,
  currentUserCanApproveOrRejectRequest: true,
};

test('a bundle that a notification has opened is decided without leaving the notification center', async () => {
  const { store, network } = await openMainScreen({
    answers: {
      'GET /request': () => json(null, 404),
      'GET /request/requestBundleDetails': () => json(BUNDLE),
      'POST /request/approve': () => new Response(null, { status: 204 }),
    },
  });
  const params = {
    requestBundleKey: 'b',
    showActions: 'APPROVE_REJECT',
    fromRoute: 'NotificationCenter',
  } as const;
  await act(() => store.dispatch(navigate('NotificationCenterRequestBundleSummary', { params })));

  await userEvent.click(await screen.findByText('VAC'));
  expect(routeOf(store)).toBe('NotificationCenterRequestBundleRequestDetails');
  await press('Back');
  await press('Approve');
  expect(routeOf(store)).toBe('NotificationCenterRequestBundleActionWithNote');
  // On the bundle's own page, and on this one.
  expect(screen.getAllByText('Vacation on March 10, 2026, Ada Moss')).toHaveLength(2);
  await userEvent.type(await screen.findByLabelText('Request Notes'), 'Fine');
  await press('Confirm Approve');
  await waitFor(() => expect(routeOf(store)).toMatch(/^NotificationCenter(?!RequestBundle)/));
  expect(JSON.parse(network.callsTo('POST /request/approve')[0]?.body ?? '')).toMatchObject({
    RequestBundleKey: 'b',
    BundleNote: 'Fine',
  });
});

test('whoever asks to be taken off a shift doesn’t seem to ask for it', async () => {
  const requests = BUNDLE.requests.map((one) => ({ ...one, requestType: RequestType.Delete }));
  const { store } = await openMainScreen({
    answers: { 'GET /request/requestBundleDetails': () => json({ ...BUNDLE, requests }) },
  });
  const params = { requestBundleKey: 'b', showActions: 'APPROVE_REJECT' } as const;
  await act(() => store.dispatch(navigate('RequestBundleSummary', { params })));
  await screen.findByText('Removal from Vacation on March 10, 2026, Ada Moss');
});

test('a request without its task takes only its own row', async () => {
  const [request] = BUNDLE.requests;
  const requests = [{ ...request, requestKey: 'q', task: null }, request];
  const { store } = await openMainScreen({
    answers: { 'GET /request/requestBundleDetails': () => json({ ...BUNDLE, requests }) },
  });
  const params = { requestBundleKey: 'b', showActions: 'APPROVE_REJECT' } as const;
  await act(() => store.dispatch(navigate('RequestBundleSummary', { params })));
  expect(await screen.findByText('VAC')).toBeTruthy();
  expect(screen.getAllByText("Something here can't be shown.")).toHaveLength(1);
  expect(screen.getByText('Approve')).toBeTruthy();
});

/** As its sender has it again. */
const RETURNED = { ...BUNDLE, isReturnedToSubmitter: true, staffMemberKey: 'own' };

test('a bundle that came back without a form can be sent again as it is', async () => {
  const { store, network } = await openMainScreen({
    answers: {
      'GET /request/requestBundleDetails': () => json(RETURNED),
      'POST /request/resubmitRequest': () => json({ hasError: false }),
    },
  });
  const params = { requestBundleKey: 'b', showActions: 'APPROVE_REJECT' } as const;
  await act(() => store.dispatch(navigate('RequestBundleSummary', { params })));
  await userEvent.click(await screen.findByText('Re-Submit'));
  await waitFor(() => expect(routeOf(store)).toBe('RequestHistory'));
  expect(network.callsTo('POST /request/resubmitRequest').map(({ body }) => body)).toEqual([
    JSON.stringify({ companyKey: 'north', requestBundleKey: 'b' }),
  ]);
});

test.each([
  ['nothing, follows it', undefined, 'From The Web'],
  ['something, keeps it', 'From The Phone', 'From The Phone'],
])('who corrects a form elsewhere and here %s', async (_name, corrected, sent) => {
  const field = { key: 'reason', name: 'Reason', type: CustomFieldType.ManualText };
  let value = 'At First';
  const { store, network } = await openMainScreen({
    switches: [FeatureKey.MobileRequestForm],
    answers: {
      'GET /request/requestBundleDetails': () => json({ ...RETURNED, requestFormKey: 'leave' }),
      'GET /request/fetchCustomFormForRequestBundle': () => json({ fields: [{ ...field, value }] }),
      'POST /request/resubmitRequest': () => json({ hasError: false }),
    },
  });
  const getValue = () => getRequestFormForContext(store.getState(), 'b')?.fields[0]?.value;
  const params = { requestBundleKey: 'b', showActions: 'APPROVE_REJECT' } as const;
  await act(() => store.dispatch(navigate('RequestBundleSummary', { params })));
  await waitFor(() => expect(getValue()).toBe('At First'));
  if (corrected) {
    const edit = { fieldKey: 'reason', entry: { value: corrected } };
    act(() => void store.dispatch(editRequestForm('b', edit)));
  }
  value = 'From The Web';
  await act(async () => void store.dispatch(refreshRequests()));
  await waitFor(() => expect(getValue()).toBe(sent));
  await userEvent.click(await screen.findByText('Re-Submit'));
  await waitFor(() => expect(routeOf(store)).toBe('RequestHistory'));
  const { requestForm } = JSON.parse(
    network.callsTo('POST /request/resubmitRequest')[0]?.body ?? '',
  );
  expect(requestForm.values).toEqual([{ requestFieldKey: 'reason', value: sent }]);
});

test.each([
  ['its sender', 'own', 1],
  ['nobody else, who couldn’t send it', 'ben', 0],
])('a form that came back is corrected by %s', async (_name, staffMemberKey, boxes) => {
  const field = { key: 'reason', name: 'Reason', type: CustomFieldType.ManualText, value: 'Rest' };
  const bundle = { ...RETURNED, staffMemberKey, requestFormKey: 'leave' };
  const { store } = await openMainScreen({
    switches: [FeatureKey.MobileRequestForm],
    answers: {
      'GET /request/requestBundleDetails': () => json(bundle),
      'GET /request/fetchCustomFormForRequestBundle': () => json({ fields: [field] }),
    },
  });
  const params = { requestBundleKey: 'b', showActions: 'APPROVE_REJECT' } as const;
  await act(() => store.dispatch(navigate('RequestBundleSummary', { params })));
  await press('Form');
  await screen.findByText('Reason');
  expect(screen.queryAllByRole('textbox')).toHaveLength(boxes);
});

async function lockAndUnlock() {
  await leaveApp();
  await returnToApp();
  await screen.findByText('Enter PIN');
}

test.each<[string, meanwhile: (store: AppStore) => Promise<unknown>, leadsTo: string]>([
  ['still looks at it', async () => {}, 'RequestActionNeeded'],
  ['has put the phone down', lockAndUnlock, 'RequestActionNeeded'],
  [
    'looks at something else',
    (store) => act(() => store.dispatch(navigate('HomeHome'))),
    'HomeHome',
  ],
  [
    'has gone to another company',
    (store) => act(async () => void store.dispatch(selectMyCompany({ CompanyKey: 'south' }))),
    'HomeHome',
  ],
])('an approval leads on whoever %s', async (_name, meanwhile, leadsTo) => {
  const { promise, resolve } = Promise.withResolvers<Response>();
  const { store } = await openMainScreen({
    security: LOCKED,
    answers: {
      'GET /request/requestBundleDetails': () =>
        json({ ...BUNDLE, currentRequestWorkflowStepApprovalNoteRequiredType: 0 }),
      'POST /request/approve': () => promise,
    },
  });
  const params = { requestBundleKey: 'b', showActions: 'APPROVE_REJECT' } as const;
  await act(() => store.dispatch(navigate('RequestBundleSummary', { params })));
  await userEvent.click(await screen.findByText('Approve'));
  await meanwhile(store);
  await act(async () => resolve(new Response(null, { status: 204 })));
  if (meanwhile === lockAndUnlock) await typePin('1234');
  await waitFor(() => expect(routeOf(store)).toBe(leadsTo));
});
