import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { RequestNoteRequired, RequestStatusType } from 'app/foundation/sharedTypes';
import { navigate } from 'app/session/navigation';
import { forgetPhone, openMainScreen, press, routeOf } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';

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
  };
  await act(() => store.dispatch(navigate('NotificationCenterRequestBundleSummary', { params })));

  await userEvent.click(await screen.findByText('VAC'));
  expect(routeOf(store)).toBe('NotificationCenterRequestBundleRequestDetails');
  await press('Back');
  await press('Approve');
  expect(routeOf(store)).toBe('NotificationCenterRequestBundleActionWithNote');
  await userEvent.type(await screen.findByLabelText('Request Notes'), 'Fine');
  await press('Confirm Approve');
  await waitFor(() => expect(routeOf(store)).toMatch(/^NotificationCenter(?!RequestBundle)/));
  expect(JSON.parse(network.callsTo('POST /request/approve')[0]?.body ?? '')).toMatchObject({
    RequestBundleKey: 'b',
    BundleNote: 'Fine',
  });
});
