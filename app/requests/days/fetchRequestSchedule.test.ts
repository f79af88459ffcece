import { openNorth } from 'app/session/testCompany';
import { answerCalls, json } from 'app/session/testSupport';
import {
  getRequestSchedule,
  selectRequestStaff,
  selectRequestTask,
  setMakeRequestState,
} from '../state';
import { staffCalled, taskCalled } from '../testRequests';
import { fetchRequestSchedule } from './fetchRequestSchedule';

test.each([
  ['other hours', 0, { startTime: '19:00' }],
  ['another note', 7, { notes: 'Please' }],
])('asked again with %s, it still knows %i days', async (_, count, changes) => {
  answerCalls({ 'GET /request/schedule': () => json({ Schedule: [], RequestAvailability: [] }) });
  const store = openNorth();
  store.dispatch(selectRequestStaff(staffCalled('Ann')));
  store.dispatch(selectRequestTask(taskCalled('On call')));
  const ask = () => store.dispatch(fetchRequestSchedule('2026-03-02', '2026-03-08'));
  await ask();

  store.dispatch(setMakeRequestState(changes));
  const answered = ask();
  expect(getRequestSchedule(store.getState()).days.size).toBe(count);
  await answered;
  expect(getRequestSchedule(store.getState()).days.size).toBe(7);
});
