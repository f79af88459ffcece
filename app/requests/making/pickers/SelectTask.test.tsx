import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { navigate } from 'app/session/navigation';
import { forgetPhone, openMainScreen } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';
import { getMakeRequestState, selectRequestStaff } from '../../state';
import { staffCalled, taskCalled } from '../../testRequests';

afterEach(forgetPhone);

test('what lacks its task takes only its own row', async () => {
  const items = [{ ...taskCalled('Nameless'), Task: null }, taskCalled('Vacation')];
  const { store } = await openMainScreen({
    answers: { 'GET /request/tasks': () => json({ items }) },
  });
  act(() => {
    store.dispatch(selectRequestStaff(staffCalled('Ann')));
    store.dispatch(navigate('GuidedRequestSelectTask'));
  });
  const vacation = await screen.findByText('Vacation');
  expect(screen.getAllByText("Something here can't be shown.")).toHaveLength(1);
  await userEvent.click(vacation);
  expect(getMakeRequestState(store.getState()).requestTask?.Task.TaskKey).toBe('Vacation');
});
