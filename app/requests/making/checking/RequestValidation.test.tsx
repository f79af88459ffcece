import { act, screen } from '@testing-library/react';
import { navigate } from 'app/session/navigation';
import { forgetPhone, openMainScreen } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';
import { taskCalled } from '../../testRequests';

afterEach(forgetPhone);

const [free, blocked] = ['2026-03-09', '2026-03-10'];
const RESULT = {
  Counts: { Submitted: 2, Conflict: 1, Waitlist: 0, Split: 0 },
  Data: [
    { Date: free, Task: taskCalled('Day').Task },
    { Date: blocked, Task: taskCalled('Day').Task, IsConflict: true },
  ],
};

test.each([
  ['single days', undefined, 'Proceed (2)', / conflicts which will be overridden on submission,/],
  ['parts of a split request', [free, blocked], 'Proceed (1)', / 1 ran into conflicts, and/],
])('who may pass over the rules learns what that does to %s', async (_, parts, button, told) => {
  const rights = { isScheduledUser: true, isBypassRequestRulesEnabled: true };
  const { store } = await openMainScreen({ answers: { 'GET /navigation': () => json(rights) } });
  const meta = { requestId: 1 };
  const params = { submitSplitRequestData: parts?.map((StartDate) => ({ StartDate })) };
  act(() => {
    store.dispatch({ type: 'SUBMIT_REQUEST_PENDING', meta });
    store.dispatch({ type: 'SUBMIT_REQUEST_FULFILLED', payload: RESULT, meta });
    store.dispatch(navigate('RequestValidation', { params }));
  });
  await screen.findByText(button);
  expect(screen.getByText(told)).toBeTruthy();
});
