import { act, screen } from '@testing-library/react';
import { selectRequestStaff } from 'app/requests/state';
import { staffCalled, taskCalled } from 'app/requests/testRequests';
import { navigate } from 'app/session/navigation';
import { forgetPhone, openMainScreen } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';

afterEach(forgetPhone);

const ANN = { ...staffCalled('Ann'), LastName: 'Abbott' };
const [USER, APPROVER] = [{ Key: 'ann' }, { ApproverUserKey: 'ann' }];
const TICKET = { changeLogTicketKey: '1', scheduleDate: '2027-03-01', staffKey: 'ann' };
const LIMIT = { RequestLimitKey: 'a', RequestLimitName: 'Ann', RequestCountMax: 5, DateRange: '' };
const SOME = "Something here can't be shown.";

test.each([
  [
    'GuidedRequestSelectStaff',
    'GET /request/staff',
    { Data: [null, {}, { ...ANN, StaffMemberKey: null }, ANN] },
    SOME,
  ],
  ['GuidedRequestSelectTask', 'GET /request/tasks', { items: [null, taskCalled('Ann')] }, SOME],
  [
    'GuidedRequestSelectApprover',
    'POST /mobileRequest/approvers',
    { CurrentWorkflowStep: { Approvers: [null, {}, APPROVER, { ...APPROVER, Name: 'Ann' }] } },
    SOME,
  ],
  [
    'RequestActionNeeded',
    'GET /request/actionNeededWithChangeLog',
    {
      changeLogs: [TICKET, { ...TICKET, changeLogTicketKey: '2', newSchedule: [null] }],
      staff: { ann: { abbreviation: 'Ann', firstName: 'Ann', lastName: 'Ann' } },
    },
    "1 request can't be shown.",
  ],
  ['RequestLimits', 'GET /request/limits', { Data: [null, {}, LIMIT] }, "2 limits can't be shown."],
  [
    'ComposeMessageContacts',
    'GET /messaging/north/contacts',
    { Users: [null, {}, USER, { ...USER, Name: 'Ann' }], Groups: [null] },
    "4 contacts can't be shown.",
  ],
])('%s tells that it lacks some of the answer to %s', async (route, call, answer, says) => {
  const { store } = await openMainScreen({ answers: { [call]: () => json(answer) } });
  act(() => {
    store.dispatch(selectRequestStaff(ANN));
    store.dispatch(navigate(route));
  });
  expect(await screen.findAllByText(says)).toHaveLength(1);
  expect(screen.getAllByText(/Ann/).length).toBeGreaterThan(0);
});
