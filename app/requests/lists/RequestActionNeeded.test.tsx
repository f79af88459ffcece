import { act, screen } from '@testing-library/react';
import { navigate } from 'app/session/navigation';
import { forgetPhone, openMainScreen } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';

afterEach(forgetPhone);

const OF_ANN = { staffKey: 'ann', submittedTimestampLocal: '2027-03-01T08:00:00' };
const WAITING = {
  items: [{ ...OF_ANN, requestKey: '7', taskKey: 'vac', date: '2027-03-10', requestType: 1 }],
  changeLogs: [{ ...OF_ANN, changeLogTicketKey: '7', scheduleDate: '2027-03-11' }],
  staff: { ann: { staffKey: 'ann', firstName: 'Ann', lastName: 'Lee', abbreviation: 'AL' } },
  tasks: { vac: { taskKey: 'vac', name: 'Vacation', abbreviation: 'VAC' } },
};

test('a request and a change to the schedule with the same number both wait', async () => {
  const report = jest.spyOn(console, 'error').mockImplementation();
  const { store } = await openMainScreen({
    answers: { 'GET /request/actionNeededWithChangeLog': () => json(WAITING) },
  });
  await act(() => store.dispatch(navigate('RequestActionNeeded')));
  expect(await screen.findByText('VAC')).toBeTruthy();
  expect(screen.getAllByText('AL')).toHaveLength(2);
  expect(report.mock.calls.flat().join()).not.toContain('same key');
});
