import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { navigate } from 'app/session/navigation';
import { forgetPhone, openMainScreen, press, routeOf } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';
import { selectRequestStaff, selectRequestTask } from '../../state';
import { staffCalled, taskCalled } from '../../testRequests';

afterEach(forgetPhone);

const SCHEDULE = 'GET /request/schedule';

async function openLegend(answer: () => Response | Promise<Response>, hasTask = true) {
  const app = await openMainScreen({ answers: { [SCHEDULE]: answer } });
  act(() => {
    if (hasTask) {
      app.store.dispatch(selectRequestStaff(staffCalled('Ann')));
      app.store.dispatch(selectRequestTask(taskCalled('Vacation')));
    }
    app.store.dispatch(navigate('RequestLoadingLegend'));
  });
  await screen.findByText('Red days are blocked.');
  return app;
}

test('the calendar can be opened once its days are there', async () => {
  let isDown = true;
  const { store } = await openLegend(() =>
    isDown ? json({}, 500) : json({ Schedule: [], RequestAvailability: [] }),
  );
  await screen.findByText('LEGEND');
  await press('Next >');
  expect(routeOf(store)).toBe('RequestLoadingLegend');

  isDown = false;
  await userEvent.click(screen.getAllByText('Retry').at(-1) as HTMLElement);
  await screen.findByText('READY');
  await press('Next >');
  await waitFor(() => expect(routeOf(store)).toBe('RequestConflictsSchedule'));
});

test('without a task there are no days to ask for', async () => {
  const { network } = await openLegend(() => json({}), false);
  expect(screen.getByText('Select Task')).toBeTruthy();
  expect(network.callsTo(SCHEDULE)).toEqual([]);
});
