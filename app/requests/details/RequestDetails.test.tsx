import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { RequestStatusType, RequestType } from 'app/foundation/sharedTypes';
import { navigate } from 'app/session/navigation';
import {
  forgetPhone,
  leaveApp,
  openMainScreen,
  press,
  returnToApp,
  routeOf,
} from 'app/session/testPhone';
import { json } from 'app/session/testSupport';

afterEach(forgetPhone);

const REQUEST = {
  RequestKey: 'r',
  RequestStatus: RequestStatusType.PendingAdminApproval,
  RequestStatusDescription: 'Pending Approval',
  RequestType: RequestType.Add,
  Date: '2026-03-10T00:00:00',
  Task: { TaskKey: 'vacation', Name: 'Vacation', Abbreviation: 'VAC' },
  StaffMember: { StaffMemberKey: 'ada', FirstName: 'Ada', LastName: 'Moss', Abbreviation: 'AM' },
  StaffMemberPhoneNumbers: [{ Type: 'Pager', Number: '5550142', IsBaseNumber: true }],
  IsPagerNumberPageable: true,
  Note: 'Late <br/> shift before',
  CurrentUserCanAddNotes: true,
};

type Answers = Parameters<typeof openMainScreen>[0]['answers'];

async function openRequest(
  screenName: 'RequestSummary' | 'ScheduleRequestDetails',
  params: object = {},
  answers: Answers = {},
) {
  const app = await openMainScreen({
    answers: { 'GET /request': () => json(REQUEST), ...answers },
  });
  await act(() =>
    app.store.dispatch(navigate(screenName, { params: { requestKey: 'r', ...params } })),
  );
  return app;
}

test('only the request behind a link is asked for in the name of the other company', async () => {
  const { network } = await openRequest('ScheduleRequestDetails', {
    linkKey: 'link-1',
    companyKey: 'south',
  });
  await screen.findByText('Tuesday, March 10, 2026');
  expect(screen.getByText('Late\nshift before', { normalizer: (text) => text })).toBeTruthy();
  // No page of this stack sends pages for a request.
  expect(screen.queryByText('Page')).toBeNull();

  const overrides = network.calls.map(({ url, headers }) => [
    url.pathname === '/request',
    headers.get('X-Dozara-Override-CompanyKey'),
  ]);
  expect(overrides.filter(([isRequest]) => isRequest)).toEqual([[true, 'south']]);
  expect(overrides.filter(([isRequest, company]) => !isRequest && company)).toEqual([]);
});

test.each(['RequestSummary', 'ScheduleRequestDetails'] as const)(
  '%s says why a request is with its sender again',
  async (screenName) => {
    await openRequest(screenName, { returnedRequestNote: 'Pick other days' });
    await screen.findByText('Returned');
    expect(screen.getByText(/^Pick other days\s+Please go to the Request tab/)).toBeTruthy();
  },
);

test('without a reason for its return a request keeps its own status', async () => {
  await openRequest('ScheduleRequestDetails', { returnedRequestNote: '' });
  await screen.findByText('Pending Approval');
});

test.each([
  ['to be taken off a shift', RequestType.Delete, 'REMOVE'],
  ['for a place on the waitlist', RequestType.Waitlist, 'WAITLIST'],
  ['to work', RequestType.Add, undefined],
])('whoever decides a request %s sees which one it is', async (_, type, told) => {
  await openRequest(
    'ScheduleRequestDetails',
    {},
    { 'GET /request': () => json({ ...REQUEST, RequestType: type }) },
  );
  await screen.findByText('Tuesday, March 10, 2026');
  expect(screen.queryByText('Request')?.parentElement?.textContent).toBe(told && `Request${told}`);
});

test('a request that is gone says so, and leads back', async () => {
  const { store } = await openRequest(
    'RequestSummary',
    {},
    { 'GET /request': () => json({}, 404) },
  );
  await screen.findByText('This request is no longer available.');
  await press('Back');
  await waitFor(() => expect(routeOf(store)).toBe('RequestActionNeeded'));
});

test('a note stays until it is saved or thrown away', async () => {
  let isRefused = true;
  const { network } = await openRequest(
    'RequestSummary',
    {},
    {
      'POST /request/addRequestNote': () =>
        isRefused ? json({ ModelState: { Note: ['Too long', 'Too loud'] } }, 400) : json('Saved'),
    },
  );
  const sent = () =>
    network
      .callsTo('POST /request/addRequestNote')
      .map(({ body }) => JSON.parse(body).Note as string);
  const prompt = async () => {
    await userEvent.click(await screen.findByText('Add Notes'));
    return screen.findByTestId<HTMLTextAreaElement>('Alert:Prompt');
  };
  const answer = (button: 'Ok' | 'Cancel') =>
    userEvent.click(screen.getByTestId(`Alert:${button}`));

  await userEvent.type(await prompt(), 'Back by six');
  await leaveApp();
  await returnToApp();
  expect((await prompt()).value).toBe('Back by six');
  await answer('Ok');
  await screen.findByText('Request Note Not Added');
  expect(screen.getByText(/Too long\s+Too loud/)).toBeTruthy();
  await answer('Ok');

  expect((await prompt()).value).toBe('Back by six');
  isRefused = false;
  await answer('Ok');
  await waitFor(() => expect(sent()).toEqual(['Back by six', 'Back by six']));

  await userEvent.type(await prompt(), 'Never mind');
  await answer('Cancel');
  expect((await prompt()).value).toBe('');
});
