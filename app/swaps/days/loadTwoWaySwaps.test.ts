import { ConflictAction } from 'app/conflicts/state';
import { DozaraDate } from 'app/foundation/dates';
import type { AppThunk } from 'app/foundation/state';
import type { AppStore } from 'app/root/store';
import { openNorth } from 'app/session/testCompany';
import { answerCalls, type Call, json } from 'app/session/testSupport';
import { getTwoWaySwaps } from '../state';
import { colleaguesShifts } from './colleaguesShifts';
import { resetTwoWaySwaps, type TwoWaySource } from './fetchTwoWaySwaps';
import { loadMoreTwoWaySwaps, retryTwoWaySwaps, startTwoWaySwaps } from './loadTwoWaySwaps';

const [mine, other] = ['mine', 'other'].map((ScheduleKey) =>
  colleaguesShifts({ ScheduleKey, Date: '2027-03-12T00:00:00' }),
) as [TwoWaySource, TwoWaySource];

const item = (scheduleEntryKey: string, date = '2027-03-14T00:00:00') => ({
  scheduleEntryKey,
  date,
  taskKey: 'day',
  staffMemberKey: 'ann',
  startTime: '2027-03-14T07:00:00',
});
const answer = (...items: (object | null)[]) => ({
  items,
  tasks: { day: { taskKey: 'day', name: 'Day', abbreviation: 'D' } },
  staffMembers: { ann: { firstName: 'Ann', lastName: 'Li', abbreviation: 'ALI' } },
});

let store: AppStore;
let answers: ((call: Call) => Response | Promise<Response>)[];
let asked: string[];

beforeEach(() => {
  answers = [];
  asked = [];
  answerCalls({
    'GET /swap/validate': (call) => {
      const { searchParams } = call.url;
      asked.push(`${searchParams.get('StartDate')} ${searchParams.get('EndDate')}`);
      return answers.shift()?.(call) ?? json(answer());
    },
  });
  store = openNorth({ DateFormat: 'M/D/YYYY' });
});

const swaps = ({ key } = mine) => getTwoWaySwaps(store.getState(), key);
const keysOn = (day: string, entry = mine) =>
  swaps(entry)
    .days.get(day)
    ?.map(({ ScheduleKey }) => ScheduleKey);

async function settled(...thunks: AppThunk[]) {
  for (const thunk of thunks) {
    store.dispatch(thunk);
    while (swaps().loading.length) await new Promise((resolve) => setTimeout(resolve));
  }
}

test('the list grows at either end, over the change of clocks, and begins anew at today', async () => {
  await settled(startTwoWaySwaps(mine));
  expect([...swaps().days]).toHaveLength(15);
  await settled(loadMoreTwoWaySwaps(mine, 'later'), loadMoreTwoWaySwaps(mine, 'earlier'));
  await settled(
    startTwoWaySwaps(mine, new DozaraDate('2027-01-10')),
    loadMoreTwoWaySwaps(mine, 'earlier'),
  );
  expect(asked).toEqual([
    '2027-03-12 2027-03-26',
    '2027-03-26 2027-04-09',
    '2027-02-05 2027-03-12',
    '2027-01-10 2027-01-24',
    '2026-12-06 2027-01-10',
  ]);
  expect([...swaps().days.keys()].at(-1)).toBe('2027-01-24');
});

test('an answer replaces its days, and keeps those that are empty', async () => {
  answers = [() => json(answer(item('a'), item('b', '2027-03-26')))];
  await settled(startTwoWaySwaps(mine));
  expect(keysOn('2027-03-26')).toEqual(['b']);
  await settled(loadMoreTwoWaySwaps(mine, 'later'));
  expect(keysOn('2027-03-14')).toEqual(['a']);
  expect(keysOn('2027-03-26')).toEqual([]);
});

test('an answer that comes after the list was left reaches no other list, nor the next opening', async () => {
  let send: (response: Response) => void = () => undefined;
  answers = [() => new Promise((resolve) => (send = resolve))];
  store.dispatch(startTwoWaySwaps(other));
  store.dispatch(resetTwoWaySwaps('other'));
  await settled(startTwoWaySwaps(mine));

  send(json(answer(item('late'))));
  await settled(startTwoWaySwaps(mine));
  expect(keysOn('2027-03-14')).toEqual([]);
  expect(swaps(other).days.size).toBe(0);
});

test('a failure is told, and is asked for again by a press alone', async () => {
  answers = [() => json({}, 503)];
  await settled(startTwoWaySwaps(mine), loadMoreTwoWaySwaps(mine, 'later'));
  expect(asked).toHaveLength(1);
  expect(swaps().failure).toBeTruthy();
  await settled(retryTwoWaySwaps(mine));
  expect([asked[1], swaps().failed, swaps().days.size]).toEqual([asked[0], [], 15]);
});

test('what speaks against a trade comes in the words of the company, and what is missing is told', async () => {
  const reason = {
    conflictType: 7,
    conflictAction: ConflictAction.Warn,
    conflictData: { date: '2027-03-14T00:00:00', taskKey: 'day' },
  };
  const blocked = { assignmentConflictDisplay: 1, assignmentConflictData: [reason] };
  answers = [
    () =>
      json(
        answer(
          { ...item('a'), ...blocked, staffMemberKey: 'unknown' },
          { ...item('b'), taskKey: 'unknown' },
          { ...item('c'), date: null },
          null,
        ),
      ),
  ];
  await settled(startTwoWaySwaps(mine));
  const rows = swaps().days.get('2027-03-14');
  expect(rows).toMatchObject([
    {
      ScheduleKey: 'a',
      StaffMember: { StaffMemberKey: 'unknown', Abbreviation: '' },
      Task: { Abbreviation: 'D', ShowStartTime: true, ShowEndTime: false },
      AssignmentConflictReasons: [{ MessageData: { Date: '3/14/2027', TaskKey: 'day' } }],
    },
  ]);
  expect(swaps()).toMatchObject({ failed: [], incomplete: [{ startDate: '2027-03-12' }] });
});
