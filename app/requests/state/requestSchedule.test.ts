import { PromiseStateType, RequestAvailabilityTypes } from 'app/foundation/sharedTypes';
import {
  type RequestScheduleAction,
  type RequestSchedulePage,
  requestScheduleReducer,
} from './requestSchedule';

const page = (requestId: number, startDate: string, endDate: string, source = 'Ann, Vacation') => ({
  requestId,
  source,
  startDate,
  endDate,
});
const march = page(1, '2024-02-25', '2024-04-06');
const april = page(2, '2024-03-31', '2024-05-11');

const ask = (meta: RequestSchedulePage): RequestScheduleAction => ({
  type: 'FETCH_REQUEST_SCHEDULE_PENDING',
  meta,
});
const fail = (meta: RequestSchedulePage): RequestScheduleAction => ({
  type: 'FETCH_REQUEST_SCHEDULE_REJECTED',
  payload: 'No connection',
  meta,
});
const answer = (meta: RequestSchedulePage, ...blocked: string[]): RequestScheduleAction => ({
  type: 'FETCH_REQUEST_SCHEDULE_FULFILLED',
  payload: {
    RequestAvailability: blocked.map((day) => ({
      Date: `${day}T00:00:00`,
      AvailabilityType: RequestAvailabilityTypes.Conflict,
      ConflictReasons: [],
    })),
  },
  meta,
});

function after(...actions: RequestScheduleAction[]) {
  const state = actions.reduce(requestScheduleReducer, undefined);
  const known = [...(state?.days.keys() ?? [])].sort();
  return {
    known: known.length ? [known[0], known.at(-1), known.length] : [],
    blocked: [...(state?.availability.keys() ?? [])],
    status: state?.status,
  };
}

const { Pending, Fulfilled, Rejected } = PromiseStateType;

test.each([
  [
    'two months leave no day between them unknown',
    [ask(march), answer(march, '2024-03-20'), ask(april), answer(april, '2024-04-08')],
    { known: ['2024-02-25', '2024-05-11', 77], blocked: ['2024-03-20', '2024-04-08'] },
  ],
  [
    'a day that was blocked is free once the service says so',
    [ask(march), answer(march, '2024-04-02', '2024-03-01'), ask(april), answer(april)],
    { blocked: ['2024-03-01'] },
  ],
  [
    'an answer that was overtaken counts no more',
    [ask(march), ask(april), answer(april), answer(march, '2024-03-20')],
    { known: ['2024-03-31', '2024-05-11', 42], blocked: [], status: Fulfilled },
  ],
  [
    'nor does a failure, while the latest is awaited',
    [ask(march), ask(april), fail(march)],
    { status: Pending },
  ],
  [
    'a failure of the latest ends the waiting and keeps what is known',
    [ask(march), answer(march), ask(april), fail(april)],
    { known: ['2024-02-25', '2024-04-06', 42], status: Rejected },
  ],
  [
    'the days of another person or task are worth nothing',
    [ask(march), answer(march, '2024-03-20'), ask(page(3, '2024-03-31', '2024-05-11', 'Ben'))],
    { known: [], blocked: [], status: Pending },
  ],
])('%s', (_name, actions, expected) => {
  expect(after(...actions)).toMatchObject(expected);
});

test('a day of which nothing is said is free, and needs no reasons for it', () => {
  const silent = { Date: '2024-03-20T00:00:00', AvailabilityType: null, ConflictReasons: null };
  const answered = { ...answer(march), payload: { RequestAvailability: [silent] } };
  const state = [ask(march), answered as RequestScheduleAction].reduce(
    requestScheduleReducer,
    undefined,
  );
  expect(state?.availability.get('2024-03-20')).toEqual({
    ...silent,
    AvailabilityType: RequestAvailabilityTypes.Valid,
    ConflictReasons: [],
  });
});

const shift = { Date: '2024-03-21T00:00:00', Task: { TaskKey: 'icu' } };

test.each([
  ['nothing damaged', { Schedule: [shift] }, 0],
  ['a shift without its task', { Schedule: [shift, { ...shift, Task: null }] }, 1],
  ['a shift that couldn’t be made', { Schedule: [null, shift] }, 42],
  ['a shift without its day', { Schedule: [{ Task: shift.Task }, shift] }, 42],
  ['a blocked day that couldn’t be made', { Schedule: [shift], RequestAvailability: [null] }, 42],
  ['a blocked day without its date', { Schedule: [shift], RequestAvailability: [{}] }, 42],
])('%s: the days that it may be about aren’t surely free', (_, payload, count) => {
  const damaged = { ...answer(march), payload } as RequestScheduleAction;
  const state = [ask(march), damaged].reduce(requestScheduleReducer, undefined);
  expect(state?.unsureDays.size).toBe(count);
  expect(state?.days.get('2024-03-21')).toEqual([shift]);

  const mended = [ask(march), answer(march)].reduce(requestScheduleReducer, state);
  expect(mended?.unsureDays.size).toBe(0);
});
