import { act, screen } from '@testing-library/react';
import { navigate } from 'app/session/navigation';
import { forgetPhone, openMainScreen } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';
import { selectRequestStaff } from '../state';
import { staffCalled } from '../testRequests';

afterEach(forgetPhone);

test.each([
  ['has no step for anybody', { CurrentWorkflowStep: null }, 'No staff available to request'],
  ['isn’t of the service', {}, /^Something went wrong/],
])('an answer that %s says so', async (_, answer, says) => {
  const { store } = await openMainScreen({
    answers: { 'POST /mobileRequest/approvers': () => json(answer) },
  });
  act(() => {
    store.dispatch(selectRequestStaff(staffCalled('Ann')));
    store.dispatch(navigate('GuidedRequestSelectApprover'));
  });
  await screen.findByText(says);
});
