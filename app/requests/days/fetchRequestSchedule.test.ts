import { openNorth } from 'app/session/testCompany';
import { answerCalls, json } from 'app/session/testSupport';
import {
  getRequestSchedule,
  getRequestScheduleFailure,
  selectRequestStaff,
  selectRequestTask,
  setMakeRequestState,
} from '../state';
import { staffCalled, taskCalled } from '../testRequests';
import { fetchRequestSchedule } from './fetchRequestSchedule';

function startWithTask() {
  const store = openNorth();
  store.dispatch(selectRequestStaff(staffCalled('Ann')));
  store.dispatch(selectRequestTask(taskCalled('On call')));
  const ask = () => store.dispatch(fetchRequestSchedule('2026-03-02', '2026-03-08'));
  return { store, ask };
}

test.each([
  [{ Schedule: null }, 7, undefined],
  [{ RequestAvailability: null }, 7, undefined],
  [{}, 0, /went wrong at Dozara/],
])('of the answer %j it knows %i days', async (answer, count, failure) => {
  answerCalls({ 'GET /request/schedule': () => json(answer) });
  const { store, ask } = startWithTask();
  await ask();
  expect(getRequestSchedule(store.getState()).days.size).toBe(count);
  expect(getRequestScheduleFailure(store.getState()) ?? '').toMatch(failure ?? /^$/);
});

test.each([
  ['other hours', 0, { startTime: '19:00' }],
  ['another note', 7, { notes: 'Please' }],
])('asked again with %s, it still knows %i days', async (_, count, changes) => {
  answerCalls({ 'GET /request/schedule': () => json({ Schedule: [], RequestAvailability: [] }) });
  const { store, ask } = startWithTask();
  await ask();

  store.dispatch(setMakeRequestState(changes));
  const answered = ask();
  expect(getRequestSchedule(store.getState()).days.size).toBe(count);
  await answered;
  expect(getRequestSchedule(store.getState()).days.size).toBe(7);
});
